namespace Vantaro;

/// <summary>What the keyboard and the pad on the screen ask of the player in one frame. Directions are x right, z forward.</summary>
/// <param name="Move">Walks and aims.</param>
/// <param name="Arrows">Aims alone, so that a hit can be placed without walking away from the ball.</param>
/// <param name="HitTime">When the hit key went down, on the scale of the real clock.</param>
public readonly record struct PlayerKeys(Vector3 Move, Vector3 Arrows, double? HitTime)
{
    public Vector3 Aim => Vector3.Clamp(Move + Arrows, -Vector3.One, Vector3.One);

    public static PlayerKeys Read(App app, DirectionPad? pad) => new(
        KeysInputData.GetNewKeysInput(app.Input, pad?.Direction ?? default).MoveDirection,
        new(Axis(app.Input, Key.Left, Key.Right), 0, Axis(app.Input, Key.Down, Key.Up)),
        pad is { Key1Down: true } ? app.Clock.RealTime : TimeOfSpace(app.Input));

    private static int Axis(Input input, Key less, Key more) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);

    private static double? TimeOfSpace(Input input)
    {
        foreach (ref readonly var press in input.Events)
        {
            if (press is { Kind: InputKind.KeyDown, Key: Key.Space, IsClaimed: false })
                return press.Time;
        }
        return null;
    }
}
