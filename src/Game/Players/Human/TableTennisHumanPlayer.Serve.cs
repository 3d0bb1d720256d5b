namespace Vantaro;

// A serve takes two touches: the first tosses, the second times it. The stroke comes in any case, when the ball has fallen to it.
public sealed partial class TableTennisHumanPlayer
{
    public ServeHelper ServeHelper { get; private set; } = new();

    /// <summary>Any second touch makes a perfect serve, as a lesson needs it.</summary>
    public bool IgnoreServeTiming { get; set; }

    /// <summary>This frame on the serve's clock. On a slow machine a tossed ball falls slower, and the clock goes with it.</summary>
    public float ServeStep => Game.GameTime.DeltaTime * (ServeHelper.HasFinishedServeToss ? Match.Ball.RemoteFrameTimescale : 1);

    public override void StartServe(PhysicsBall ball)
    {
        GoToServePlace();
        (Ball, IsInServe) = (ball, true);
        TakeBallInHand(ball);
        AnimController.FillStartServePlan();
        Feedback.ShowOwnServe();
    }

    public override void AwaitServe() => GoToServePlace();

    /// <summary>
    /// Starts the stroke anew, to meet the ball a reaction time sooner. It does nothing when that leaves too little time.
    /// </summary>
    public void OnTryServe()
    {
        var seconds = ServeHelper.TimeOfHit - (ServeHelper.TimeOfSwipe ?? 0) - Tuning.Serve.ServeDelay;
        if (!IsInServe || !ServeHelper.HasFinishedServeToss || seconds < Tuning.Serve.MinServeHitTime)
            return;
        KineticPlan.CancelAll();
        AnimController.FillServeToss(ServeHitAnimationsStateEnum.ServeHit, DoServe, seconds);
    }

    private void GoToServePlace()
    {
        BallRemovedFromGame();
        swipe.DropUnlessWaiting();
        greatShotsInARow = 0;
        HasWalkedByKeys = false;
        PlayerPosition = ServeCentralPosition;
    }

    private void UpdateServe()
    {
        ServeHelper.Advance(ServeStep);
        if (Tuning.AutoPilot && MayHit && !ServeHelper.HasStartedServeToss)
            DoStartServe();
    }

    private void TouchInServe(double time)
    {
        if (!ServeHelper.HasStartedServeToss)
            DoStartServe();
        else if (ServeHelper.AwaitsTiming)
            TimeServe(ServeHelper.EllapsedTime - ShareOfFrameSince(time) * ServeStep);
    }

    private void DoStartServe()
    {
        ServeHelper.HasStartedServeToss = true;
        Match.OnStartServeToss(this);
        AnimController.TossBallInAir(Config.ServeTossAnimSpeed, _ => ServeHelper.Release(ReleaseToss(Match.Ball, DoServe)));
    }

    private void TimeServe(float timeOfSwipe)
    {
        ServeHelper.TakeTiming(IgnoreServeTiming ? ServeHelper.IdealTimeOfSwipe : timeOfSwipe);
        LastTiming = Judge(skillDifference: 0, ServeHelper.TimeOfHit);
        Feedback.ShowServeTiming(LastTiming.Value);
        OnSwipeToHit?.Invoke(swipe.Tracker);
    }

    private void DoServe(KineticServeHitElement stroke)
    {
        if (ServeHelper.AwaitsTiming)
            Feedback.ShowUntimedServe(Judge(skillDifference: 0, ServeHelper.TimeOfHit));
        HitPosition = ServePosition;
        HitBall(Match.Ball, HitParamsDB.HitType.Serve, ServeHelper.TimeOfHit, swing: null);
        ServeHelper = new();
    }
}
