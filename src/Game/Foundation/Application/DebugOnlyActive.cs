namespace Vantaro;

/// <summary>A group that is switched on only when the configuration's debug switch is.</summary>
public sealed class DebugOnlyActive : GameComponent
{
    protected override void OnCreate() => IsEnabled = Game.ConfigBase.Debug;
}
