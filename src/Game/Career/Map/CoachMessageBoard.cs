namespace Vantaro;

/// <summary>The coach's word on the current stage, in a bubble that his head rises out of.</summary>
public sealed class CoachMessageBoard : SpeechBubble
{
    public static readonly Vector2 PortraitSize = new(88, 88);

    private const float LongestLine = 640;
    private const float Height = 64;

    /// <summary>Keeps it off the name plates of the groups, at both sides of the map.</summary>
    private const float Margin = 160;

    /// <summary>From the middle of the stage to the middle of the board, which clears the head of the player's figure.</summary>
    private const float Lift = 146;

    private readonly Game game;
    private readonly Label label = new("", TextStyles.Dark(25)) { ObeysMarks = false };

    public CoachMessageBoard(Game game, Texture portrait) : base(Vector2.Zero)
    {
        this.game = game;
        Padding = new Edges(PortraitSize.X + 4, 0, 24, 0);
        this.With(new Picture(portrait).At(6, Height - PortraitSize.Y, PortraitSize.X, PortraitSize.Y, Hang.Left), label);
        Hide();
    }

    public void Hide() => IsVisible = false;

    /// <param name="position">The middle of the stage.</param>
    public void Show(string text, Vector2 position)
    {
        label.Text = QVFormat.FormatText(text, game.PlayerSettings.GetName());
        var width = MathF.Ceiling(Math.Min(label.Measure(LongestLine).X, LongestLine)) + Padding.Total.X;
        var left = Math.Clamp(position.X - width / 2, Margin, MapLayout.BoardWidth - Margin - width);
        this.At(left, position.Y - Lift - Height / 2, width, Height);
        Tip = new Vector2(position.X - left, Height + 24);
        Pivot = Tip / new Vector2(width, Height);
        IsVisible = true;
        Pop(0.7f, 0.3f);
    }
}
