/*
 * Takes a speed from the held keys or from steering towards a point, and writes it into two floats
 * of the plan's animator. The same floats are read back as the current speed, so steering builds
 * on what the frame before left there. While the plan is empty the speed also moves the transform;
 * once a trigger key has put a clip into the plan, the clip carries the character instead.
 */
namespace Vantaro.Workbench;

/// <summary>Walks a character by the keys or towards a point, through the two speeds of its animator. Other keys play clips.</summary>
public sealed class NaturalMovementTest(PlayerCharacter character) : GameComponent, IDrawsGizmos
{
    private const float TriggerCooldown = 0.4f;
    private const float MinDistance = 0.1f;

    /// <summary>
    /// Seconds until a trigger may fire again. All trigger keys share it, not just the space bar.
    /// </summary>
    private float spaceCooldown;

    /// <summary>A clip goes this much of its own way farther.</summary>
    public float SpeedMult { get; set; } = 1;

    public bool GoToPosition { get; set; }
    public Vector3 Position { get; set; } = ToolBench.Home + new Vector3(1.4f, 0, -0.6f);
    public float Acceleration { get; set; } = 4;

    public ImmutableArray<TriggerConfig> Triggers { get; init; } =
    [
        new(Key.Q, KineticAnimationsStateEnum.HopLeft),
        new(Key.E, KineticAnimationsStateEnum.HopRight),
        new(Key.Space, KineticAnimationsStateEnum.ForehandTopspin1),
        new(Key.B, KineticAnimationsStateEnum.BackhandTopspin2),
    ];

    /// <summary>
    /// The animator's SpeedY is the way along Z on the floor.
    /// </summary>
    public Vector3 Speed => new(Plan.Animator.GetFloat(AnimatorNames.SpeedX), 0, Plan.Animator.GetFloat(AnimatorNames.SpeedY));

    private KineticPlan Plan => character.KineticPlan;

    public void DrawGizmos(Gizmos gizmos)
    {
        if (GoToPosition)
            gizmos.FloorMark(Position, Gizmos.Green);
        gizmos.Line(Plan.Transform.Position, Plan.Transform.Position + Speed / 2, Gizmos.Yellow);
    }

    protected override void Update()
    {
        var speed = GoToPosition ? Steer() : Game.Input.HeldDirection();
        Plan.Animator.SetFloat(AnimatorNames.SpeedX, speed.X);
        Plan.Animator.SetFloat(AnimatorNames.SpeedY, speed.Z);
        if (Plan.Count == 0)
            Plan.Transform.Position += speed * Game.Clock.Delta;
        // The body is told to walk to where this speed leads in half a second.
        character.Body.WalkTo(Plan.Transform.Position + speed / 2);

        spaceCooldown -= Game.Clock.Delta;
        foreach (var trigger in Triggers)
        {
            // Firing fills the cooldown at once, so of several held keys only the first in the
            // list plays.
            if (spaceCooldown <= 0 && Game.Input.IsHeld(trigger.Key))
                Fire(this.Record(trigger.Clip));
        }
    }

    private Vector3 Steer()
    {
        var way = (Position - Plan.Transform.Position).OnGround();
        var speed = Speed + way.Normalized() * Acceleration * Game.Clock.Delta;
        // Each axis is held to the distance left on it: 1.4 m aside allows at most 1.4 m/s there,
        // so the walk slows down as it nears the point. Within 0.1 m it stops.
        return way.Length() < MinDistance ? Vector3.Zero : Vector3.Clamp(speed, -Vector3.Abs(way), Vector3.Abs(way));
    }

    /// <summary>
    /// Drops whatever the plan holds, so the clip starts now. A move goes its own way times 1 +
    /// SpeedMult: 0 leaves it as it is, 1 doubles it.
    /// </summary>
    private void Fire(MoveAnimationInfo clip)
    {
        spaceCooldown = TriggerCooldown;
        Plan.CancelAll();
        if (clip is HitAnimationInfo stroke)
            Plan.AddAirSwing(stroke, 1, 0);
        else
            Plan.AddMove(clip, Plan.Transform.ToWorld(clip.PositionChange * (1 + SpeedMult)), 1, 0);
    }

    public readonly record struct TriggerConfig(Key Key, KineticAnimationsStateEnum Clip);
}

public sealed class NaturalMovementBench : ToolBench
{
    protected override void SetUp()
    {
        var test = Scene.Add(new NaturalMovementTest(AddCharacter()));
        var keys = string.Join("\n", test.Triggers.Select(trigger => $"{trigger.Key}: {trigger.Clip}"));
        Readout(() => $"Speed {Text(test.Speed)}\nWASD: walk\n{keys}");

        Switch("Go to the point", test.GoToPosition, isOn => test.GoToPosition = isOn);
        Slider("Point aside", -2, 2, test.Position.X, x => test.Position = test.Position with { X = x });
        Slider("Point along", -3.5f, -1.6f, test.Position.Z, z => test.Position = test.Position with { Z = z });
        Slider("Acceleration", 0.5f, 12, test.Acceleration, value => test.Acceleration = value);
        Slider("Longer clips", 0, 2, test.SpeedMult, value => test.SpeedMult = value);
        TimeScaleSlider(1);
    }
}
