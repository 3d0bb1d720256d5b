/*
 * Returns each ball launched at its own end of the table, and can serve. Receive launches the ball
 * and gathers candidate strokes, which ChoosePlan narrows to one hit plan. A computer queues that
 * stroke at once, while a person walks first and chooses again when Update finds that swipeTime
 * has come. The controller gets Return as the callback of a planned hit, and Return sends the ball
 * back and starts the walk towards Home. A serve runs through TossWhenReady, Release and Strike,
 * each started by the one before. Receive and Serve clear the pending swipe, walk and plan, so
 * either may interrupt what went before.
 */
namespace Vantaro.Workbench;

/// <summary>A player without rules: it returns whatever is shot at it, as a computer does or as a person who swipes.</summary>
public sealed class Sparring : GameComponent
{
    private const float SearchStep = 0.1f;
    private const float IdealSwipeSeconds = 0.2f;
    /// <summary>
    /// Height in world space of the top of the toss. Release takes square roots of the drop from
    /// here, so the hand and the point of contact must not lie higher.
    /// </summary>
    private const float TossTop = 2;
    private static readonly Vector3 BallInHand = new(0, 0.05f, 0.02f);

    /// <summary>
    /// Sign of the player's end: -1 puts Home at z = -2.083 and 1 at z = 2.083. Shots are returned
    /// towards -side.
    /// </summary>
    private readonly float side;
    /// <summary>
    /// Stays set after arrival, when the remaining step is simply zero. Null means that there is
    /// nowhere to go.
    /// </summary>
    private (Vector3 Goal, float Speed)? walk;
    /// <summary>
    /// Flight time of the ball at which Swipe runs, or null when no swipe is due.
    /// </summary>
    private float? swipeTime;
    /// <summary>
    /// Kept from Receive so that Swipe can choose among the same strokes later in the flight.
    /// </summary>
    private IEnumerable<HitAnimationParams> strokes = [];

    public Sparring(float side = -1)
    {
        this.side = side;
        Ball = Add(new PhysicsBall());
        Plan = Add(new KineticPlan());
        (Plan.Transform.Position, Plan.Transform.Rotation) = (Home, KineticPlan.FacingNet(side));
        Controller = new(Plan) { MaxMoveSpeed = 1.5f };
        Model = new(BodyDetail.Match);
        Body = Plan.Add(new PlayerBody(Plan, Model) { Ball = Ball });
    }

    /// <summary>The racket meets the ball here. The body takes its pose later in the same frame.</summary>
    public event Action<Vector3>? OnContact;

    public PhysicsBall Ball { get; }
    public KineticPlan Plan { get; }
    public PlayerAnimationsController Controller { get; }
    public CharacterModel Model { get; }
    public PlayerBody Body { get; }
    public Vector3 Home => new(0, 0, 2.083f * side);

    protected override int Order => FrameOrder.Players;

    /// <summary>Shoots a ball from the other end, and plans its return.</summary>
    /// <param name="shot">The ball.</param>
    /// <param name="swipeError">How late a person swipes; none for a computer, which plans the whole stroke at once.</param>
    /// <param name="onlyStroke">Without one it chooses among the attacking or the defending strokes.</param>
    public void Receive(in PracticeShot shot, float? swipeError = null, HitAnimationsStateEnum? onlyStroke = null)
    {
        // The launch comes first because the plans below are made from the ball's flight.
        shot.Launch(Ball, towardsSide: side);
        strokes = onlyStroke is { } stroke ? [new(stroke, 0, default)] : Controller.GetHitList(shot.AsksForBackspin);
        (swipeTime, walk) = (null, null);
        Plan.CancelAll();
        Body.GetReady();
        // Only a null error means a computer. An error of 0 is still a person, who walks and
        // swipes exactly on time.
        if (ChoosePlan(jumpSpeed: 1.5f, comeClose: true) is not { } plan)
            Body.TryInVain();
        else if (swipeError is { } error)
            WalkToBall(plan, error);
        else
            Controller.AddHitAnimation(plan, Ball.FlightSequence, Return);
    }

    public void Serve()
    {
        (swipeTime, walk) = (null, null);
        Plan.CancelAll();
        Plan.Transform.Position = Home;
        // The ball hangs on the hand, so it follows the hand's movement until the toss lets it go.
        Ball.ParentToObject(Plan.ServeHand.Transform);
        Ball.LocalPosition = BallInHand;
        Controller.FillStartServePlan();
        StartTask(TossWhenReady());
    }

    protected override void Update()
    {
        // A comparison with null is false, so nothing happens without a pending swipe. Swipe
        // clears the time and therefore runs once per ball.
        if (swipeTime <= Ball.FlightSequence.FlightTime)
            Swipe();
        // The walk waits while the plan holds elements, so a walk that Return sets during a stroke
        // begins after the stroke has ended. At speed 1.5 and a frame of 0.02 s the step is at
        // most 0.03.
        if (walk is var (goal, speed) && Plan.Count == 0)
            Plan.Transform.Position += (goal - Plan.Transform.Position).AtMost(speed * Game.GameTime.DeltaTime);
    }

    /// <summary>
    /// Null when no stroke reaches the ball. The jump speed stays set on the controller until the
    /// next call.
    /// </summary>
    private HitPlan? ChoosePlan(float jumpSpeed, bool comeClose)
    {
        Controller.MaxJumpSpeed = jumpSpeed;
        return Controller.ChooseHitPlan(Controller.CreateHitPlans(strokes, Ball.FlightSequence, SearchStep, comeClose));
    }

    private void WalkToBall(HitPlan plan, float swipeError)
    {
        // A hit at 0.9 s with an error of 0.05 s gives a swipe at 0.9 - 0.2 + 0.05 = 0.75 s. A
        // negative error swipes early.
        swipeTime = plan.HitFlightTime - IdealSwipeSeconds + swipeError;
        WalkTo(plan.StartAnimPosition, Controller.MaxMoveSpeed);
        Body.Prepare(plan);
    }

    private void WalkTo(Vector3 goal, float speed)
    {
        walk = (goal, speed);
        Body.WalkTo(goal);
    }

    private void Swipe()
    {
        (swipeTime, walk) = (null, null);
        // The second choice is made from where the player stands by now, with a far higher jump
        // limit than in Receive. If even that finds nothing, a quick hit is aimed at the ball's
        // present position, without Return as its callback.
        if (ChoosePlan(jumpSpeed: 20, comeClose: false) is { } plan)
            Controller.AddHitAnimation(plan, Ball.FlightSequence, Return);
        else
            Controller.AddQuickHitAt(Ball.Position);
    }

    private void Return(KineticElementHit hit)
    {
        // Taken from the flight at the time of the hit, not from the ball's place in this frame,
        // and read before the launch below gives the ball a new flight.
        var contact = Ball.FlightSequence.PositionAt(hit.FlightTimeWhenHit);
        // A racket that faces upwards by more than 0.4 gives spin -15; at 0.4 or less it gives 25.
        var spin = hit.HitInfo.RacketFacingAtHit.Y > 0.4f ? -15 : 25;
        new PracticeShot(contact, Game.Random.Range(-0.5f, 0.5f), HeightAboveNet: 0.5f, spin, Strength: 0.6f).Launch(Ball, -side);
        OnContact?.Invoke(contact);
        // Goes 60% of the way back: from z = -2.6 towards -2.083 the goal is about -2.29.
        WalkTo(Vector3.Lerp(Plan.Transform.Position, Home, 0.6f), 1);
    }

    private IEnumerator<Wait> TossWhenReady()
    {
        // Receive may launch the ball during this wait, so the hand is checked afterwards and a
        // ball that has left it isn't tossed.
        yield return Wait.Until(() => Plan.Count == 0);
        if (Ball.IsHeld)
            Controller.TossBallInAir(2, Release);
    }

    private void Release(KineticServeHitElement toss)
    {
        var stroke = Game.Config.Get<KineticAnimationInfoDB>().GetOrCreateServeHitAnimationByEnum(ServeHitAnimationsStateEnum.ServeHit);
        var contact = Plan.Transform.ToWorld(stroke.HitPosition);
        var gravity = -SceneGravity.Vector.Y;
        // Rise and fall are timed apart. With gravity 10 and both hand and contact at 1.2, the
        // ball leaves at sqrt(2 * 10 * 0.8) = 4, rises for 0.4 s and falls for 0.4 s, so it meets
        // the racket after 0.8 s.
        var upwards = MathF.Sqrt(2 * gravity * (TossTop - Ball.Position.Y));
        var seconds = upwards / gravity + MathF.Sqrt(2 * (TossTop - contact.Y) / gravity);
        Ball.StartServe(((contact - Ball.Position) / seconds).OnGround(upwards));
        // The toss animation still has some time to run, which is taken off the wait. With 0.8 s
        // of flight and 0.3 s of toss left, the strike is due 0.5 s after the toss ends.
        Controller.FillServeToss(ServeHitAnimationsStateEnum.ServeHit, _ => Strike(), seconds - toss.DurationTillEnd);

        void Strike()
        {
            new PracticeShot(contact, 0.2f, HeightAboveNet: -0.2f, Spin: 5, Strength: 0.5f) { IsServe = true }.Launch(Ball, -side);
            OnContact?.Invoke(contact);
        }
    }
}
