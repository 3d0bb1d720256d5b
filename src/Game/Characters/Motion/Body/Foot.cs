namespace Vantaro;

/// <summary>A foot in the world: it stands still, turning on its ball, or is on its way to where it will stand next.</summary>
public sealed class Foot
{
    private const float TurnDegreesPerSecond = 500;
    private const float HighestHeelDegrees = 20;

    /// <summary>For this share at each end of a step the foot only rises or comes down, or its toes would drag over the floor.</summary>
    private const float UprightShare = 0.06f;

    private const float ArcFlatness = 0.7f;

    private Vector3 from, to;
    private float fromTurn, toTurn, duration, lift;

    /// <summary>The ball of the foot.</summary>
    public Vector3 Place { get; private set; }

    public float TurnDegrees { get; private set; }

    /// <summary>Of its step, from 0 to 1; 1 while it stands.</summary>
    public float Progress { get; private set; } = 1;

    public bool IsInAir => Progress < 1;

    /// <summary>The heel leaves the floor first and comes down with the toes.</summary>
    public float HeelDegrees => HighestHeelDegrees * MathEx.Hill(Progress, 0, 0.4f, 1) * MathF.Min(1, lift / 0.06f);

    public void Plant(Vector3 place, float turnDegrees)
    {
        Place = place;
        TurnDegrees = turnDegrees;
        Progress = 1;
    }

    public void Step(Vector3 place, float turnDegrees, float seconds, float height)
    {
        (from, fromTurn) = (Place, TurnDegrees);
        (to, toTurn) = (place with { Y = 0 }, turnDegrees);
        duration = seconds;
        lift = height;
        Progress = 0;
    }

    /// <returns>Whether it has just landed.</returns>
    public bool Update(float turnDegrees, float seconds)
    {
        if (!IsInAir)
        {
            TurnDegrees += Math.Clamp(turnDegrees - TurnDegrees, -TurnDegreesPerSecond * seconds, TurnDegreesPerSecond * seconds);
            return false;
        }

        Progress = MathF.Min(1, Progress + seconds / duration);
        var share = MathEx.Hermite(MathEx.InverseLerp(UprightShare, 1 - UprightShare, Progress));
        var height = IsInAir ? lift * MathF.Pow(float.SinPi(Progress), ArcFlatness) : 0;
        Place = Vector3.Lerp(from, to, share) + Vector3.UnitY * height;
        TurnDegrees = float.Lerp(fromTurn, toTurn, share);
        return !IsInAir;
    }
}
