namespace Vantaro;

public sealed partial class TableTennisHumanPlayer
{
    private const float MarkerSeconds = 0.2f;

    /// <summary>Where a tap on the floor has asked the player to go, until the next hit.</summary>
    public Vector3? MoveToPosition { get; private set; }

    /// <summary>Since the last hit or the start of the point.</summary>
    public bool HasWalkedByKeys { get; private set; }

    private KineticElementHit? Swing => KineticPlan.GetFirstElementOfType<KineticElementHit>();

    /// <summary>Backs far away from the table.</summary>
    public void PrepareForSmash() => WalkTo(new Vector3(0, 0, Table.Length * TableSide), MoveSpeed);

    /// <summary>Marks the place of the floor that is seen at a pixel, unless a ball is coming.</summary>
    public void TryToMove(Vector2 screenPosition)
    {
        if (BallFlyingTowardsMe)
            return;
        var floor = new Plane(Vector3.UnitY, 0);
        MoveToPosition = WithinCourt(Scene.Camera.ScreenToPlane(screenPosition, Game.Screen.Size, floor) ?? Vector3.Zero);
        Feedback.Marker.ShowAt(MoveToPosition.Value, MarkerSeconds);
    }

    private void Move()
    {
        var step = keys.Move * MoveSpeed * Game.GameTime.DeltaTime;
        var swing = Swing;
        HasWalkedByKeys |= step != Vector3.Zero;
        if (swing is null && MovePlan.IsActive)
            FollowMovePlan(step.X);
        else if (swing?.TrackFlight is not null)
            CancelMovePlan();
        else if (IsInServe)
            StepAlongEndLine();
        else if (step != Vector3.Zero)
            Shift(WithinCourt(PlayerPosition + step) - WithinCourt(PlayerPosition));
    }

    private void FollowMovePlan(float ownSideStep)
    {
        var steered = WithinCourt(PlayerPosition + Vector3Ex.Right * ownSideStep).X;
        StepMovePlan();
        if (!Tuning.AutoMove)
            PlayerPosition = PlayerPosition with { X = steered };
    }

    private void StepAlongEndLine()
    {
        var step = Vector3Ex.Right * keys.Aim.X * MoveSpeed * Game.GameTime.DeltaTime;
        var limit = Tuning.Serve.ServeMoveTableHalfFraction * Table.HalfWidth;
        if (!ServeHelper.HasStartedServeToss && MathF.Abs(PlayerPosition.X + step.X) <= limit)
            Shift(step);
    }

    private Vector3 WithinCourt(Vector3 place) => new(
        Math.Clamp(place.X, -Table.Width, Table.Width),
        0,
        Math.Clamp(place.Z * TableSide, Table.HalfLength, 3 * Table.HalfLength) * TableSide);
}
