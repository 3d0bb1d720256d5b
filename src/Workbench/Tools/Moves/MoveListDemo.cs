/*
 * Holds a list of hops between two markers and turns it into elements of the character's plan.
 * Legs lays the hops end to end by the records alone, and both Play and the gizmos go through it,
 * so the yellow lines show the way that Play orders. EndPosition keeps where the latest order
 * should end, and PositionError sets it against where the plan's transform is. Apart from the
 * list, Update turns clicks into swings and held keys into single hops, which move EndPosition
 * too.
 */
using static Vantaro.KineticAnimationsStateEnum;

namespace Vantaro.Workbench;

/// <summary>Chains hops, by the path search or by the keys, and shows how far the character ends from where the records say.</summary>
public sealed class MoveListDemo(PlayerCharacter character) : GameComponent, IDrawsGizmos
{
    /// <summary>
    /// Hops in a row to one side, with the side as its sign: -2 is the second hop to the left, 0
    /// means that no run is going on.
    /// </summary>
    private int hOffsetIndex;

    public List<MoveSegment> MoveList { get; } = [];
    public Vector3 StartMarker { get; set; } = ToolBench.Home;
    public Vector3 EndMarker { get; set; } = ToolBench.Home + new Vector3(1.6f, 0, -0.5f);
    public int NumStepsToFind { get; private set; }

    public float CrossFadeDuration { get; set; }
    public bool UseDesiredEnd { get; set; } = true;

    /// <summary>Only the first hop is put at its planned start, so that the errors add up.</summary>
    public bool RelativeCoordinates { get; set; }

    /// <summary>Hops give up their way forward, in place of their stretch.</summary>
    public bool GoLeftRight { get; set; }

    /// <summary>What a held key plays, one after another.</summary>
    public ImmutableArray<KineticAnimationsStateEnum> LeftKeyAnims { get; init; } = [HopLeftShort, HopLeft, HopLeftFar];

    public ImmutableArray<KineticAnimationsStateEnum> RightKeyAnims { get; init; } = [HopRightShort, HopRight, HopRightFar];
    public HitAnimationsStateEnum HitEnum { get; set; } = HitAnimationsStateEnum.ForehandTopspin1;
    public float AnimatorSpeed { get; set; } = 1;

    public Vector3 EndPosition { get; private set; } = ToolBench.Home;
    /// <summary>
    /// While a hop is under way this also holds the distance still to go, so it tells the true
    /// error only when the plan has come to rest.
    /// </summary>
    public Vector3 PositionError => EndPosition - Plan.Transform.Position;

    private KineticPlan Plan => character.KineticPlan;

    /// <summary>
    /// Fills the list and moves nobody; Play has to follow. The search gives one stretch for the
    /// whole path, so each segment gets the same factors. GoLeftRight is cleared because it would
    /// put aside the stretch just found.
    /// </summary>
    public void GoToPosition()
    {
        var path = Plan.FindPathToGetToPosition(new(StartMarker, EndMarker, Quaternion.Identity));
        (NumStepsToFind, GoLeftRight) = (path.Steps, false);
        MoveList.Clear();
        foreach (var hop in path.AnimList)
            MoveList.Add(new(KineticAnimationInfoDB.GetEnumForAnimation(hop), path.XAdjust, path.ZAdjust));
    }

    public void Play()
    {
        character.PutAt(StartMarker, Quaternion.Identity);
        // With an empty list the end is the start, and the error is none.
        EndPosition = StartMarker;
        foreach (var (hop, from, rotation, to) in Legs())
        {
            // An element starts from its planned place unless relative starts are on and the plan
            // already holds another. Its desired end is the planned one in either case.
            Plan.AddElement(new KineticElementMove(hop)
            {
                StartFromCurrentPosition = RelativeCoordinates && Plan.Count > 0,
                StartPosition = from,
                StartRotation = rotation,
                CrossFadeDuration = CrossFadeDuration,
                UseDesiredEnd = UseDesiredEnd,
                DesiredEndPosition = to,
            });
            EndPosition = to;
        }
    }

    public void DrawGizmos(Gizmos gizmos)
    {
        gizmos.FloorMark(StartMarker, Color.White);
        gizmos.FloorMark(EndMarker, Gizmos.Green);
        foreach (var (_, from, _, to) in Legs())
        {
            gizmos.Line(from, to, Gizmos.Yellow);
            gizmos.Sphere(to, 0.025f, Gizmos.Yellow);
        }
    }

    protected override void Update()
    {
        foreach (var input in Game.Input.Events)
        {
            // A click during a stroke is passed over, so a swing is not cut off by the next one.
            if (input is { Kind: InputKind.PointerDown, IsClaimed: false } && Plan.ActiveElement is not KineticElementHit)
                Swing();
        }

        var offset = Game.Input.HeldDirection();
        // Forward or back alone starts no hop, and letting go of the sides ends the run. While a
        // side is held, the next hop is added only as the plan runs out, so hops follow each other
        // without piling up.
        if (offset.X == 0)
            hOffsetIndex = 0;
        else if (Plan.EndsWithThisFrame())
            Hop(offset);
    }

    /// <summary>
    /// Each leg begins where the one before should end, turned by all the rotation changes up to
    /// there. Nothing is read from the character, which is why its drift can be measured against
    /// this.
    /// </summary>
    private IEnumerable<(MoveAnimationInfo Hop, Vector3 From, Quaternion Rotation, Vector3 To)> Legs()
    {
        var (from, rotation) = (StartMarker, Quaternion.Identity);
        foreach (var segment in MoveList)
        {
            var hop = this.Record(segment.Animation);
            // Sideways only, the adjustment cancels the hop's own Z: a change of (0.8, 0, -0.1)
            // gets +0.1 and becomes (0.8, 0, 0).
            var adjust = GoLeftRight ? -Vector3.UnitZ * hop.PositionChange.Z : hop.GetAdjustVector(segment.XAdjust, segment.ZAdjust);
            var to = from + rotation.Rotate(hop.PositionChange + adjust);
            yield return (hop, from, rotation, to);
            (from, rotation) = (to, rotation * hop.RotationChange);
        }
    }

    private void Swing()
    {
        Plan.CancelAllPendingElements();
        // The next held key begins again with the first hop of its side.
        hOffsetIndex = 0;
        Plan.AddAirSwing(this.Records().GetOrCreateHitAnimationByEnum(HitEnum), 1, CrossFadeDuration);
    }

    /// <summary>The hop keeps its way aside, and takes its way forward from the keys.</summary>
    private void Hop(Vector3 offset)
    {
        var side = (int)offset.X;
        // Holding left counts -1, -2, -3, -4, which picks HopLeftShort, HopLeft, HopLeftFar and
        // HopLeftFar again, as the index stops at the last. A change to the right goes straight to
        // 1.
        hOffsetIndex = side == Math.Sign(hOffsetIndex) ? hOffsetIndex + side : side;
        var hop = this.Record((side < 0 ? LeftKeyAnims : RightKeyAnims).AtClamped(Math.Abs(hOffsetIndex) - 1));
        EndPosition = Plan.Transform.ToWorld(hop.PositionChange with { Z = hop.ZAdjustRange.LerpMinMax(offset.Z) });
        Plan.AddMove(hop, EndPosition, AnimatorSpeed, CrossFadeDuration);
    }

    /// <param name="XAdjust">How far the hop is stretched, from -1 to 1.</param>
    public readonly record struct MoveSegment(KineticAnimationsStateEnum Animation, float XAdjust, float ZAdjust);
}

public sealed class MoveListBench : ToolBench
{
    protected override void SetUp()
    {
        var demo = Scene.Add(new MoveListDemo(AddCharacter()));
        Readout(() => $"{string.Join(", ", demo.MoveList.Select(segment => segment.Animation))}\nFound in {demo.NumStepsToFind} steps"
            + $"\nPosition error {Text(demo.PositionError)}\nA and D hop, W and S stretch the hop, a click swings.");
        demo.GoToPosition();
        demo.Play();

        Button("Play", demo.Play);
        Slider("Goal aside", -2, 2, demo.EndMarker.X, x => MoveGoal(demo.EndMarker with { X = x }));
        Slider("Goal along", -3.1f, -1.6f, demo.EndMarker.Z, z => MoveGoal(demo.EndMarker with { Z = z }));
        Switch("Desired ends", demo.UseDesiredEnd, isOn => demo.UseDesiredEnd = isOn);
        Switch("Relative starts", demo.RelativeCoordinates, isOn => demo.RelativeCoordinates = isOn);
        Switch("Only sideways", demo.GoLeftRight, isOn => demo.GoLeftRight = isOn);
        Slider("Cross-fade", 0, 0.2f, demo.CrossFadeDuration, share => demo.CrossFadeDuration = share);
        Slider("Speed of key hops", 0.5f, 2, demo.AnimatorSpeed, speed => demo.AnimatorSpeed = speed);
        Choice("Swing", demo.HitEnum, stroke => demo.HitEnum = stroke);
        TimeScaleSlider(1);

        // Searches anew, so that the lines and the number of steps follow the slider, but the
        // character stays until Play is pressed.
        void MoveGoal(Vector3 goal)
        {
            demo.EndMarker = goal;
            demo.GoToPosition();
        }
    }
}
