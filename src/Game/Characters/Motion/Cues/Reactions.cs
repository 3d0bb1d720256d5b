/*
 * Queues the clips of a reaction and plays them one after another on the body, then loops the wait
 * clip until waiting is stopped, and at last lets the body rest. Start, Wait, StopWaiting and
 * Cancel only change state; Update acts on it and must run each frame. If something else has
 * changed the body's clip, Update gives up the reaction.
 */
namespace Vantaro;

public enum Reaction
{
    PointWon,

    /// <summary>After a long rally, or with a smash.</summary>
    GreatPointWon,

    PointLost,

    /// <summary>The point was lost by a ball into the net or out.</summary>
    OwnMistake,

    MatchWon,
    MatchLost,
}

/// <summary>A body's life between the balls: a reaction, never the same twice in a row, and then waiting.</summary>
public sealed class Reactions(BodyMotion motion, MotionLibrary library, Random random)
{
    public const float StrollSpeed = 0.7f;
    public const float SecondsBeforeStroll = 0.8f;

    private const string WaitClip = "Wait";

    private readonly Queue<MotionClip> coming = new();
    private MotionClip? playing;
    private string? lastName;
    private bool isWaiting;
    private float secondsToHold;

    public void Start(Reaction reaction, float holdSeconds)
    {
        secondsToHold = holdSeconds;
        string[] names = reaction switch
        {
            Reaction.PointWon => [OneOf("WinFist", "WinRacket")],
            Reaction.GreatPointWon => [lastName == "WinJump" ? "WinRacket" : "WinJump"],
            Reaction.PointLost => [OneOf("LoseHead", "LoseShrug")],
            Reaction.OwnMistake => [lastName == "LoseRacket" ? "LoseHead" : "LoseRacket"],
            Reaction.MatchWon => ["WinJump", "WinJump"],
            _ => ["MatchLost"],
        };
        lastName = names[^1];
        // With nothing marked as playing, Update doesn't take the clip still shown for an
        // interruption, and begins the queue once the follow-through is over.
        playing = null;
        isWaiting = true;
        coming.Clear();
        foreach (var name in names)
            coming.Enqueue(library.Clips[name]);
    }

    public void Wait()
    {
        isWaiting = true;
        // A reaction under way isn't cut short: isWaiting alone makes PlayNext go on to the wait
        // clip when the queue is empty.
        if (playing == null && coming.Count == 0)
            coming.Enqueue(library.Clips[WaitClip]);
    }

    /// <summary>
    /// A looping clip ends at the next Update; a reaction runs to its end, no longer slowed down.
    /// </summary>
    public void StopWaiting() => (isWaiting, secondsToHold) = (false, 0);

    /// <summary>Play has gone on without waiting for the reaction's end.</summary>
    public void Cancel()
    {
        (playing, isWaiting) = (null, false);
        coming.Clear();
    }

    public void Update(float seconds)
    {
        if (playing != null && motion.Clip != playing)
            Cancel();
        secondsToHold -= seconds;
        if (playing?.Peak is { } peak)
            motion.ClipSpeed = SpeedFor(peak);

        // Idle with an empty queue counts as busy, so that Rest isn't called again in each frame.
        var isBusy = playing switch
        {
            null => coming.Count == 0 || motion.IsFollowingThrough,
            { IsLoop: true } => isWaiting,
            _ => motion.Phase < playing.Length,
        };
        if (!isBusy)
            PlayNext();
    }

    /// <summary>
    /// Stretches what is left of the peak over what is left of the hold: with 0.5 of the clip and 1
    /// second to go, the speed is 0.5. It never exceeds 1, so a short hold doesn't hurry the clip.
    /// </summary>
    private float SpeedFor(FloatRange peak)
        => secondsToHold > 0 && peak.IsIncluding(motion.Phase) ? MathF.Min(1, (peak.Max - motion.Phase) / secondsToHold) : 1;

    private void PlayNext()
    {
        playing = coming.TryDequeue(out var next) ? next : isWaiting ? library.Clips[WaitClip] : null;
        if (playing != null)
            motion.Play(playing);
        else
            motion.Rest();
    }

    /// <summary>
    /// If either name was the last one, the other is taken; only when neither was does chance
    /// decide.
    /// </summary>
    private string OneOf(string first, string second) => lastName == first || (lastName != second && random.Next(2) == 0) ? second : first;
}
