/*
 * Replays the rival's serve from his messages. StartServe puts the ball in his hand, position
 * reports then move him along the end line, DoStartServe begins the toss, and HitBall calls
 * StrikeServe for the hit. When the toss is released, awaitedContact is set, and Update makes the
 * ball wait there until the hit arrives.
 */
namespace Vantaro;

public sealed partial class TableTennisRemotePlayer
{
    /// <summary>A report with the ball farther from the player is from before he has taken it.</summary>
    private const float ArmsLength = 0.9f;

    private KineticServeHitElement? serveStroke;
    private bool hasStartedToss;

    /// <summary>Where the server has stepped to along his end line.</summary>
    private float? reportedX;

    public override void StartServe(PhysicsBall ball)
    {
        Game.Debug.Log("Remote Start Serve");
        // Must come before IsInServe is set, because it runs ForgetBall, which clears that flag.
        AwaitServe();
        IsInServe = true;
        hasStartedToss = false;
        reportedX = null;
        TakeBallInHand(ball);
        AnimController.FillStartServePlan();
    }

    public void DoStartServe(in MStartServeToss serveToss)
    {
        if (!IsInServe || hasStartedToss)
            return;
        // UpdateServe stops moving him once the toss has begun, so the rest of the way is covered
        // in one step.
        StepTowardsReportedPlace(longestStep: Table.Width);
        hasStartedToss = true;
        Match.OnStartServeToss(this);
        var framerateScale = serveToss.FramerateScale;
        AnimController.TossBallInAir(Config.ServeTossAnimSpeed, _ =>
        {
            Ball.StopsAt = null;
            awaitedContact = ReleaseToss(Ball, onContact: null, framerateScale) - ShortOfContact;
            serveStroke = (KineticServeHitElement)KineticPlan.LastElement!;
            serveStroke.WaitsAtContact = true;
        });
    }

    private void NoteServersPlace(in MRemotePosInfo report)
    {
        if (IsInServe && Vector3Ex.HorizontalDistance(report.BallPos, report.PlayerPosition) < ArmsLength)
            reportedX = Math.Clamp(RemoteSpace.RemoteToLocalPos(report.PlayerPosition).X, -Table.Width, Table.Width);
    }

    private void UpdateServe()
    {
        if (!hasStartedToss)
            StepTowardsReportedPlace(MoveSpeed * Game.GameTime.DeltaTime);
    }

    private void StepTowardsReportedPlace(float longestStep)
    {
        // With x 0.5, the player at 0.2 and a longest step of 0.1, he shifts by 0.1; without a
        // report he stays.
        if (reportedX is { } x)
            Shift(Vector3Ex.Right * Math.Clamp(x - PlayerPosition.X, -longestStep, longestStep));
    }

    /// <summary>After a stall the hit can come together with its toss, which is left out then.</summary>
    private void StrikeServe()
    {
        // Also taken when the toss is under way but not yet released, as serveStroke is still null
        // then.
        if (serveStroke is not { IsStarted: true })
        {
            KineticPlan.CancelAll();
            AnimController.FillServeToss(ServeHitAnimationsStateEnum.ServeHit, onHit: null, hitTime: 0);
            serveStroke = (KineticServeHitElement)KineticPlan.LastElement!;
        }
        serveStroke.StrikeNow();
        serveStroke.CanMove = false;
    }
}
