using static Vantaro.CustomisationConfig;

namespace Vantaro.Workbench;

/// <summary>Switches a running match between arenas of two files, to compare them. A file is read anew each time that it is used.</summary>
public sealed class ArenaCustomizationCompareTest(TableTennisGameStartScript gameStart) : GameComponent
{
    public List<CustomizerDefinition> Customizers { get; } = [];

    public void Apply(CustomizerDefinition definition)
    {
        if (ArenaOf(definition) is not { } arena)
            return;
        gameStart.Hall?.Customizer.ApplyCustomization(arena);
        foreach (var look in gameStart.FindAll<LookInitialiserBase>())
        {
            look.ShadingType = definition.ShadingType;
            look.ApplyPlayerModel();
        }
    }

    /// <summary>Chooses the next or the previous arena, without applying it.</summary>
    public void ChangeArena(CustomizerDefinition definition, int step)
    {
        definition.Index += step;
        ArenaOf(definition);
    }

    protected override void OnStart()
    {
        Customizers.ForEach(definition => ArenaOf(definition));
        Apply(Customizers[0]);
    }

    /// <summary>Also writes its name on the label.</summary>
    private ObjectLookCustomization? ArenaOf(CustomizerDefinition definition)
    {
        var arenas = Read(definition.CustomizationsFileName)?.Arenas ?? [];
        if (arenas.Count == 0)
            return null;
        definition.Index = (definition.Index % arenas.Count + arenas.Count) % arenas.Count;
        definition.Label.Text = arenas[definition.Index].LookName;
        return arenas[definition.Index];
    }

    /// <summary>A file in the data folder comes before the game's own, so a draft can be held against what is shipped.</summary>
    private ArenaCustomizations? Read(string name)
    {
        var draft = Path.Combine(Game.DataFolder, $"{name}.json");
        try
        {
            return File.Exists(draft)
                ? StrictJson.Read<ArenaCustomizations>(File.ReadAllBytes(draft), draft)
                : Game.Content.ReadJson<ArenaCustomizations>($"config/{name}.json");
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            Game.Log.Error($"Can't find arena customization {name}: {error.Message}");
            return null;
        }
    }

    public sealed class CustomizerDefinition
    {
        public string CustomizationsFileName { get; init; } = nameof(ArenaCustomizations);
        public ShadingType ShadingType { get; init; } = ShadingType.Normal;
        public Label Label { get; } = new("", TextStyles.Outlined(26));
        public int Index { get; set; }
    }
}

/// <summary>A is an arena of the game. B is one of "ArenaDraft.json" in the data folder, or without it another of the game's.</summary>
public sealed class ArenaCompareBench : PlayBench
{
    private const string Draft = "ArenaDraft";

    protected override void SetUp()
    {
        Start(opponent: 0);
        var tool = new ArenaCustomizationCompareTest(Starter);
        var hasDraft = File.Exists(Path.Combine(Game.DataFolder, $"{Draft}.json"));
        tool.Customizers.Add(new());
        tool.Customizers.Add(new()
        {
            CustomizationsFileName = hasDraft ? Draft : nameof(ArenaCustomizations),
            ShadingType = ShadingType.Ambient,
            Index = hasDraft ? 0 : 1,
        });
        Game.Scene.Add(tool);

        var names = new Row(24).At(120, 664, 640, 40, Hang.BottomLeft);
        Game.Scene.Add(new WidgetView(new Widget { names }));
        foreach (var (definition, letter) in tool.Customizers.Zip("AB"))
        {
            names.With(new Label($"{letter}:", TextStyles.Word(26, Palette.Yellow)), definition.Label);
            Button($"Show {letter}", () => tool.Apply(definition));
            Button($"Next {letter}", () => tool.ChangeArena(definition, 1));
            Button($"Previous {letter}", () => tool.ChangeArena(definition, -1));
        }
    }
}
