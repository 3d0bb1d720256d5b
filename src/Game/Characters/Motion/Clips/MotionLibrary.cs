/*
 * Turns the JSON files of content/motion into poses, clips and face expressions that are looked up
 * by name or mood. Stances and moods are read in the constructor, the two clip tables only when
 * first asked for, so a broken clip file throws at that first use. Clips are built on the stances
 * held by the shared PoseReader, which is why those must be loaded first.
 */
using System.Text.Json;

namespace Vantaro;

/// <summary>All stances, clips and moods of content/motion.</summary>
public sealed class MotionLibrary
{
    private readonly ContentFiles content;
    private readonly PoseReader poses = new();
    private readonly Dictionary<FaceMood, FaceExpression> moods;

    public MotionLibrary(ContentFiles content)
    {
        this.content = content;
        moods = content.ReadJson<Dictionary<FaceMood, FaceExpression>>("motion/moods.json");
        // Order matters: a stance may start "from" another only if that one stands earlier in the
        // file, as PoseReader throws for a name it hasn't stored yet.
        foreach (var stance in content.ReadJson<JsonElement[]>("motion/stances.json"))
            poses.AddStance(stance);
    }

    /// <summary>The clips of play. Those that the rules play are named like their animator states.</summary>
    public IReadOnlyDictionary<string, MotionClip> Clips => field ??= ReadClips("strokes", "serves", "hops", "reactions");

    private Dictionary<string, MotionClip> Gestures => field ??= ReadClips("gestures");

    public Pose Stance(string name) => poses.Stance(name);

    /// <summary>
    /// Throws for an unknown name, and also for a clip whose entry has no stroke marks, since that
    /// is a plain MotionClip.
    /// </summary>
    public Stroke Stroke(string name) => (Stroke)Clips[name];

    /// <summary>
    /// The enum member's name is the key, so renaming a member means renaming its entry in
    /// gestures.json.
    /// </summary>
    public MotionClip Gesture(Gesture gesture) => Gestures[gesture.ToString()];

    public FaceExpression Expression(FaceMood mood) => moods[mood];

    /// <summary>
    /// The files share one table, so a name that occurs twice, even in different files, makes
    /// ToDictionary throw.
    /// </summary>
    private Dictionary<string, MotionClip> ReadClips(params string[] files) => files
        .SelectMany(file => content.ReadJson<ClipEntry[]>($"motion/{file}.json"))
        .ToDictionary(entry => entry.Name, ToClip);

    /// <summary>
    /// Marks decide the type. A stroke takes only Swish from the optional fields; the other clips
    /// take the rest and leave Swish out.
    /// </summary>
    private MotionClip ToClip(ClipEntry entry) => entry.Stroke is { } marks
        ? new Stroke(entry.Name, poses.ReadTrack(entry.Keys), marks) { Swish = entry.Swish }
        : new MotionClip(entry.Name, poses.ReadTrack(entry.Keys))
        {
            IsLoop = entry.IsLoop,
            Mood = entry.Mood,
            JumpAt = entry.JumpAt,
            Peak = entry.Peak,
        };

    private sealed record ClipEntry
    {
        public required string Name { get; init; }
        public required JsonElement[] Keys { get; init; }
        public StrokeMarks? Stroke { get; init; }
        public string? Swish { get; init; }
        public bool IsLoop { get; init; }
        public FaceMood? Mood { get; init; }
        public float? JumpAt { get; init; }
        public FloatRange? Peak { get; init; }
    }
}
