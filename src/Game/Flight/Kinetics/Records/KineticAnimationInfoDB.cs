/*
 * Holds the clip records in four lists, one for each kind of state, and ties them to the
 * enumerations by comparing state names. The GetOrCreate methods search the list of their kind and
 * append a blank record when the name is missing, so a lookup can change the data. A copy made
 * with "with" shares the same lists and sees those additions.
 */
namespace Vantaro;

/// <summary>The records of all clips that the rules play, found by the names of their states.</summary>
public sealed record KineticAnimationInfoDB
{
    private const float IdleLength = 1;

    public required List<MoveAnimationInfo> MoveAnimations { get; init; }
    public required List<HitAnimationInfo> HitAnimations { get; init; }
    public required List<MoveAnimationInfo> ServeMoveAnimations { get; init; }
    public required List<HitAnimationInfo> ServeHitAnimations { get; init; }

    /// <summary>
    /// Joined anew at each use, so appended records are included. The order matters to
    /// GetAnimation: if two lists hold the same name, the earlier list wins.
    /// </summary>
    private IEnumerable<MoveAnimationInfo> All
        => MoveAnimations.Concat(HitAnimations).Concat(ServeMoveAnimations).Concat(ServeHitAnimations);

    /// <summary>The first state for a record with an unknown name.</summary>
    public static KineticAnimationsStateEnum GetEnumForAnimation(KineticAnimationInfo animation)
        => StateNamed<KineticAnimationsStateEnum>(animation.AnimatorStateName) ?? default;

    /// <summary>Takes exact names only; the enumeration's own parser would also take "7".</summary>
    public static T? StateNamed<T>(string? name) where T : struct, Enum => Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name!) : null;

    public Animator CreateAnimator() => new(new(AnimatorNames.Idle, IdleLength), All.Select(record => record.ToAnimatorState()));

    public KineticAnimationInfo? GetAnimation(string animationName)
        => All.FirstOrDefault(record => record.AnimatorStateName == animationName);

    /// <summary>
    /// Unlike its neighbours this adds nothing and gives null for a missing record, which the hop
    /// keys take as no hop.
    /// </summary>
    public MoveAnimationInfo? GetMoveAnimationByEnum(MoveAnimationsStateEnum state) => Find(MoveAnimations, state.ToString());

    public MoveAnimationInfo GetOrCreateMoveAnimationByEnum(MoveAnimationsStateEnum state) => MoveIn(MoveAnimations, state.ToString());

    public HitAnimationInfo GetOrCreateHitAnimationByEnum(HitAnimationsStateEnum state) => HitIn(HitAnimations, state.ToString());

    public MoveAnimationInfo GetOrCreateServeMoveAnimationByEnum(ServeMoveAnimationsStateEnum state)
        => MoveIn(ServeMoveAnimations, state.ToString());

    public HitAnimationInfo GetOrCreateServeHitAnimationByEnum(ServeHitAnimationsStateEnum state)
        => HitIn(ServeHitAnimations, state.ToString());

    /// <summary>
    /// Goes by name because the numbers differ between the enumerations: ServeToss is 30 here but 0
    /// among the serve hits. A value outside the enumeration turns into digits, matches no name and
    /// gives null. A new state must also stand in the enumeration of its kind to be found.
    /// </summary>
    public KineticAnimationInfo? GetOrCreateAnimationByEnum(KineticAnimationsStateEnum state) => state.ToString() switch
    {
        var name when StateNamed<MoveAnimationsStateEnum>(name) != null => MoveIn(MoveAnimations, name),
        var name when StateNamed<HitAnimationsStateEnum>(name) != null => HitIn(HitAnimations, name),
        var name when StateNamed<ServeMoveAnimationsStateEnum>(name) != null => MoveIn(ServeMoveAnimations, name),
        var name when StateNamed<ServeHitAnimationsStateEnum>(name) != null => HitIn(ServeHitAnimations, name),
        _ => null,
    };

    /// <summary>
    /// The blank record has length 0, no checkpoints and no shift. It stays in the list, so the
    /// next call for that name returns the same object.
    /// </summary>
    private static MoveAnimationInfo MoveIn(List<MoveAnimationInfo> records, string name)
        => Find(records, name) ?? Append(records, new() { AnimatorStateName = name, ClipLength = 0 });

    private static HitAnimationInfo HitIn(List<HitAnimationInfo> records, string name)
        => Find(records, name) ?? Append(records, new() { AnimatorStateName = name, ClipLength = 0 });

    private static T? Find<T>(List<T> records, string name) where T : KineticAnimationInfo
        => records.Find(record => record.AnimatorStateName == name);

    private static T Append<T>(List<T> records, T record)
    {
        records.Add(record);
        return record;
    }
}
