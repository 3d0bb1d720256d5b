namespace Vantaro.Workbench;

/// <summary>Has a scripted person aim at the target on the table, as it lies at the moment of the swipe.</summary>
public sealed class TargetAim(ScriptedPlayer script) : GameComponent
{
    private TableTennisHitTargets? drill;

    protected override void Update()
    {
        if (drill is null or { IsDestroyed: true })
            drill = Scene.Find<TableTennisHitTargets>();
        if (drill?.Match.Ui.TabletopHighlight is not { IsShown: true, HighlightPosition: var target })
            return;
        script.AimX = target.X;
        script.SwipesBack = target.Y < Table.HalfLength / 2;
    }
}
