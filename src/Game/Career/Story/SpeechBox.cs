namespace Vantaro;

/// <summary>The white box of a conversation: the speaker's name on a plate, the line, and the sign to go on.</summary>
public sealed class SpeechBox : Card
{
    private const float SignSeconds = 0.1f;

    private readonly Pill name = new("", "", 56) { Padding = new Edges(44, 0) };
    private readonly Label text = new("", TextStyles.Body(37).Colored(Palette.Night) with { LineSpacing = 1.05f }, Align.Start)
    {
        Wraps = true,
        ObeysMarks = false,
    };

    private readonly Sprite continueSign = new Sprite("next") { Color = Palette.Orange }.Named("go on").Hidden();

    public SpeechBox(Action onPress) : base(onPress, Boxes.White.Rounded(32))
    {
        IsDefault = true;
        Sound = null;
        Travel = 0;
        continueSign.MoveTo(new Vector2(8, 0), 0.45f, Ease.InOut).PingPong();
        this.With(new Row(0, Align.Start) { name }.At(36, -32, 400, 56), text.At(44, 28, 1020, 104), continueSign.At(1076, 80, 44, 44));
    }

    public int ShownLetters
    {
        get => text.ShownLetters;
        set => text.ShownLetters = value;
    }

    /// <summary>The line is complete, and a tap goes on.</summary>
    public bool IsWaiting
    {
        get => continueSign.IsVisible;
        set
        {
            if (value && !IsWaiting)
                continueSign.SlideIn(Vector2.Zero, SignSeconds);
            continueSign.IsVisible = value;
        }
    }

    public void Begin(string speaker, Color color, string line)
    {
        name.Label.Text = speaker;
        name.IsVisible = speaker.Length > 0;
        name.Style = Boxes.Blue.Rounded(20).Lined(Color.White, 3) with { Top = color, Bottom = color.WithBrightness(0.78f) };
        text.Text = line;
        ShownLetters = 0;
        IsWaiting = false;
        Focus();
    }

    public void Unfold(float seconds)
    {
        Stretch = Vector2.UnitX;
        Animate(nameof(Unfold), seconds, share => Stretch = new Vector2(1, share), Ease.Out);
    }

    /// <summary>The ring of the keys would strike the speaker's name through, so it is drawn first.</summary>
    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        base.DrawOverChildren(canvas);
    }

    protected override void DrawOverChildren(Canvas canvas)
    {
    }
}
