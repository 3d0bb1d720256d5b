/*
 * Lays out and updates one half of a mirrored pair of boards. The setters change texts, visibility
 * and colours; those that change which parts need room then call PlaceParts, which reads the
 * visibility of the star and the sets box and places the parts anew. Positions are measured from
 * the outer edge, so one set of numbers serves both sides. The visibility flags are the state
 * itself, so they must be set before the layout runs.
 */
namespace Vantaro;

/// <summary>One player's board. From the outside in: level star, flag, name, sets and points. A tag hangs on the server's.</summary>
public sealed class UIPlayerScoreBoard : Box
{
    /// <summary>
    /// The score box begins at 288 and is 86 wide, so it ends flush with the inner edge at 374.
    /// Change these numbers together.
    /// </summary>
    private const float PlainWidth = 374;
    private const float StarWidth = 40;
    private const float Height = 72;
    private const float TimerHeight = 6;
    private const float ActiveFadeSeconds = 0.25f;

    private readonly bool isLeft;
    private readonly MatchDisplayConfig config;
    private readonly Widget row = new();
    private readonly StarBadge star = new StarBadge(20).Hidden();
    private readonly Sprite flag = new();
    private readonly Picture picture = new(radius: 12);
    private readonly Label name;
    private readonly Box serveSign = new Box(Boxes.White).With(new Label("SERVE", TextStyles.Dark(17))).Hidden();
    private readonly Label sets = new("0", TextStyles.Display(27).Outlined(ButtonKind.Gold.Lip, 2, 1));
    private readonly Box setsBox = new(Boxes.Gold.Rounded(10) with { LineWidth = 2 });
    private readonly Label score = new("0", TextStyles.Outlined(62));
    private readonly Box scoreBox;
    private readonly Box highlight = new(BoxStyle.Ring(Color.White, 3, 22)) { Alpha = 0 };

    /// <param name="isLeft">The player's own board, in coral.</param>
    public UIPlayerScoreBoard(bool isLeft, MatchDisplayConfig config) : base(Boxes.Glass.Rounded(22))
    {
        (this.isLeft, this.config) = (isLeft, config);
        name = new Label("", TextStyles.Display(30) with { MinSize = 20 }, isLeft ? Align.Start : Align.End) { ObeysMarks = false };
        scoreBox = new Box((isLeft ? Boxes.Coral : Boxes.Teal).Lined(Color.White.Faded(0.55f), 3)).Padded(6, 0);
        Timer = new Bar { IsReversed = isLeft, IsVisible = false };
        this.With(highlight, row.With(star, flag, picture, name, setsBox.With(sets)), Timer, serveSign, scoreBox.With(score));
        // Needs isLeft and the parts made above. Until a caller changes something, this is the
        // layout without a star.
        PlaceParts();
    }

    public Bar Timer { get; }

    public string ShownName => name.Text;
    public string ShownFlag => flag.SpriteName;
    public string ShownScore => score.Text;

    public bool IsServing
    {
        get => serveSign.IsVisible;
        set
        {
            // Compared before the visibility is overwritten, because IsServing reads that same
            // flag. Setting true again does not repeat the pop.
            if (value && !IsServing)
                serveSign.Pop(from: 0);
            serveSign.IsVisible = value;
        }
    }

    /// <summary>A match of one set has none to count, and the server's tag takes their room.</summary>
    public bool ShowsSets
    {
        get => setsBox.IsVisible;
        set
        {
            setsBox.IsVisible = value;
            // The sets box must already be shown or hidden here, since the name's width and the
            // tag's height depend on it.
            PlaceParts();
        }
    }

    public void SetNameAndFlag(string fullName, int flagIndex)
        => (name.Text, flag.SpriteName) = (QVFormat.ScoreNameFormat(fullName), GameConstants.CountryForFlag(flagIndex).SpriteName);

    /// <summary>In place of the flag.</summary>
    public void SetPicture(Texture? texture) => (picture.Texture, flag.IsVisible) = (texture, texture is null);

    public void SetScore(string points) => Change(score, points, scoreBox, jump: 1.12f);

    public void SetSets(int won) => Change(sets, $"{won}", setsBox, jump: 1.6f);

    public void ShowStar(int level)
    {
        (star.Text, star.IsVisible) = ($"{level}", true);
        // The star widens the board by 40 at its outer end and pushes flag, name and the rest
        // inwards by as much, so the score stays where it was.
        PlaceParts();
    }

    public void HideStar()
    {
        star.IsVisible = false;
        PlaceParts();
    }

    /// <summary>The time that is left to serve.</summary>
    public void SetTime(float time, float totalTime)
    {
        Timer.IsVisible = true;
        // With 3 of 12 seconds left the bar is a quarter full. A total of zero gives an empty bar
        // instead of a division by zero.
        Timer.Fill = totalTime > 0 ? MathEx.Clamp01(time / totalTime) : 0;
        SetColour(GetColourForTimeFraction(Timer.Fill));
        // Lifts star, flag, name and sets to make room for the bar. The score box and the server's
        // tag are not in the row and stay put.
        row.Offset = new Vector2(0, -TimerHeight);
    }

    public void HideTime()
    {
        Timer.IsVisible = false;
        Timer.Fill = 0;
        row.Offset = Vector2.Zero;
    }

    /// <summary>
    /// Lasts until the next SetTime, which picks the colour from the fraction again.
    /// </summary>
    public void SetColour(Color colour) => Timer.FillStyle = new BoxStyle(colour, TimerHeight);

    public void SetActive(bool active) => highlight.FadeTo(active ? 1 : 0, ActiveFadeSeconds);

    public Color GetColourForTimeFraction(float fraction)
    {
        // The first range that spans the fraction wins, so the order in the config matters where
        // ranges overlap. A gap between them falls through to the default colour.
        foreach (var range in config.ColourRanges)
        {
            if (range.FractionForColour.Spans(MathEx.Clamp01(fraction)))
                return range.Colour;
        }
        return config.DefaultTimerColour;
    }

    private static void Change(Label label, string text, Widget box, float jump)
    {
        // An unchanged text does not pop, so the same score can be set repeatedly without a jump.
        if (label.Text == text)
            return;
        label.Text = text;
        box.Pop(jump, 0.35f);
    }

    private void PlaceParts()
    {
        var start = star.IsVisible ? StarWidth : 0;
        var width = PlainWidth + start;
        // The name starts at 74. With sets it ends at 234, before their box at 243; without them
        // it ends at 210, before the tag at 217.
        var nameWidth = ShowsSets ? 160 : 136;
        // The inner edges stay at 620 and 660, and a star makes the board grow outwards: the left
        // one begins at 246 without it and at 206 with it.
        this.At(isLeft ? 620 - width : 660, 22, width, Height, Hang.Top);

        Put(star, 6, 46, 46);
        Put(flag, start + 16, 46, 30);
        Put(picture, start + 16, 46, 46);
        Put(name, start + 74, nameWidth, 40);
        // With sets the tag's middle is at 80, so it hangs over the lower edge at 72. Without them
        // it sits in the row, where the sets box would be.
        Put(serveSign, start + 217, 62, 28, middle: ShowsSets ? Height + 8 : Height / 2);
        Put(setsBox, start + 243, 34, 34);
        Put(scoreBox, start + 288, 86, 84);
        Put(Timer, 18, start + 260, TimerHeight, middle: Height - 11);

        // Mirrors a part for the right board. Without a star, the flag at 16 with a width of 46
        // gets x = 16 on the left and 374 - 16 - 46 = 312 on the right.
        void Put(Widget part, float fromOutside, float partWidth, float height, float middle = Height / 2)
            => part.At(isLeft ? fromOutside : width - fromOutside - partWidth, middle - height / 2, partWidth, height);
    }
}
