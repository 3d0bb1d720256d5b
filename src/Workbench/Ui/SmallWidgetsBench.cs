/*
 * Lays out the small widget helpers in a grid of captioned cells. Build makes the parts it needs
 * again later, such as the reel and the trophy with its entrance, and static methods make the
 * contents of other cells with their handlers already wired. Once the view is in the scene, the
 * reel and the entrance are started, and the bench's buttons can start them again.
 */
using System.Runtime.InteropServices;

namespace Vantaro.Workbench;

/// <summary>Reel, ribbon, particles, animations, fitters and the other small helpers, each in a cell of its own.</summary>
public sealed class SmallWidgetsBench : Bench
{
    public override void Build(Game game)
    {
        var reel = new UISpinner(game).Sized(190, 130);
        // The copy made by "with" leaves the settings in the config as they are, while this one
        // repeats.
        var sparkles = new Particle2D(game.Config.Get<ParticlesConfig>().Sparkles with { PlayOnce = false, Duration = 1.2f });
        var trophy = new Sprite("cup-gold").Sized(96);
        // The container goes into the scene by itself, and its button is placed in the last cell.
        var freeCoins = game.Scene.Add(new MainMenuCoinsContainer());
        // The animation has to be in the scene as well; the trophy it moves stands in a cell.
        var entrance = game.Scene.Add(Entrance(trophy));
        game.Scene.Add(new WidgetView(WidgetsBench.Backdrop().Padded(24, 24).With(new Grid(4, 16).With(
            Cell("reel", new Box(Boxes.Well) { reel }.Sized(190, 130)),
            Cell("ribbon", Ribbon()),
            Cell("particles", sparkles),
            Cell("animations", trophy),
            Cell("turn, blink, swell", Movers()),
            Cell("cross-fade", Tips()),
            Cell("fit to width", new ScaleToFitHorizontally(Cups(new Row(), 8))),
            Cell("fit to height", new ScaleToFitInPanel(Cups(new Column(), 3))),
            Cell("equal cells", new QVUIHorizontalLayout("CAB".Select(letter => new Button($"{letter}").Named($"{letter}").Sized(0, 64)))),
            Cell("show, give way", Switches()),
            Cell("on and off, Linux only", OnAndOff(game)),
            Cell("free coins, taps", new Column(16) { freeCoins.Button.Sized(260, 64), Taps(game) })))));

        reel.StartSpinning();
        entrance.Play();
        Button("Spin", reel.StartSpinning);
        Button("Stop", () => reel.StopSpinWithSprite(12));
        Button("Animate", entrance.Play);
    }

    /// <summary>
    /// Content without a size grows to fill the cell. Content with one, such as the reel's box of
    /// 190 by 130, is put into a widget that grows in its place, so it keeps its size and the
    /// caption still ends up at the bottom.
    /// </summary>
    private static Panel Cell(string name, Widget content)
        => new Panel { new Column { content.Size == Vector2.Zero ? content.Growing() : new Widget { content }.Growing(), Caption(name) } }
            .Padded(12, 12).Sized(0, 212);

    private static Label Caption(string text) => new(text, TextStyles.Body(20));

    /// <summary>
    /// The steps run one after another: the widget is set 80 to the left, fades and moves in
    /// together for 0.5 seconds, waits 0.2 and swells for 0.4, about 1.1 in all. The first step
    /// gives every replay the same start.
    /// </summary>
    private static UISerialAnimation Entrance(Widget widget) => new(
        new UISetAnimation(widget, new Vector2(-80, 0)),
        new UIParalelAnimation(
            new UIFadeFromToAnimation(widget, 0, 1, 0.3f),
            new UIMoveFromToAnimation(widget, new Vector2(-80, 0), Vector2.Zero, 0.5f, Ease.Overshoot)),
        new UIDelayAnimation(0.2f),
        new UIScaleFromToAnimation(widget, 1.5f, 1, 0.4f, Ease.Bounce));

    private static UISplineSprite Ribbon()
    {
        var ribbon = new UISplineSprite("star_gold", 20);
        foreach (var point in new Vector2[] { new(16, 130), new(60, 50), new(136, 80), new(204, 110), new(256, 30) })
            ribbon.AddPoint(point);
        return ribbon;
    }

    private static Row Taps(Game game)
    {
        var (star, counter) = (new Sprite("star_gold"), new ButtonWithText());
        // Both handlers are added to the button's own OnClick, so one tap makes the star pop and
        // writes to the log.
        var area = new QVTapButton { OnClick = { () => star.Pop(1.5f), () => game.Log.Info("star") } };
        var count = 0;
        counter.Text.Text = "0";
        // The handler holds on to the local count, so the number lives as long as the button. It
        // is raised before it is shown: the first press gives 1.
        counter.OnPress = () => counter.Text.Text = $"{++count}";
        return new(12) { area.With(star).Sized(56), counter.Sized(64, 56), new ButtonClickTest(game, "tap").Sized(96, 56) };
    }

    private static Row Movers() => new(20)
    {
        new Sprite("gear").Sized(64).With(new Spinner(120)),
        new Sprite("bell").Sized(64).With(new BlinkWidget()),
        new Sprite("present").Sized(64).With(new PresentTween()),
    };

    private static Widget Tips()
    {
        var (tip, ball) = (new Label(), new Sprite("ball").Sized(72));
        // The label has two parts here: it takes turns with the ball, and it is the one whose text
        // changes, which is why it starts without any.
        return new Widget { ball, tip, new CrossFade(tip, ball) { ChangeTextLabel = tip, Texts = ["Swipe early!", "Aim wide!"] } };
    }

    /// <summary>
    /// Fills the row or column it is given. Eight cups need at least 512 across, and three need 192
    /// down in a cell of 212 that also holds a caption, so the fitters have something to shrink.
    /// </summary>
    private static Widget Cups(Widget line, int count)
        => line.With(Enumerable.Range(0, count).Select(_ => new Sprite("cup-silver").Sized(64)));

    private static Column Switches()
    {
        // One starts in sight and the other hidden, so the two kinds of button are tried from
        // opposite states.
        var (medal, star) = (new Sprite("medal-gold").Sized(56), new Sprite("star_gold").Sized(56).Hidden());
        return new Column(16)
        {
            new Row { new ShowHideButton("MEDAL", medal).Sized(150, 56), medal },
            new Row { new EnableButton("STAR", star).Sized(150, 56), star },
        };
    }

    private static Column OnAndOff(Game game)
    {
        var (button, isOn) = (new Button("").Sized(250, 56), true);
        var view = new ButtonViewUpdate(button, "speaker", "speaker-off");
        // The button is made with an empty text, so it needs this call before the first press.
        view.UpdateButtonView("Sound", isOn);
        // The assignment flips the state and passes on the new value, so the first press shows
        // "off".
        button.OnPress = () => view.UpdateButtonView("Sound", isOn = !isOn);
        return new Column(16) { button, new UIPlatformSpecific(OSPlatform.Linux).ApplyTo(new Sprite("screen").Sized(56), game.ConfigBase) };
    }
}
