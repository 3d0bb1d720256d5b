namespace Vantaro.Workbench;

/// <summary>Has a scripted person aim at the target on the table, as it lies at the moment of the swipe.</summary>
public sealed class TargetAim(ScriptedPlayer script) : GameComponent
{
    /// <summary>A target that lies nearer to the middle is better played without a key.</summary>
    private const float LeastSideForKeys = 0.25f;

    private TableTennisMatchController? match;

    protected override void Update()
    {
        if (match is null or { IsDestroyed: true })
            match = Scene.Find<TableTennisMatchController>();
        if (match?.Ui.TabletopHighlight is not { IsShown: true, HighlightPosition: var target })
            return;
        script.AimX = target.X;
        script.SwipesBack = target.Y < Table.HalfLength / 2;
        Hold(Key.Left, target.X < -LeastSideForKeys);
        Hold(Key.Right, target.X > LeastSideForKeys);
        Hold(Key.Down, script.SwipesBack);
    }

    private void Hold(Key key, bool isWanted)
    {
        var isDown = isWanted && script.UsesKeys;
        if (isDown != Game.Input.IsHeld(key))
            Game.Input.Post(isDown ? InputEvent.KeyDown(key) : InputEvent.KeyUp(key));
    }
}
