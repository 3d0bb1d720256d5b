/*
 * Plays the sounds that a body's own motion causes. Steps come through the OnStep event of its
 * feet, while the racket's swish is found by polling in Update, which also runs down the pause
 * between squeaks.
 */
namespace Vantaro;

/// <summary>Steps, squeaks and the racket's rush through the air.</summary>
public sealed class BodySounds
{
    private const float SqueakingSpeed = 1.2f;
    private const float SecondsBetweenSqueaks = 0.9f;
    private const float SwishBeforeContact = 0.11f;

    private readonly BodyMotion motion;
    private readonly AudioPlayer audio;
    private float untilSqueak;
    private bool wasSwishing;

    public BodySounds(BodyMotion motion, AudioPlayer audio)
    {
        (this.motion, this.audio) = (motion, audio);
        motion.Feet.OnStep += PlayStep;
    }

    public void Update(float seconds)
    {
        untilSqueak -= seconds;
        var isSwishing = motion is { IsSwinging: true, SecondsToContact: <= SwishBeforeContact };
        // Only the change into the last 0.11 seconds before the contact counts, so a swing sounds
        // once and not in each frame.
        if (isSwishing && !wasSwishing && motion.Clip is Stroke { Swish: { } swish })
            audio.PlayAt(swish, motion.Blade);
        wasSwishing = isSwishing;
    }

    private void PlayStep(float speed)
    {
        var squeaks = speed > SqueakingSpeed && untilSqueak <= 0;
        if (squeaks)
            untilSqueak = SecondsBetweenSqueaks;
        // The last argument grows with speed: 0.6 at standstill, 0.8 at 0.6, and 1 at the
        // squeaking speed of 1.2.
        audio.PlayAt(squeaks ? "squeak" : "step", motion.Travel.Place, MathEx.Lerp(0.6f, 1, speed / SqueakingSpeed));
    }
}
