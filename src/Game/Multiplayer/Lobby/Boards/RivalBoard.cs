/*
 * Runs a reel of sprites in a framed window while a rival is sought, then turns the same card into
 * the rival's. ShowSearch puts back what Reveal changes, so the two can follow each other again
 * and again. ShowRival fills the card at once, but Reveal uncovers it only when the reel has
 * stopped.
 */
namespace Vantaro;

/// <summary>The rival's board. Its reel runs during the search, stops on the rival, and shrinks to the badge before the name.</summary>
public sealed class RivalBoard : PlayerBoard
{
    private const float RevealSeconds = 0.3f;

    private static readonly Rect Window = new(44, 26, 192, 204);

    private readonly UISpinner spinner;
    private readonly Box frame = new(Boxes.Well.Rounded(24));
    private readonly Label searching = new(QVFormat.ScoreNameFormat("Searching..."), TextStyles.Display(32));
    private readonly BoxStyle emptyPlate;
    private string lastTick = "";

    public RivalBoard(Game game) : base(game, isLeft: false)
    {
        emptyPlate = Card.Style;
        spinner = new UISpinner(game);
        Card.With(
            frame.At(Window.X, Window.Y, Window.Width, Window.Height),
            spinner.At(Window.X + 8, Window.Y + 4, Window.Width - 16, Window.Height - 8),
            searching.At(24, 254, Width - 48, 138));
    }

    /// <summary>False keeps the reel silent.</summary>
    public bool Ticks { get; set; }

    public void ShowSearch()
    {
        // A Reveal still waiting for the reel would otherwise uncover the old rival in the middle
        // of the new search.
        StopTasks();
        ShowRivalParts(false);
        Card.Style = emptyPlate;
        spinner.StopTweens();
        spinner.Offset = Vector2.Zero;
        spinner.Scale = 1;
        spinner.StartSpinning();
    }

    public void ShowRival(MultiplayerParams rival)
    {
        var name = PlayerName.Clean(rival.OpponentName);
        Fill(Outfits.Human(Persona.FromOpponent(Game, rival), name), name, rival.MultiplayerWins, rival.EloRank);
        Place.FetchPlayerInfo(rival.Player2Pid);
        spinner.StopSpinWithSprite(rival.OpponentFlag, rival.OpponentImageUrl);
        StartTask(Reveal());
    }

    protected override void Update()
    {
        // Sounds when the sprite changes, not on each frame. The last sprite is noted even in
        // silence, so turning Ticks on doesn't sound an old change.
        if (Ticks && spinner.IsSpinning && lastTick != spinner.Shown.SpriteName)
            Game.Audio.Play("wheel tick");
        lastTick = spinner.Shown.SpriteName;
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Until(() => !spinner.IsSpinning);
        Game.Audio.Play("star 2");
        ShowRivalParts(true);
        Card.Style = Plate(0x6FE8DA, 0x12A5AE);
        Card.Pop(1.08f, RevealSeconds);
        Figure.Pop(0.7f, RevealSeconds);
        spinner.MoveTo(Badge.Center - Window.Center, RevealSeconds);
        // The reel is laid out 176 wide (192 - 16) but measured here as 160 (192 - 32), so it ends
        // 1.1 times as wide as the badge.
        spinner.ScaleTo(Badge.Width / (Window.Width - 32), RevealSeconds);
    }

    private void ShowRivalParts(bool isFound)
    {
        Figure.IsVisible = isFound;
        Details.IsVisible = isFound;
        frame.IsVisible = !isFound;
        searching.IsVisible = !isFound;
    }
}
