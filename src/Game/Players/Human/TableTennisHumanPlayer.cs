namespace Vantaro;

/// <summary>
/// The person at the screen. The character walks to each ball by itself; a swipe or the hit key lets the stroke go,
/// its moment gives the shot's quality and its direction the aim.
/// </summary>
public sealed partial class TableTennisHumanPlayer(PlayerCharacter character, HumanPlayerConfig tuning) : TableTennisAvatarPlayer(character)
{
    private readonly InputTracker hitInput = new(InputTracker.WholeScreen);
    private Swipe swipe = null!;
    private PlayerKeys keys;

    /// <summary>Told of every swipe that starts a swing or times a serve.</summary>
    public event Action<GestureTracker>? OnSwipeToHit;

    public HumanPlayerConfig Tuning { get; set; } = tuning;

    /// <summary>Buttons on the screen that count like the keys.</summary>
    public DirectionPad? Pad { get; set; }

    public HitFeedback Feedback { get; private set; } = null!;

    /// <summary>The ball that this player is to play: from the rival's hit or the start of the own serve until the own hit.</summary>
    public PhysicsBall? Ball { get; private set; }

    /// <summary>The stroke that is asked for is a backspin: by the swipe, or without one by the keys.</summary>
    public bool IsSwipingBack => swipe.CanHit ? MathEx.Sign(swipe.Way.Z) == TableSide : keys.Aim.Z < 0;

    /// <summary>A finger or the mouse is down, and hasn't shown a direction yet.</summary>
    public bool IsFingerResting => swipe is { IsInGesture: true, CanHit: false };

    public ShoeAdapter Shoe => field ??= Room is { } room
        ? new MultiplayerShoe(Game.Store.UsedShoe.ShoeStats, Game.Store.Catalogue, room)
        : new StoreShoe(Game.Store.UsedShoe);

    public RacketAdapter Racket => field ??= Room is { } room
        ? new MultiplayerRacket(Game.Store.UsedRacket, Game.Store.Catalogue, room)
        : new StoreRacket(Game.Store.UsedRacket);

    public float MoveSpeed => Shoe.GetSpeed(Match.GameType.NumShotsInPoint);
    public float JumpSpeed => Shoe.GetJumpSpeed(Match.GameType.NumShotsInPoint);

    private RoomInfo? Room => Match.Params.MatchType == MatchType.MultiPlayer
        ? Game.Config.Get<MultiplayerRooms>().FindRoomByType(Match.Params.MultiplayerParams.RoomType)
        : null;

    private bool MayHit => CanAlwaysHit || CanHitNow;

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        swipe = new Swipe(Game, Tuning.SwipeDeadZone);
        Feedback = Add(new HitFeedback(this));
        LoopParams = (match.Params is { OverrideLoop: true, LoopParams: { } lent } ? lent : Game.Challenges.LoopParams) ?? LoopParams;
    }

    public override float GetSkillPoints(SkillType skillType) => Game.Stats.GetSkillValue(skillType);

    public override void ReceiveBall(PhysicsBall ball)
    {
        (Ball, BallFlyingTowardsMe) = (ball, true);
        flightTimeBefore = ball.FlightSequence.FlightTime;
        swipe.DropUnlessWaiting();
        power.Reset(Tuning.Power);
        Feedback.ShowBallComing(GetSkillDifference(ball, 0, AnimController.GetCurrentHitParams(swipe.Tracker).Type, SkillType.防守));
        WalkToBall(ball);
        if (Tuning.AutoPilot)
            SwingAtBall(ball, PerfectHitTime);
    }

    public override void OpponentChosenHitPlan(TableTennisPlayerBase opponent, HitPlan hitPlan)
    {
        if (hitPlan.HitParams.Type == HitParamsDB.HitType.Smash && Match.Ball.IsBallInGame)
            PrepareForSmash();
    }

    public override void BallRemovedFromGame()
    {
        Ball = null;
        BallFlyingTowardsMe = false;
        IsInServe = false;
        ServeHelper = new();
        Reset();
        Feedback.HideMarks();
    }

    protected override void Update()
    {
        if (!Match.IsMatchReady)
            return;
        hitInput.Poll(Game);
        if (Game.Clock.TimeScale.IsPaused)
        {
            swipe.End();
            return;
        }

        keys = PlayerKeys.Read(Game, Pad);
        Move();
        if (IsInServe)
            UpdateServe();
        foreach (ref readonly var touch in hitInput.Events)
            Follow(touch);
        if (keys.HitTime is { } hitTime && MayHit)
            PressHitKey(hitTime);

        // A swipe that came while the last swing still ran has waited for its end.
        if (!IsInServe && MayHit && swipe.CanHit)
            TryToHit(Game.Clock.RealTime);

        power.Update(Tuning.Power, Swing is not null, Game.GameTime.DeltaTime);
        Feedback.ShowAim(swipe.Way);
        flightTimeBefore = Match.Ball.FlightSequence.FlightTime;
    }

    private void Follow(in InputEvent touch)
    {
        Feedback.FingerTrail.Follow(touch, Game.Screen);
        NoteTouchInVain(touch);
        var couldHit = swipe.CanHit && touch.Kind != InputKind.PointerDown;
        swipe.Follow(touch, Ball is null ? (float)touch.Time : FlightTimeAt(touch.Time));
        if (!MayHit)
        {
            if (Ball is not null)
                swipe.Drop();
        }
        else if (IsInServe)
        {
            if (touch.Kind == InputKind.PointerDown)
                TouchInServe(touch.Time);
        }
        else if (swipe.CanHit)
        {
            power.TakeSwipe(Tuning.Power, hitInput.OffsetFromFirstTouch.Length() / Game.Screen.Height);
            TryToHit(touch.Time, couldHit ? 0 : swipe.RunUp);
        }
    }

    /// <summary>Each swipe needs a press of its own and some movement. Who loses a ball for lack of either is told so.</summary>
    private void NoteTouchInVain(in InputEvent touch)
    {
        var dragsTossOn = ServeHelper is { HasFinishedServeToss: true, AwaitsTiming: true };
        var dragsOldStrokeOn = BallFlyingTowardsMe && !swipe.IsInGesture;
        if (touch.Kind == InputKind.PointerMove && (dragsTossOn || dragsOldStrokeOn))
            Feedback.NoteDragWithoutPress();
        else if (touch.Kind == InputKind.PointerUp && BallFlyingTowardsMe && IsFingerResting)
            Feedback.NotePressWithoutDrag();
    }

    private void PressHitKey(double time)
    {
        if (IsInServe)
            TouchInServe(time);
        else
            TryToHit(time);
    }

    /// <summary>How much of this frame has gone by since an event. It keeps timing independent of the frame rate.</summary>
    private float ShareOfFrameSince(double time)
        => Game.Clock.RealDelta > 0 ? MathEx.Clamp01((float)(Game.Clock.RealTime - time) / Game.Clock.RealDelta) : 0;
}
