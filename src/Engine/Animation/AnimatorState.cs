namespace Vantaro.Engine;

/// <summary>How far the root moves and turns, in the character's own frame.</summary>
public readonly record struct RootMotion(Vector3 Travel, Quaternion Turn);

/// <summary>What an <see cref="Animator"/> knows of a clip.</summary>
public sealed record AnimatorState(string Name, float Length)
{
    /// <summary>Spread evenly over the clip.</summary>
    public RootMotion Motion { get; init; } = new(Vector3.Zero, Quaternion.Identity);

    public IReadOnlyDictionary<string, AnimationCurve> Curves { get; init; } = FrozenDictionary<string, AnimationCurve>.Empty;

    public RootMotion MotionBetween(float from, float to)
    {
        var share = Length > 0 ? (MathF.Min(to, Length) - MathF.Min(from, Length)) / Length : 0;
        return new(Motion.Travel * share, Quaternion.Slerp(Quaternion.Identity, Motion.Turn, share));
    }
}

/// <summary>
/// Straight lines through keys (x: seconds, y: value), level before the first and after the last.
/// Two keys at one time make a step.
/// </summary>
public readonly record struct AnimationCurve(ImmutableArray<Vector2> Keys)
{
    public float At(float time)
    {
        if (time <= Keys[0].X)
            return Keys[0].Y;
        for (var i = 1; i < Keys.Length; i++)
        {
            if (time <= Keys[i].X)
                return float.Lerp(Keys[i - 1].Y, Keys[i].Y, (time - Keys[i - 1].X) / (Keys[i].X - Keys[i - 1].X));
        }
        return Keys[^1].Y;
    }
}
