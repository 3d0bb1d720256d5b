/*
 * Runs the tutorial with a scripted pupil, and shows the swiping hand by itself. In LessonsBench
 * every button ends in the local Play, which starts a match from a factory and makes the way out
 * start the same lesson again. SwipeHandBench needs no match: its switches change the hand's
 * config, and its slider draws the swipe anew.
 */
namespace Vantaro.Workbench;

/// <summary>The lessons, all or one at a time, played by a script that does as told until somebody takes over.</summary>
public sealed class LessonsBench : Bench
{
    public override void Build(Game game)
    {
        var starter = game.Scene.Add(new TableTennisGameStartScript());
        var script = new ScriptedPlayer { TimingSpread = 0.06f };
        // The pupil steers the script, so turning off the pupil alone is enough to let a person
        // play.
        var pupil = game.Scene.Add(new ScriptedPupil(script));
        Button("Take over / give back", () => pupil.IsEnabled = !pupil.IsEnabled);
        Switch("By keys", script.UsesKeys, isOn => script.UsesKeys = isOn);
        Button("All", () => Play(() => new TutorialGameType()));
        Offer<ReturnBallTutorial>();
        Offer<ShowTimingTutorial>();
        Offer<DefenseShotReturnTutorial>();
        Offer<DefenseAndAttackShotsAimTutorial>();
        Offer<ShowServeTutorial>();
        Offer<SummaryTutorial>();
        Play(() => new TutorialGameType());

        // The first instance serves only for its title; each press makes another to be played.
        void Offer<T>() where T : Tutorial, new() => Button(new T().Title, () => Play(() => new TutorialGameType(new T())));

        // Takes a factory instead of a game type, so that a repeated lesson starts with fresh
        // state.
        void Play(Func<TutorialGameType> create)
        {
            var setUp = MatchParams.CreateTutorialParams(game);
            setUp.WayOut = () => Play(create);
            starter.StartMatch(setUp, create());
        }
    }
}

/// <summary>The hand that shows a swipe, with all its switches.</summary>
public sealed class SwipeHandBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall()).ShowArena("Menu");
        game.Scene.Camera.Place(new(0.62f, 2.62f, -5.35f), new(0.1f, 0.66f, 0.1f), 38);
        var hand = game.Scene.Add(new UIHand(game.Config.Get<TutorialConfig>().Hand));
        Point(bulge: 0);

        Slider("Bulge", -0.5f, 0.5f, 0, Point);
        // Copies the hand's present config and changes one value, so the other switches keep their
        // effect.
        Switch("Ease", hand.Config.UseHermite, isOn => hand.Config = hand.Config with { UseHermite = isOn });
        Switch("Line", hand.Config.UseLine, isOn => hand.Config = hand.Config with { UseLine = isOn });
        Switch("Trace", hand.Config.UseTrail, isOn => hand.Config = hand.Config with { UseTrail = isOn });
        Switch("Stroke shrinks again", false, isOn => hand.Config = hand.Config with { PingPongHeightLength = isOn ? 0.5f : null });
        Switch("Gold", false, isOn => hand.SetColor(isOn ? Palette.Gold : Palette.Green));
        Slider("Stroke width", 10, 60, 34, hand.SwipeTrail.SetWidth);

        // Goes from one end of the table to the other, and from 0.3 left of zero to 0.6 right of
        // it.
        void Point(float bulge) => hand.PointFromTo(new(-0.3f, 0.9f, -Table.HalfLength), new(0.6f, 0.9f, Table.HalfLength), bulge);
    }
}
