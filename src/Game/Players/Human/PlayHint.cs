namespace Vantaro;

/// <summary>
/// Tells a newcomer how to serve and how to return, until each has gone well a few times: a few words beside the play field.
/// A serve that nobody starts brings its hint back.
/// </summary>
public sealed class PlayHint(TableTennisHumanPlayer player) : GameComponent
{
    public enum Lesson { Serve, Return }

    private const float IdleSeconds = 6;
    private const float FadeSeconds = 0.2f;

    private readonly Label text = new("", TextStyles.Display(26)) { Wraps = true };
    private readonly Label keysText = new("", TextStyles.Body(19));
    private readonly Box panel = new(Boxes.Pill.Rounded(22)) { Alpha = 0, TakesInput = false };
    private readonly int[] hitsLeft = new int[2];
    private Lesson? lesson;
    private float waited;

    public bool IsShown => IsLearning || (lesson == Lesson.Serve && waited > IdleSeconds);

    protected override int Order => FrameOrder.Overlays;

    private bool IsLearning => lesson is { } current && hitsLeft[(int)current] > 0;

    /// <summary>What the player has to do next; none between two points.</summary>
    public void Teach(Lesson? next) => (lesson, waited) = (next, 0);

    public void Count(in SwipeTiming timing)
    {
        if (lesson is { } current && IsLearning && timing.IsGood && --hitsLeft[(int)current] == 0)
            Game.Preferences.SetString(KeyOf(current), "1");
    }

    /// <summary>Shows no more hints in this match.</summary>
    public void Dismiss() => Array.Clear(hitsLeft);

    protected override void OnCreate()
    {
        foreach (var each in Enum.GetValues<Lesson>())
            hitsLeft[(int)each] = Game.Preferences.HasKey(KeyOf(each)) ? 0 : player.Tuning.HitsToLearn;

        // Clear of the player's feet on one side, and of a left-hander's timing meter on the other.
        panel.At(912, 592, 288, 104, Hang.BottomRight).With(text.At(12, 8, 264, 64), keysText.At(12, 74, 264, 22));
        Add(new WidgetView(panel, UiDepth.World));
    }

    protected override void LateUpdate()
    {
        waited += player.ServeHelper.HasStartedServeToss ? 0 : Game.Clock.Delta;
        panel.Alpha = MathEx.Clamp01(panel.Alpha + (IsShown ? 1 : -1) * Game.Clock.RealDelta / FadeSeconds);
        if (IsShown)
        {
            (text.Text, keysText.Text) = lesson == Lesson.Serve
                ? ("Tap to toss\nSwipe up at the [FFDD66]top[-] of the toss", "Keys: Space tosses, Space again hits")
                : ("Swipe up as the [FFDD66]ring closes[-]\nSlant the swipe to aim", "Keys: Space hits, the arrows aim");
        }
    }

    private static string KeyOf(Lesson lesson) => $"Learned{lesson}";
}
