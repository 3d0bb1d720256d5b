namespace Vantaro;

/// <summary>A stroke's phase follows from the seconds left until its contact, so racket and ball can't miss each other in time.</summary>
public sealed class StrokeClock
{
    private const float LongestSwing = 0.30f;
    private const float FastestSwingSpeed = 1.1f;
    private const float SpeedAtContact = 1.1f;
    private const float BendSeconds = 0.22f;
    private const float HeldAfterBallHasPassed = 0.25f;

    private float swingStartPhase, swingSeconds, trueSecondsLeft;
    private bool wasTold, holdsContact;

    public float Phase { get; private set; }
    public float SecondsLeft => holdsContact && trueSecondsLeft < 0 ? -ContactHold.Shown(-trueSecondsLeft) : trueSecondsLeft;
    public bool IsSwinging { get; private set; }

    /// <summary>The moments around the contact, in which both feet stand.</summary>
    public bool IsStriking => IsSwinging && SecondsLeft is < 0.07f and > -0.06f;

    /// <summary>1 at the contact, 0 a tenth of a second from it.</summary>
    public float Nearness => IsSwinging ? MathEx.Hermite(1 - (SecondsLeft > 0 ? SecondsLeft / 0.10f : -SecondsLeft / 0.08f)) : 0;

    public void Start()
    {
        Phase = 0;
        IsSwinging = false;
        holdsContact = false;
    }

    public void HoldContact() => holdsContact = true;

    public void Tell(float secondsLeft) => (trueSecondsLeft, wasTold) = (secondsLeft, true);

    /// <summary>A late swing leaves out the first part of the backswing.</summary>
    public void Swing(Stroke stroke)
    {
        Phase = MathF.Max(Phase, stroke.Contact - SecondsLeft * FastestSwingSpeed);
        IsSwinging = true;
        swingStartPhase = Phase;
        swingSeconds = MathF.Min(SecondsLeft, LongestSwing);
    }

    /// <summary>Without news of the ball the clock runs on by itself.</summary>
    public void Advance(Stroke stroke, float seconds)
    {
        if (!wasTold)
            trueSecondsLeft -= seconds;
        wasTold = false;

        if (!IsSwinging)
            Phase = MathF.Max(Phase, Backswing(stroke));
        else if (SecondsLeft <= 0)
            Phase = stroke.Contact - SecondsLeft;
        else if (SecondsLeft < swingSeconds)
            Phase = ForwardSwing(stroke);
    }

    public bool IsOver(Stroke stroke) => IsSwinging ? Phase >= stroke.Length : SecondsLeft < -HeldAfterBallHasPassed;

    /// <summary>How far the body is bent from the clip's own ball to the real one.</summary>
    public float BendWeight(Stroke stroke)
        => MathEx.Hermite((Phase <= stroke.Contact ? Phase - 0.10f : stroke.Contact + BendSeconds - Phase) / BendSeconds);

    public bool IsFollowedThrough(Stroke stroke) => Phase >= stroke.Contact + BendSeconds;

    /// <summary>Back, then slowly on, so that waiting never looks frozen.</summary>
    private float Backswing(Stroke stroke)
        => stroke.Loaded * MathEx.Hermite((0.56f - SecondsLeft) / 0.34f) + 0.06f * MathEx.Hermite((0.26f - SecondsLeft) / 0.20f);

    /// <summary>A cubic from where the racket was to the contact.</summary>
    private float ForwardSwing(Stroke stroke)
    {
        var way = stroke.Contact - swingStartPhase;
        var weights = new CubicWeights(1 - SecondsLeft / swingSeconds);
        var endSlope = MathF.Min(SpeedAtContact * swingSeconds, 2.6f * way);
        return swingStartPhase + way * weights.End + endSlope * weights.EndSlope;
    }
}
