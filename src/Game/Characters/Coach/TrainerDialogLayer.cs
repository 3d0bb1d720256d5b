/*
 * Shows a spoken line beside a live half-length portrait, over a veil, with a single button that
 * is also the way out. Both ShowOk overloads end in Say, handed to Open as a callback; Say fills
 * in the words first and then has FitBubble size the bubble from them. Build creates the portrait,
 * on which LateUpdate and PlayEntrance rely.
 */
namespace Vantaro;

/// <summary>The coach says something, in a white bubble with one button.</summary>
public sealed class TrainerDialogLayer : DialogLayer
{
    public const float BackgroundAlpha = 0.7f;

    private const float TextWidth = 628;
    private const float LargestTextHeight = 208;
    private const float TitleHeight = 56;
    private const float BubbleMiddle = 356;

    private static readonly Vector2 FigureSize = new(720, 610);

    private readonly Picture figure = new();
    private readonly Veil background = new(BackgroundAlpha);
    private readonly Label title = new("", TextStyles.Display(44).Colored(Color.Hex(0x2B3BA8)), Align.Start);
    private readonly Label text = new("", TextStyles.Body(32).Colored(Color.Hex(0x36407C)), Align.Start) { Wraps = true };
    private readonly Button ok;
    private readonly Column words;
    private readonly SpeechBubble speech;
    /// <summary>
    /// Null until Build has run, so nothing may touch it earlier.
    /// </summary>
    private CharacterPortrait coach = null!;

    public TrainerDialogLayer()
    {
        ok = new Button("", OnOk, ButtonKind.Orange);
        words = new Column(12, Align.Start) { title, text.Growing() };
        speech = new SpeechBubble(Vector2.Zero, 34) { words, ok };
        speech.Pivot = new Vector2(0, 0.45f);
    }

    protected override Button WayOut => ok;

    public void ShowOk(string text, string ok, Action<bool>? onComplete = null) => ShowOk("", text, ok, onComplete);

    public void ShowOk(string? title, string text, string ok, Action<bool>? onComplete = null, float bgAlpha = BackgroundAlpha)
        => Open(() => Say(title, text, ok, bgAlpha), onComplete);

    protected override Widget Build()
    {
        coach = Add(new CharacterPortrait(Game, Game.Outfits.Coach, PortraitFraming.HalfLength, (int)FigureSize.X, (int)FigureSize.Y,
            Gesture.Explain));
        coach.IsLive = true;
        coach.Character.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.3f);
        figure.Texture = coach.Texture;
        figure.Pivot = new Vector2(0.5f, 1);
        return new Widget { background, figure.At(-170, 720 - FigureSize.Y, FigureSize.X, FigureSize.Y, Hang.Bottom), speech };
    }

    protected override void LateUpdate() => coach.FitTo(FigureSize);

    /// <summary>The coach comes once; his bubble pops anew with each text.</summary>
    protected internal override void PlayEntrance(Arrival arrival)
    {
        speech.SlideIn(Vector2.Zero, 0.12f);
        figure.SlideIn(Vector2.Zero, 0.12f);
        figure.Pop(0.85f, 0.25f);
        coach.Character.Motion.ActOnce(Gesture.Wave);
    }

    private void Say(string? heading, string saying, string okText, float backgroundAlpha)
    {
        UITools.ChangeText(title, heading);
        // An empty title is hidden, and FitBubble then leaves out its height, so this must be
        // settled before that call.
        title.IsVisible = title.Text.Length > 0;
        text.Text = saying;
        text.VerticalAlign = title.IsVisible ? Align.Start : Align.Center;
        ok.ShowAnswer(okText);
        FitBubble();
        background.Alpha = 0.01f;
        background.FadeTo(backgroundAlpha, 0.5f);
        speech.Pop(0.75f, 0.25f);
    }

    /// <summary>As high as its words need, with its tail at the coach's mouth.</summary>
    private void FitBubble()
    {
        // Rounding up to an even number keeps the halves taken below whole. A text measured at 75
        // gives 76 + 16 = 92, or 148 with a title.
        var needed = MathF.Ceiling(text.Measure(TextWidth).Y / 2) * 2 + 16 + (title.IsVisible ? TitleHeight : 0);
        var height = Math.Clamp(needed, 88, LargestTextHeight);
        words.At(40, 30, TextWidth, height);
        // Starts 10 below the words and reaches 44 past the bubble's lower edge.
        ok.At(400, height + 40, 260, 88);
        // The top rises by half the bubble's height, so the middle stays put: for a height of 92
        // the bubble is 176 high and starts at 268, and the tip, 88 further down, is at 356.
        speech.At(500, BubbleMiddle - height / 2 - 42, 700, height + 84);
        speech.Tip = new Vector2(-50, height / 2 + 42);
    }
}
