namespace Vantaro;

/// <summary>A movement of the body that is seen.</summary>
public class MotionClip(string name, PoseTrack track)
{
    public string Name => name;
    public float Length => track.Length;
    public bool IsLoop { get; init; }

    /// <summary>The face that goes with it. A clip with a mood also looks where it likes; all others watch the ball.</summary>
    public FaceMood? Mood { get; init; }

    /// <summary>When the body starts to jump for joy.</summary>
    public float? JumpAt { get; init; }

    /// <summary>The times of a reaction between which its feeling shows best. They are drawn out to hold it.</summary>
    public FloatRange? Peak { get; init; }

    public Pose At(float time) => track.At(IsLoop ? time % Length : time);
}

/// <summary>The side of the racket that hits; the number turns the forehand's normal into its own.</summary>
public enum Rubber
{
    Backhand = -1,
    Forehand = 1,
}

/// <summary>A clip in which the racket meets a ball.</summary>
public sealed class Stroke : MotionClip
{
    public Stroke(string name, PoseTrack track, StrokeMarks marks) : base(name, track)
    {
        Contact = marks.Contact;
        Loaded = marks.Loaded;
        Ball = marks.Ball;
        RubberSign = (int)marks.Rubber;
        ContactPose = track.At(Contact);
        var racket = RacketGrip.Of(ContactPose);
        (Blade, Facing) = (racket.Blade, racket.Face * RubberSign);
    }

    public float Contact { get; }
    public float Loaded { get; }
    public Vector3 Ball { get; }
    public int RubberSign { get; }
    public Pose ContactPose { get; }

    /// <summary>The middle of the blade at the contact.</summary>
    public Vector3 Blade { get; }

    /// <summary>The way the hitting rubber faces at the contact.</summary>
    public Vector3 Facing { get; }

    /// <summary>The sound of the racket through the air; soft strokes have none.</summary>
    public string? Swish { get; init; }
}

public sealed record StrokeMarks
{
    /// <summary>When the ball is met.</summary>
    public required float Contact { get; init; }

    /// <summary>When the racket is back and waits for the swing.</summary>
    public required float Loaded { get; init; }

    public required Rubber Rubber { get; init; }

    /// <summary>The middle of the ball at the contact.</summary>
    public required Vector3 Ball { get; init; }
}
