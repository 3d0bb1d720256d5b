/*
 * Presents a match result in stages that the caller starts one by one. Show enables the modal
 * screen and fills its heading; the stars, the experience, the country points and the share button
 * each have a method of their own. ShowStars hands back an enumerator that does nothing until it
 * is run, while AnimateScore starts its own task and keeps it in a field to stop it later. The Ok
 * button hides the screen and then calls OnOk.
 */
namespace Vantaro;

/// <summary>A spare screen for the end of a match: stars, experience that counts up, points for the country, a button to share.</summary>
public sealed class UIWinDialog : UiComponent
{
    private const float PopSeconds = 0.15f;

    private static readonly ImmutableArray<string> Prompts = ["Leaderboards", "World Rank", "World Position", "Compare your Score!"];
    private static readonly ImmutableArray<string> ShareTexts = ["Share This!", "Let Friends Know!", "Brag!", "Share"];

    private readonly DialogFrame dialog = new();
    private readonly Label winDialogCareer = new("A step up in your career", TextStyles.Body(24));
    private readonly Label winDialogLeague = new("Points for your league", TextStyles.Body(24));
    private readonly ImmutableArray<Sprite> stars
        = [.. Enumerable.Range(0, StarRow.Length).Select(_ => new Sprite("star_gold").Sized(104))];
    private readonly Label dominate = new("DOMINATED!", TextStyles.Word(40, Palette.Gold));
    private readonly Sprite opponentFlag = new();
    private readonly Label opponentName = new("", TextStyles.Display(30)) { ObeysMarks = false };
    private readonly Label leadScore = new("", TextStyles.Display(40));
    private readonly Label leadMessage = new("", TextStyles.Display(40).Colored(Palette.Yellow));
    private readonly Label countryPoints = new("", TextStyles.Body(24).Colored(Palette.Energy));
    private readonly Button shareButton;
    private readonly Widget lead = new();
    /// <summary>
    /// Set by ShowShareButton. The button looks it up at each press, so before that a press does
    /// nothing.
    /// </summary>
    private Action? share;
    private ResumableTask? counting;

    public UIWinDialog() : base(UiDepth.Modal)
    {
        IsEnabled = false;
        shareButton = new Button("", () => share?.Invoke(), icon: "friends");
    }

    public enum Variant { Career, League }

    public Action? OnOk { get; set; }

    public void Show(Variant variant, string header, string opponent, int flag)
    {
        IsEnabled = true;
        Root.IsModal = true;
        (dialog.Title, opponentName.Text) = (header, opponent);
        GameConstants.SetFlag(opponentFlag, flag);
        winDialogCareer.IsVisible = variant == Variant.Career;
        winDialogLeague.IsVisible = variant == Variant.League;
        // Hidden again for each result, since ShowStars decides on it only after its last star.
        dominate.IsVisible = false;
        dialog.Pop();
    }

    /// <summary>The stars that were won pop up one by one. Without any, three black ones do.</summary>
    public IEnumerator<Wait> ShowStars(int numStars)
    {
        // Two stars won give a delay of 0.3 and two gold pops. None gives 0.05 and a quick black
        // pop for the whole row. A number above the row's length counts as a full row.
        var (delay, popping) = numStars > 0 ? (0.3f, Math.Min(numStars, stars.Length)) : (0.05f, stars.Length);
        foreach (var star in stars)
            star.SpriteName = "star_black";
        yield return Wait.Seconds(delay);

        foreach (var star in stars.Take(popping))
        {
            star.SpriteName = numStars > 0 ? "star_gold" : "star_black";
            star.Pop(numStars > 0 ? 2 : 1.3f, PopSeconds);
            // The wait includes the pop itself, so won stars start 0.45 seconds apart and black
            // ones 0.2.
            yield return Wait.Seconds(PopSeconds + delay);
        }

        // Only a full row earns the word. The tweens below start either way, but nothing is seen
        // of them while it is hidden.
        dominate.IsVisible = numStars >= stars.Length;
        dominate.SlideIn(Vector2.Zero, PopSeconds);
        dominate.Pop(2, PopSeconds);
    }

    /// <summary>Counts up, and then takes turns with a prompt for the leaderboards.</summary>
    public void AnimateScore(int from, int to, float duration, float delay)
    {
        // An older count would otherwise go on writing its numbers into the same label.
        counting?.Stop();
        // Also drops the cross-fade that a finished count has added. Both labels then go back in,
        // with the message transparent until the prompts begin.
        lead.Clear();
        lead.With(leadScore, leadMessage);
        (leadScore.Alpha, leadMessage.Alpha) = (1, 0);
        leadScore.Text = $"{from} Exp";
        // With nothing gained the number stands still and no prompts follow, because only CountUp
        // adds them.
        if (from != to)
            counting = StartTask(CountUp(from, to, duration, delay));
    }

    /// <summary>
    /// Zero or less hides the line.
    /// </summary>
    public void ShowCountryScore(int countryScore)
        => (countryPoints.IsVisible, countryPoints.Text) = (countryScore >= 1, $"Country Points: +{countryScore}");

    public void ShowShareButton(string title, string subtitle, string text)
    {
        shareButton.IsVisible = Game.Facebook.IsAvailable;
        shareButton.Text = ShareTexts[Game.Random.Next(ShareTexts.Length)];
        // Keeps the texts of the latest call for the press. The link is asked for only then.
        share = () => Game.Facebook.ShowShareDialog(
            "Vantaro", title, subtitle, text, Game.SupportMenu.AppUrl(Game.ConfigBase.RateProvider, webFormat: true));
    }

    public void HideShareButton() => shareButton.IsVisible = false;

    protected override Widget Build() => new()
    {
        new Veil(),
        dialog.At(300, 60, 680, 600).With(new Column(6)
        {
            new Row(12) { opponentFlag.Sized(48, 34), opponentName }.Sized(0, 44),
            new Widget { winDialogCareer, winDialogLeague }.Sized(0, 34),
            new Row(16).With(stars),
            new Widget { dominate }.Sized(0, 52),
            lead.Sized(0, 56),
            new Widget { countryPoints.Hidden() }.Sized(0, 50),
            new Row(16) { shareButton.Hidden().Sized(340, 80), new Button("Ok", Confirm, ButtonKind.Orange).Sized(240, 80) },
        }),
    };

    private void Confirm()
    {
        // Comes before the callback, so that OnOk can show the screen again without it being
        // hidden afterwards.
        IsEnabled = false;
        OnOk?.Invoke();
    }

    private IEnumerator<Wait> CountUp(int from, int to, float duration, float delay)
    {
        yield return Wait.Seconds(delay);
        // A duration of zero skips the loop, and the division with it. From 100 to 200 in 2
        // seconds, a time of 0.5 gives 125; the cast drops fractions.
        for (var time = 0f; time < duration; time += Game.Clock.Delta)
        {
            leadScore.Text = $"{(int)float.Lerp(from, to, time / duration)} Exp";
            yield return Wait.NextFrame;
        }

        // The loop ends without drawing the moment when time reaches duration, so the exact total
        // is written here.
        leadScore.Text = $"{to} Exp";
        leadScore.Pop(1.5f, 0.2f);
        lead.Add(new CrossFade(leadMessage, leadScore)
        {
            ChangeTextLabel = leadMessage,
            Texts = Prompts,
            CrossFadeDuration = 0.5f,
            Delay = 1.5f,
        });
    }
}
