/*
 * Plays the level-up overlay with made-up progress over a hall, and once as soon as the bench
 * opens. The whole part of the progress is the level: 5.6 to 6.2 passes into level 6, while 5.6 to
 * 5.8 stays in level 5.
 */
namespace Vantaro.Workbench;

/// <summary>The level-up overlay, and under it the small displays of level and next match.</summary>
public sealed class LevelUpBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall()).ShowArena("Menu");
        var nextMatch = new NextMatchDisplay(game);
        var level = new LevelDisplayController(game, TextStyles.Outlined(32));
        game.Scene.Add(new WidgetView(new Row(24) { new LevelStar(game).Sized(48), level, nextMatch }.At(24, 20, 470, 64, Hang.TopLeft)));

        LevelProgressInfo contender = new(5.6f, "Contender");
        Button("New level", ShowNewLevel);
        Button("Longest name", () => game.LevelUp.DoShowLevelProgress(new(10.9f, "Champion"), new(11.1f, "Grand Champion")));
        Button("Same level", () => game.LevelUp.DoShowLevelProgress(contender, contender with { LevelProgress = 5.8f }));
        // Goes straight to the display, with the same progress before and after.
        Button("Draw", () => game.LevelUp.LevelUpDisplay.ShowDrawAnim(new(contender, contender)));
        Button("Win a match", () =>
        {
            SampleCareer.Play(game, game.Career.CurrentStage, stars: 3);
            // The booked win moves the career, so the display has to look up its match again.
            nextMatch.Init();
        });
        ShowNewLevel();

        void ShowNewLevel() => game.LevelUp.DoShowLevelProgress(contender, new(6.2f, "Rising Star"));
    }
}
