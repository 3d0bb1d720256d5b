/*
 * Checks the widgets that show skills and equipment: the card, the competitor card, the info panel
 * and the level row. Show places a widget in the scene of a shared TestGame and runs a frame,
 * after which the tests read the shown texts and the fill of the bars. The constructor has already
 * raised the attack, so that a level and a part of the next one are there to be seen.
 */
using static Vantaro.SkillType;

namespace Vantaro.Tests;

public sealed class SkillWidgetTests : IDisposable
{
    private readonly TestGame game = new();

    // Attack stands at 2.7: the first two levels take 2 and 3 points, the third takes 4.
    public SkillWidgetTests() => game.Stats.UpdateSkill(7.8f, 进攻);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(进攻, "Attack", "等级: 2", 2, 0.73f)]
    [InlineData(上旋, "Topspin", "等级: 2", 2, 0.73f)]    // follows the attack
    [InlineData(防守, "Defense", "等级: 0", 0, 0.1f)]
    [InlineData(球拍, "Racket", "Master", 0, 1)]         // the best racket is a full bar, not level 1
    [InlineData(速度, "Shoes", "Canvas", 0, 0.1f)]
    public void A_card_shows_the_level_or_the_item_in_use_and_tells_which_skill_was_pressed(
        SkillType skill, string gloss, string text, int stars, float fill)
    {
        game.Store.Use(game.Store.Catalogue.FindItemWithId("paddle7")!);
        SkillType? pressed = null;
        var card = Show(new SkillDisplayButton(game, button => pressed = button.SkillType), 304, 136);
        // The card is first filled with the attack and then with the skill under test, so texts or
        // stars left over from the first filling would show up.
        card.Init(进攻);

        card.Init(skill);
        game.Tap(text);

        Assert.Equal([skill.ToString(), gloss, text], game.ShownTexts);
        Assert.Equal((skill, stars), (pressed, card.Stars.Children.Count(star => star.IsShown)));
        // An empty bar still shows 0.1, and progress fills the rest. Of the 7.8 points two levels
        // took 5, which leaves 2.8 of 4, or 0.7: 0.1 + 0.9 * 0.7 = 0.73.
        Assert.Equal(fill, card.Bar.Fill, 1e-4f);
    }

    [Fact]
    public void A_competitors_best_racket_is_a_full_bar_too()
    {
        game.Store.Use(game.Store.Catalogue.FindItemWithId("paddle7")!);
        var card = Show(new CompetitorCard(), 400, 300);

        card.Init("Ada", 0, game.Stats, game.Stats);
        Run.Frames(1, game);

        Assert.Equal(["Ada", "进攻: ", "2", "防守: ", "0", "球拍: ", "0", "速度: ", "0"], game.ShownTexts);
    }

    [Fact]
    public void A_panel_follows_the_skill_while_it_is_shown()
    {
        var info = Show(new SkillInfo(game, 进攻, _ => { }), 202, 100);
        Assert.True(game.Shows("2"));

        // 7.8 + 2.7 = 10.5 points, and three levels take 9, so the panel must move to level 3 with
        // 1.5 points towards the next. Init is not called again: the panel has to notice by
        // itself.
        game.Stats.UpdateSkill(2.7f, 进攻);
        Run.Frames(1, game);

        Assert.True(game.Shows("3"));
        Assert.Equal(0.25f, info.TrainingSlider.Fill, 1e-4f);
    }

    [Fact]
    public void A_row_previews_a_gain_behind_the_present_value_until_it_is_filled_anew()
    {
        var row = Show(new SkillLevelDisplay(game.Stats, 防守), 500, 36);

        row.SetGainFill(5);
        Assert.Equal(["Defense", "500"], game.ShownTexts);
        // The present value stays at the 0.05 of an empty bar. The gain reaches over half of the
        // remaining 0.95: 0.05 + 0.475 = 0.525.
        Assert.Equal((0.05f, 0.525f), (row.Bar.Fill, MathF.Round(row.Bar.Gain, 3)));

        // Filling the row again must take the preview away, from the number as well as from the
        // bar.
        row.Init(game.Stats, 防守);
        Assert.Equal(["Defense", "0"], game.ShownTexts);
        Assert.Equal(0, row.Bar.Gain);
    }

    private T Show<T>(T widget, float width, float height) where T : Widget
    {
        game.Scene.Add(new WidgetView(new Widget { widget.At(100, 100, width, height) }));
        // Runs one frame, so that the widget is laid out and drawn before a test looks for its
        // texts or taps it.
        Run.Frames(1, game);
        return widget;
    }
}
