/*
 * Advances the angle by elapsed time, wrapping at a full turn so it stays small.
 */
namespace Vantaro;

/// <summary>Keeps turning its widget, clockwise.</summary>
public sealed class Spinner(float degreesPerSecond = 500) : WidgetBehaviour
{
    protected override void Step(float seconds)
        => Target.Rotation = (Target.Rotation + float.DegreesToRadians(degreesPerSecond) * seconds) % MathF.Tau;
}
