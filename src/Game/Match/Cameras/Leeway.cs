namespace Vantaro;

public sealed record LeewayConfig
{
    /// <summary>
    /// Shares of the picture's height that are kept clear: above for the score boards, below so that no heel touches the edge.
    /// </summary>
    public required float TopMargin { get; init; }

    public required float BottomMargin { get; init; }

    public required float MaxDegrees { get; init; }
    public required float LookAheadSeconds { get; init; }

    /// <summary>Rates of easing, per second. Closing is slow, or the picture would breathe with every stroke.</summary>
    public required float OpenSpeed { get; init; }

    public required float CloseSpeed { get; init; }
}

/// <summary>
/// By how many degrees a view must open: upwards for a high ball and the rival's head, downwards for the player's feet.
/// So the views themselves can be framed tightly.
/// </summary>
public sealed class Leeway(LeewayConfig config)
{
    private const float FaceToHair = 0.3f;

    /// <summary>A crouching rival counts as standing, since he may jump up faster than the picture opens.</summary>
    private const float StandingHeight = 1.72f;

    private float extraHeight = 1;

    public float Above { get; private set; }
    public float Below { get; private set; }

    public void Clear() => (Above, Below) = (0, 0);

    /// <param name="aspect">The window's. A high one has room to spare, and opens later.</param>
    /// <param name="player">Whom the view is about. Without anybody the picture stays as it is framed.</param>
    public void Update(Camera camera, float aspect, TableTennisPlayerBase? player, float seconds)
    {
        extraHeight = MathF.Max(1, camera.DesignAspect / aspect);
        var (highest, lowest) = player is null ? (-90, 90) : (Highest(camera, player), Lowest(camera, player));
        var halfView = camera.FieldOfViewDegrees / 2;
        var openedView = camera.FieldOfViewDegrees + Above + Below;
        Above = Ease(Above, highest + config.TopMargin * openedView - halfView, seconds);
        Below = Ease(Below, config.BottomMargin * openedView - lowest - halfView, seconds);
    }

    private float DegreesAboveMiddle(Camera camera, Vector3 place)
    {
        var seen = Vector3.Transform(place - camera.Position, Quaternion.Conjugate(camera.Rotation));
        return float.RadiansToDegrees(MathF.Atan2(seen.Y / extraHeight, seen.Z));
    }

    private float Lowest(Camera camera, TableTennisPlayerBase player)
    {
        if (player is not TableTennisAvatarPlayer { Body: var body })
            return 90;
        return MathF.Min(Sole(Joint.FootL), Sole(Joint.FootR));

        float Sole(Joint foot) => DegreesAboveMiddle(camera, body.Motion.OnJoint(foot, Skeleton.Rest(foot)).OnGround());
    }

    private float Highest(Camera camera, TableTennisPlayerBase player)
    {
        var highest = -90f;
        if (player.Match.Other(player) is TableTennisAvatarPlayer { Body.Head: var face })
            highest = DegreesAboveMiddle(camera, face with { Y = MathF.Max(face.Y + FaceToHair, StandingHeight) });
        else if (player.Match.GameType is TableTennisHitTargets)
            highest = DegreesAboveMiddle(camera, TableTennisHitTargets.BallPosition with { Y = StandingHeight });
        if (player.Match.Ball is { FlightSequence.IsActive: true } ball && (ball.IsBallInGame || player.IsInServe))
            highest = MathF.Max(highest, DegreesAboveMiddle(camera, HighestPlaceAhead(ball)));
        return highest;
    }

    private Vector3 HighestPlaceAhead(PhysicsBall ball)
    {
        var rising = Math.Clamp(ball.Velocity.Y / -SceneGravity.Vector.Y, 0, config.LookAheadSeconds);
        return ball.Position + ball.Velocity * rising + SceneGravity.Vector * (rising * rising / 2);
    }

    private float Ease(float degrees, float needed, float seconds)
    {
        var speed = needed > degrees ? config.OpenSpeed : config.CloseSpeed;
        return MathEx.Lerp(degrees, Math.Clamp(needed, 0, config.MaxDegrees), seconds * speed);
    }
}
