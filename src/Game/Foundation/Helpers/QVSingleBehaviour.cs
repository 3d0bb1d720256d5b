namespace Vantaro;

/// <summary>Runs the tasks of plain objects, which have no component of their own. It outlives every scene.</summary>
public sealed class QVSingleBehaviour : GameComponent;
