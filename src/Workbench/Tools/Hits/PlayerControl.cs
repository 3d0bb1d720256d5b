using static Vantaro.HitAnimationsStateEnum;

namespace Vantaro.Workbench;

/// <summary>
/// A rig for trying swipe controls outside a match, at the near end: keys hop, a drag swings at the shooter's ball,
/// and the planned contact, the power and the aim are shown.
/// </summary>
public sealed partial class PlayerControl(PlayerCharacter character, PhysicsBall ball, BallShooter shooter) : GameComponent, IDrawsGizmos
{
    private const float StartPower = 0.5f;
    private const float PowerPerSecond = 2.5f;
    private const float CameraSpeed = 3;

    private static readonly Vector3 CameraOffset = new(1.2f, 3.6f, -3.9f);
    private static readonly FloatRange MouseSpeedRange = new(40, 400);

    private readonly GestureTracker gestureTracker = new();
    private readonly Arrow arrow = new();
    private readonly BallMarker marker = new();
    private readonly QualityLabel qualityLabel = new();
    private bool isInGesture;
    private bool ballFlyingTowardsMe;
    private Vector3 hitPosition = ToolBench.Home;
    private Vector3 playerPositionWhenHit = ToolBench.Home;
    private float timeWhenHit;
    private float perfectHitTime;

    public ImmutableArray<HitAnimationParams> HitAnimations { get; init; } =
    [
        new(ForehandTopspin1, HitParamsDB.HitType.TopspinHit),
        new(BackhandTopspin1Hit2, HitParamsDB.HitType.TopspinBackhand),
        new(ForehandTopspin2, HitParamsDB.HitType.SaveHit, Group: 1),
    ];

    /// <summary>For a swipe towards the own end.</summary>
    public ImmutableArray<HitAnimationParams> BackHitAnimations { get; init; } =
    [
        new(ForehandBackspin1, HitParamsDB.HitType.Backspin) { SpinRange = new(-5, -25), HeightAboveNetRange = new(0.9f, 0.5f) },
        new(BackhandBackspin1, HitParamsDB.HitType.Backspin) { SpinRange = new(-5, -25), HeightAboveNetRange = new(0.9f, 0.5f) },
    ];

    public bool UseIK { get; set; } = true;
    public bool AlwaysShowArrow { get; set; } = true;

    /// <summary>Shots come from the game's hit tables, and not from the ranges of the rig's own swings.</summary>
    public bool UseHitFromDB { get; set; } = true;

    /// <summary>The power comes from the swipe's length, or with <see cref="TimeIsPower"/> from the swing's, not from the timing.</summary>
    public bool UsePowerControl { get; set; }

    public bool TimeIsPower { get; set; }

    /// <summary>The timing's power is shown as the ball comes, and not only at the swing.</summary>
    public bool UpdatePowerContiually { get; set; } = true;

    public float DesiredPower { get; private set; } = 1;

    /// <summary>The rig's own swings aim over the net by <see cref="HeightMin"/> when early, and else by <see cref="HeightMax"/>.</summary>
    public bool UseHeightMinMax { get; set; }

    /// <summary>Above the net, from the worst timing to the best.</summary>
    public FloatRange HeightMin { get; set; } = new(1.2f, 0.7f);

    public FloatRange HeightMax { get; set; } = new(0.8f, 0.3f);

    /// <summary>With which the latest moment for a swing is reckoned.</summary>
    public float MaxHitAnimatorSpeed { get; set; } = 5;

    /// <summary>
    /// How late the last swing was begun: from 0, with just the time to walk to the ball, to 1, with only that of the fastest swing.
    /// Who stands there already has 0.
    /// </summary>
    public float ReactionTime { get; private set; }

    /// <summary>Seconds from the ball's bounce to the swipe; late is positive.</summary>
    public float Timing => timeWhenHit - perfectHitTime;

    /// <summary>1 within 0.05 s of the bounce and 0 from 0.2 s, with the sign of the timing.</summary>
    public float NormSpeed => MathEx.Sign(Timing) * (1 - MathEx.InverseLerp(0.05f, 0.2f, Math.Abs(Timing)));

    protected override int Order => FrameOrder.Players;

    private KineticPlan Plan => character.KineticPlan;
    private FlightSequence Flight => ball.FlightSequence;
    private HitParamsDB Tables => Game.Config.Get<HitParamsDB>();
    private bool IsSwingQueued => Plan.IndexOfElementOfType<KineticElementHit>() >= 0;
    private Vector3 Swipe => gestureTracker.CalculateFirstToLastPoint().OnGround();

    public void HitButtonPressed() => GoToHit(shouldHit: true);

    public void DrawGizmos(Gizmos gizmos)
    {
        if (ballFlyingTowardsMe)
            gizmos.WireSphere(hitPosition, 0.04f, Gizmos.Green);
    }

    protected override void OnCreate()
    {
        Add(arrow);
        Add(marker);
        Add(qualityLabel);
        character.Body.Ball = ball;
        shooter.OnShotBall += OnShotBall;
    }

    protected override void Update()
    {
        TrackGesture();
        if (gestureTracker.Count > 1 && !IsSwingQueued)
            GoToHit(shouldHit: true);
        HopByKeys();
        if (ballFlyingTowardsMe)
            FollowPower();
        if (Swipe != default)
            arrow.PointTo(Swipe);
        if (ballFlyingTowardsMe && new FloatRange(Flight.FlightTime - Game.Clock.Delta, Flight.FlightTime).IsIncluding(perfectHitTime))
            arrow.AnimateSelection();

        var camera = Scene.Camera;
        var place = hitPosition.OnGround() + CameraOffset * new Vector3(MathEx.Sign(hitPosition.X - playerPositionWhenHit.X), 1, 1);
        camera.Place(Vector3Ex.Lerp(camera.Position, place, Game.Clock.Delta * CameraSpeed), new(0, 0.7f, -0.6f), 38);
    }

    private void OnShotBall()
    {
        ballFlyingTowardsMe = true;
        arrow.IsEnabled = false;
        DesiredPower = UsePowerControl ? 0 : StartPower;
        GoToHit(shouldHit: false);
    }

    private void TrackGesture()
    {
        foreach (var input in Game.Input.Events)
        {
            if (!input.IsPointer || input.IsClaimed)
                continue;
            if (input.Kind == InputKind.PointerDown)
            {
                gestureTracker.Clear();
                isInGesture = true;
            }
            if (isInGesture)
                gestureTracker.AddScreenPos(input.Position, Scene.Camera, Game.Screen, Table.TablePlane, Flight.FlightTime);
            isInGesture &= !input.EndsPress;
        }
    }

    private void EndGesture()
    {
        isInGesture = false;
        gestureTracker.Clear();
    }

    private void HopByKeys()
    {
        var keys = Game.Input.HeldDirection();
        var followsSwing = Plan is { ActiveElement: KineticElementHit, Count: 1 };
        if (keys == default || !(followsSwing || (!IsSwingQueued && Plan.EndsWithThisFrame())))
            return;

        var hop = this.Record(keys.X switch
        {
            < 0 => KineticAnimationsStateEnum.HopLeft,
            > 0 => KineticAnimationsStateEnum.HopRight,
            _ => KineticAnimationsStateEnum.HopLeftShort,
        });
        var way = new Vector3(keys.X == 0 ? 0 : hop.PositionChange.X, 0, hop.ZAdjustRange.LerpMinMax(keys.Z / 2));
        Plan.AddMove(hop, Plan.Transform.ToWorld(way), 1, CrossFadeDuration);
    }

    private void FollowPower()
    {
        if (!UsePowerControl && !IsSwingQueued && UpdatePowerContiually)
            UpdatePower(Flight.FlightTime - perfectHitTime);
        else if (UsePowerControl && TimeIsPower && IsSwingQueued)
            DesiredPower = Math.Min(1, DesiredPower + PowerPerSecond * Game.Clock.Delta);
        else if (UsePowerControl && !TimeIsPower && isInGesture && gestureTracker.Count > 1)
            DesiredPower = MouseSpeedRange.InverseLerp(gestureTracker.FirstToLastScreen().Length());
        arrow.Transform.LocalScale = new(1, 1, 0.5f + DesiredPower);
    }

    private void UpdatePower(float timing)
    {
        var topspin = Tables.GetHit(HitParamsDB.HitType.TopspinHit);
        if (!UsePowerControl && Flight.GetStageThatStartsFromTableSide(-1) is { } stage)
            DesiredPower = 0.5f - 0.5f * topspin.GetNormTiming(timing, stage.StartTime, stage.Duration);
    }

    /// <summary>One swing that the rig may use. Its ranges run from the worst timing to the best.</summary>
    /// <param name="Group">Of the swings that can meet a ball, those of the lowest group are taken.</param>
    public sealed record HitAnimationParams(HitAnimationsStateEnum HitEnum, HitParamsDB.HitType Type, int Group = 0)
    {
        public FloatRange StrengthRange { get; init; } = new(0.2f, 0.9f);
        public FloatRange HeightAboveNetRange { get; init; } = new(1, 0.45f);
        public FloatRange SpinRange { get; init; } = new(5, 35);
        public float FastestSwing { get; init; } = 5;
    }
}
