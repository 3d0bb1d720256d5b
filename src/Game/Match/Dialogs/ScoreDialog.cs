/*
 * Runs a timed card at overlay depth: it slides in, stands for the given time, fades out and then
 * calls back. Show is ShowMsg plus the player's flag and name. Both restart the same Play task, so
 * the card and its labels serve one notice at a time.
 */
namespace Vantaro;

/// <summary>A spare notice for a match: a player's card or a message comes in, stands, and goes. A new one replaces it.</summary>
public sealed class ScoreDialog() : UiComponent(UiDepth.Overlay)
{
    private const float MoveSeconds = 0.25f;

    private readonly Box card = new Box(Boxes.Dialog).Hidden();
    private readonly Row player = new(14);
    private readonly Sprite flag = new();
    private readonly Label name = new("", TextStyles.Display(34)) { ObeysMarks = false };
    private readonly Label centerLabel = new("", TextStyles.Outlined(72));
    private readonly Label bottomLabel = new("", TextStyles.Body(28));

    public void Show(UIPlayerScoreBoard scoreBoard, string mainText, string subText, float duration, Action? onComplete)
    {
        ShowMsg(mainText, subText, duration, onComplete);
        // Has to follow ShowMsg, which hides this row for plain messages.
        player.IsVisible = true;
        (flag.SpriteName, name.Text) = (scoreBoard.ShownFlag, scoreBoard.ShownName);
    }

    public void ShowMsg(string mainText, string subText, float duration, Action? onComplete)
    {
        player.IsVisible = false;
        (centerLabel.Text, bottomLabel.Text) = (mainText, subText);
        // Ends the notice still running, whose onComplete is then not called.
        StopTasks();
        StartTask(Play(duration, onComplete));
    }

    protected override Widget Build()
    {
        card.TakesInput = false;
        var lines = new Column(4) { player.With(flag.Sized(52, 36), name), centerLabel, bottomLabel };
        return new Widget { card.Sized(560, 240).Padded(28, 24).With(lines) };
    }

    private IEnumerator<Wait> Play(float duration, Action? onComplete)
    {
        // A fade left over from a replaced notice would go on dimming the new one.
        card.StopTweens();
        (card.IsVisible, card.Alpha) = (true, 1);
        card.SlideIn(new Vector2(0, -60), MoveSeconds);
        // The moves take real seconds. A duration of 2 adds up to 0.25 + 2 + 0.25, with one more
        // frame before the callback.
        yield return Wait.RealSeconds(MoveSeconds);
        yield return Wait.Seconds(duration);
        card.FadeTo(0, MoveSeconds);
        yield return Wait.RealSeconds(MoveSeconds);
        card.IsVisible = false;
        yield return Wait.NextFrame;
        onComplete?.Invoke();
    }
}
