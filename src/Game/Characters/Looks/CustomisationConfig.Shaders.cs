/*
 * Looks up, for a kind of shader and the use it is put to, which configuration applies and whether
 * its surfaces need the ball's position. MatchShaderUseType turns the lighting and the kind of
 * player into a use; GetShaderDefinition leads from a use to a configuration type, and
 * GetShaderConfig from there to the configuration itself. SurfacesUpdatedWithBallPos follows that
 * path for each kind and gathers the surfaces.
 */
namespace Vantaro;

// Cloth, skin and hair are each shaded in a plain form, or in one with a see-through spot around the ball.
public sealed partial record CustomisationConfig
{
    /// <summary>Ambient is the light of a hall.</summary>
    public enum ShadingType { Ambient, Normal }

    public enum PlayerType { Human, AI }

    public enum ShaderUseType { MatchHumanPlayer, MatchAIPlayer, MenuConfigPlayer, MatchHumanPlayerAmbient, MatchAIPlyerAmbient }

    public enum ShaderDefinitionName { SkinTypeShader = 0, HairTopTypeShader = 2, ShirtTypeShader = 5, RacketTypeShader = 9 }

    public enum ShaderConfigType
    {
        HairShader = 6,
        HairShaderTransparent = 8,
        ColorMaterialSpecular = 10,
        ColorMaterialSpecularScreenCutout = 11,
        SkinMaterial = 12,
        SkinMaterialScreenCutout = 13,
    }

    public required ImmutableArray<ShaderDefinitions> ShaderDefinitions { get; init; }
    public required ImmutableArray<ShaderConfig> ShaderConfigs { get; init; }

    /// <summary>
    /// The arms are tried in order, so whatever is not Normal counts as ambient and whoever is not
    /// Human as AI: Ambient with AI reaches the last arm. MenuConfigPlayer is never a result.
    /// </summary>
    public static ShaderUseType MatchShaderUseType(ShadingType shadingType, PlayerType playerType) => (shadingType, playerType) switch
    {
        (ShadingType.Normal, PlayerType.Human) => ShaderUseType.MatchHumanPlayer,
        (ShadingType.Normal, _) => ShaderUseType.MatchAIPlayer,
        (_, PlayerType.Human) => ShaderUseType.MatchHumanPlayerAmbient,
        _ => ShaderUseType.MatchAIPlyerAmbient,
    };

    /// <summary>
    /// Null when the kind has no entry or its entry lacks this use; of duplicates the first counts.
    /// </summary>
    public ShaderUseDefinition? GetShaderDefinition(ShaderDefinitionName definitionsName, ShaderUseType useType) => ShaderDefinitions
        .FirstOrDefault(definitions => definitions.ShaderDefName == definitionsName)?.UseDefinitions
        .FirstOrDefault(use => use.UseType == useType);

    public ShaderConfig? GetShaderConfig(ShaderConfigType configType)
        => ShaderConfigs.FirstOrDefault(config => config.MyType == configType);

    /// <summary>
    /// Kinds that lack the use, or whose configuration is missing, are left out without an error.
    /// Surfaces keep the table's order, and repeated ones stay in.
    /// </summary>
    public ImmutableArray<string> SurfacesUpdatedWithBallPos(ShaderUseType useType) =>
    [
        .. ShaderDefinitions
            .Where(definitions => GetShaderDefinition(definitions.ShaderDefName, useType) is { } use
                && GetShaderConfig(use.ShaderConfig) is { ShouldUpdateWithBallPos: true })
            .SelectMany(definitions => definitions.Surfaces),
    ];
}

/// <summary>One kind of shading, and the form that it takes in each use.</summary>
public sealed record ShaderDefinitions
{
    public required CustomisationConfig.ShaderDefinitionName ShaderDefName { get; init; }

    /// <summary>Those of content/shaders that are of this kind.</summary>
    public required ImmutableArray<string> Surfaces { get; init; }

    public required ImmutableArray<ShaderUseDefinition> UseDefinitions { get; init; }
}

public sealed record ShaderUseDefinition
{
    public required CustomisationConfig.ShaderUseType UseType { get; init; }
    public required CustomisationConfig.ShaderConfigType ShaderConfig { get; init; }
}

public sealed record ShaderConfig
{
    public required CustomisationConfig.ShaderConfigType MyType { get; init; }
    /// <summary>
    /// False unless set, so a configuration has to opt in.
    /// </summary>
    public bool ShouldUpdateWithBallPos { get; init; }
}
