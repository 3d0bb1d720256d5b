/*
 * Animates the machine from two timers: the seconds since it woke and the seconds until the shot.
 * LateUpdate advances both, has Pose derive height, shake, recoil and eyelids from them, and then
 * turns the head towards the point given to PointAt. Callers start the motions through GetUp or
 * Show and MountBall. The shot itself is not fired here; the recoil simply begins when the second
 * timer passes zero.
 */
namespace Vantaro;

/// <summary>The ball machine, a drum with a face on a pole. It looks where it will shoot, blinks, and shakes before a shot.</summary>
public sealed class BallMachineController : GameComponent
{
    public const float HeadHeight = Table.TabletopY + 0.5f;

    private const float AsleepHeight = 0.62f;
    private const float GetUpSeconds = 1.2f;
    private const float TurnSpeed = 3;
    private const float BlinkEvery = 3.1f;
    private const float BlinkSeconds = 0.18f;
    private const float ShakeSeconds = 0.35f;
    private const float ShakeDegrees = 5;
    private const float RecoilSeconds = 0.3f;
    private const float RecoilDistance = 0.07f;

    private readonly Component shooterHead = new();
    private readonly Transform ballMount = new();
    private readonly MeshRenderer pole;

    /// <summary>What is seen of the head. It trembles and recoils without moving the ball's mount.</summary>
    private readonly MeshRenderer drum;
    private readonly MeshRenderer eyes;
    private Vector3? lookAt;
    /// <summary>
    /// Null while it sleeps. Adding to null leaves null, so the timer stands still until GetUp or
    /// Show sets it.
    /// </summary>
    private float? secondsAwake;
    /// <summary>
    /// Negative after the shot. It starts at the end of a recoil, so a new machine neither shakes
    /// nor kicks.
    /// </summary>
    private float secondsToShot = -RecoilSeconds;

    public BallMachineController()
    {
        var paint = new Material("plain");
        Add(new MeshRenderer(BallMachineMeshes.Foot, paint));
        pole = Add(new MeshRenderer(BallMachineMeshes.Pole, paint));
        drum = Add(shooterHead).Add(new MeshRenderer(BallMachineMeshes.Head, paint));
        eyes = drum.Add(new MeshRenderer(BallMachineMeshes.Eyes, paint));
        eyes.Transform.LocalPosition = new Vector3(0, 0.065f, 0);
        ballMount.Parent = shooterHead.Transform;
        // The ball sits 0.03 behind the muzzle's end, in the bore.
        ballMount.LocalPosition = new Vector3(0, BallMachineMeshes.NoseHeight, BallMachineMeshes.NoseLength - 0.03f);
        Pose();
    }

    protected override int Order => FrameOrder.Bodies;

    /// <summary>It rises from its sleep and opens its eyes.</summary>
    public void GetUp() => secondsAwake = 0;

    /// <summary>It is up and awake at once.</summary>
    public void Show()
    {
        secondsAwake = GetUpSeconds;
        Pose();
    }

    /// <param name="secondsTillShot">Of the world's time.</param>
    public void MountBall(PhysicsBall ball, float secondsTillShot)
    {
        // Being a child of the mount, the ball follows the head as it turns and rises.
        ball.ParentToObject(ballMount);
        ball.LocalPosition = Vector3.Zero;
        secondsToShot = secondsTillShot;
    }

    public void PointAt(Vector3 worldPosition) => lookAt = worldPosition;

    protected override void LateUpdate()
    {
        // Rising, blinking and turning run in real time, while the countdown to the shot keeps the
        // game's time and slows or stops with it.
        secondsAwake += Game.Clock.RealDelta;
        secondsToShot -= Game.Clock.Delta;
        Pose();
        if (lookAt is not { } point)
            return;
        var head = shooterHead.Transform;
        var desired = Transform.LookRotation(point - head.Position);
        // Covers a share of the remaining turn, about 5% in a frame of 1/60 second, so the head
        // slows as it arrives. The cap keeps a frame longer than a third of a second from turning
        // it too far.
        head.Rotation = Quaternion.Lerp(head.Rotation, desired, Math.Min(1, TurnSpeed * Game.Clock.RealDelta));
    }

    private void Pose()
    {
        var awake = secondsAwake ?? 0;
        var height = float.Lerp(AsleepHeight, HeadHeight, Ease.Overshoot.At(awake / GetUpSeconds));
        shooterHead.Transform.LocalPosition = Vector3Ex.Up * height;
        // The pole's mesh is one metre high, so the height serves as its scale and its top stays
        // at the head's pivot.
        pole.Transform.LocalScale = new Vector3(1, height, 1);

        // The trembling grows during the last 0.35 seconds and stops with the shot; at 0.175
        // seconds left it swings by up to 2.5 degrees.
        var shake = secondsToShot > 0 ? MathEx.InverseLerp(ShakeSeconds, 0, secondsToShot) : 0;
        var recoil = MathEx.Hill(-secondsToShot, 0, RecoilSeconds / 5, RecoilSeconds);
        drum.Transform.LocalRotation = QuaternionEx.AngleAxis(ShakeDegrees * shake * MathF.Sin(60 * secondsToShot), Vector3.UnitZ);
        drum.Transform.LocalPosition = -Vector3Ex.Forward * RecoilDistance * recoil;

        // Measures the time left in the current 3.1 seconds, so the blink falls in the last 0.18
        // of them and is deepest at 3.01, 6.11 and so on.
        var blink = MathEx.Hill(BlinkEvery - awake % BlinkEvery, 0, BlinkSeconds / 2, BlinkSeconds);
        // The eyes begin to open halfway through getting up, at 0.6 seconds, and are open at 0.84.
        // The larger of blink and recoil shuts them, so the two together cannot push the opening
        // below zero.
        var opening = MathEx.InverseLerp(GetUpSeconds / 2, GetUpSeconds * 0.7f, awake) * (1 - Math.Max(blink, recoil));
        eyes.Transform.LocalScale = new Vector3(1, float.Lerp(0.12f, 1, opening), 1);
    }
}
