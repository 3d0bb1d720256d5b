namespace Vantaro;

/// <summary>The shape of a file of translated texts, scene by scene. The game ships none.</summary>
public sealed record JsonLocalizationModel(ImmutableArray<LocalizationScenceDataModel> AllData);

public sealed record LocalizationScenceDataModel(string ScenceName, ImmutableArray<LocalizationDataModel> Data);

/// <param name="TextName">The key of the text.</param>
/// <param name="TextLanguage">The text in each language.</param>
public sealed record LocalizationDataModel(string TextName, ImmutableArray<string> TextLanguage);
