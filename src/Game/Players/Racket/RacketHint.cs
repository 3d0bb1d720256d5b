/*
 * Fades a one-line hint in and out. Update decides in each frame whether it is due, and RacketHand
 * reports its hits through CountHit until a stored key marks the lesson as learned.
 */
namespace Vantaro;

/// <summary>Tells a newcomer how the bare racket is played, for the first few hits. A serve that nobody starts brings it back.</summary>
public sealed class RacketHint(IRacketHolder player) : UiComponent(UiDepth.World)
{
    private const string LearnedKey = "LearnedRacket";
    private const int HitsToLearn = 5;
    private const float IdleSeconds = 6;
    private const float FadeSeconds = 0.2f;

    private readonly Pill line = new("hand", "Click and hold, then push the racket through the ball", height: 46) { Alpha = 0 };
    private int hitsLeft;
    private float waited;

    public void CountHit()
    {
        // The first test stops the count at 0, so the key is written once, on the fifth hit.
        if (hitsLeft > 0 && --hitsLeft == 0)
            Game.Preferences.SetString(LearnedKey, "1");
    }

    protected override Widget Build() => new Row { line }.At(240, 652, 800, 46, Hang.Bottom);

    protected override void OnCreate() => hitsLeft = Game.Preferences.HasKey(LearnedKey) ? 0 : HitsToLearn;

    protected override void Update()
    {
        // Any frame outside a serve starts the wait again from 0.
        waited = player.IsInServe ? waited + Game.Clock.Delta : 0;
        var isShown = (hitsLeft > 0 || waited > IdleSeconds) && !player.Ui.TextMessagesDisplay.IsShowing;
        line.Alpha = MathEx.Clamp01(line.Alpha + (isShown ? 1 : -1) * Game.Clock.RealDelta / FadeSeconds);
    }
}
