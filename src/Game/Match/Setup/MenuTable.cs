namespace Vantaro;

/// <summary>
/// The table in the menu's hall, for a screen with the staging "Game" to play on: a training, a challenge, a warm-up.
/// That screen clears it when it is switched off.
/// </summary>
/// <param name="decoration">What would disturb a match.</param>
public sealed class MenuTable(MenuStage stage, Component decoration) : GameComponent
{
    private bool isPrepared;

    public TableTennisGameStartScript Starter
        => field ??= stage.CharacterView.GameGroup.Add(new TableTennisGameStartScript(loadArena: false));

    /// <summary>Turns the hall into an arena, with the camera behind the near end of the empty table.</summary>
    public void PrepareStage(string? arenaName)
    {
        Starter.DestroyInstantiatedWorldObjects();
        stage.CharacterView.Environment.IsEnabled = true;
        stage.CharacterView.ShowGame();
        Dress(arenaName, isForMatch: true);
        var usual = new Camera();
        Scene.Camera.Place(usual.Position, usual.Position + usual.Forward, usual.FieldOfViewDegrees);
    }

    public TableTennisMatchController StartMatch(MatchParams matchParams) => Starter.StartMatch(matchParams);

    /// <summary>Ends the match, and gives the menu its hall, music and time back.</summary>
    public void Clear()
    {
        if (!isPrepared || !IsActive)
            return;
        Starter.DestroyInstantiatedWorldObjects();
        stage.CharacterView.HideGame();
        Game.Clock.TimeScale.Reset();
        Dress(MenuStage.ArenaName, isForMatch: false);
    }

    private void Dress(string? arenaName, bool isForMatch)
    {
        var presets = Game.Config.Get<LightingPresets>();
        isPrepared = isForMatch;
        stage.Hall.Preset = isForMatch ? presets.Match : presets.Menu;
        stage.Hall.ShowArena(arenaName);
        decoration.IsEnabled = !isForMatch;
        Game.KeepsScreenAwake = isForMatch;
        Game.Menu?.OnGameShown(isForMatch);
    }
}
