/*
 * Draws the bubble and lays out its title, text and small line, while MessageBubble places it. The
 * kind fixes background and ink in the constructor, and only a speech bubble changes its width
 * later. After FitToText the tail must be set again through PointsRight, since its tip is reckoned
 * from the width.
 */
namespace Vantaro;

/// <summary>What is seen of a <see cref="MessageBubble"/>.</summary>
public sealed class BubbleFrame : Widget
{
    private const float BandHeight = 46;
    private const float TailLength = 34;
    private const float TextMargin = 18;

    private static readonly FloatRange SpeechWidth = new(180, 480);

    private readonly SpeechBubble? speech;

    public BubbleFrame(BubbleKind kind)
    {
        Extent = kind switch
        {
            BubbleKind.Speech => new Vector2(SpeechWidth.Max, 84),
            BubbleKind.Instruction => new Vector2(480, 132),
            _ => new Vector2(360, 60),
        };
        speech = kind == BubbleKind.Speech ? new SpeechBubble(Vector2.Zero) : null;
        Ink = speech is null ? Color.White : Palette.Navy;
        Title.IsVisible = kind == BubbleKind.Instruction;

        // Under a title the text starts below the band and its white line, 4 high: top is 50,
        // which leaves 132 - 50 - 8 = 74 for the text's height.
        var top = Title.IsVisible ? BandHeight + 4 : 0;
        Add(speech ?? (Title.IsVisible ? new Drawing(DrawPanel) : (Widget)new Box(Boxes.Glass)));
        this.With(
            Title.At(16, 2, Extent.X - 32, BandHeight - 2),
            Text.At(TextMargin, top + 4, Extent.X - 2 * TextMargin, Extent.Y - top - 8),
            Small.At(0, Extent.Y + 4, Extent.X, 30));
    }

    public Vector2 Extent { get; private set; }

    /// <summary>The colour in which a text can be read on it.</summary>
    public Color Ink { get; }

    public Label Title { get; } = new("", TextStyles.Outlined(28));
    public Label Text { get; } = new("", TextStyles.Display(34) with { LineSpacing = 1.1f }) { Wraps = true };
    public Label Small { get; } = new Label("", TextStyles.Outlined(24)).Hidden();

    /// <summary>What it speaks of lies to its right.</summary>
    public bool PointsRight
    {
        get;
        set
        {
            field = value;
            speech?.Tip = new Vector2(value ? Extent.X + TailLength : -TailLength, 0.85f * Extent.Y);
        }
    }

    /// <summary>A speech bubble is no wider than its words, so that it covers no face. It must be on the screen for that.</summary>
    public void FitToText()
    {
        if (speech is null)
            return;
        // Two margins frame the text and the third is slack against wrapping: 200 measured gives
        // 254, of which the text gets 218. At 500 the clamp holds the width to 480, and the text
        // wraps within 444.
        var width = SpeechWidth.Clamp(Text.Measure(float.PositiveInfinity).X + 3 * TextMargin);
        Extent = Extent with { X = width };
        Text.At(TextMargin, 4, width - 2 * TextMargin, Extent.Y - 8);
        Small.At(0, Extent.Y + 4, width, 30);
        this.Around(0, 0, width, Extent.Y, Hang.TopLeft);
    }

    private static void DrawPanel(Canvas canvas, Rect area)
    {
        canvas.Box(area, Boxes.Dialog);
        canvas.Box(area with { Height = BandHeight + 1 }, Boxes.Band with { Radius = 23 });
        // Covers the band's lower edge, so it is drawn after the band; the ring comes last to lie
        // over both.
        canvas.Fill(new Rect(1, BandHeight, area.Width - 2, 4), Color.White);
        canvas.Box(area, BoxStyle.Ring(Color.Hex(0xE4EAFF), 3, 23));
    }
}
