/*
 * Shows the same skills as cards, info panels and level rows, all fed from the game's statistics.
 * A press reaches Improve, which may first change the equipment, and then Train, which adds points
 * and refreshes the cards and rows kept in two lists. A new widget that shows a skill has to join
 * that refresh to keep up.
 */
namespace Vantaro.Workbench;

/// <summary>The three ways to show a skill of the player. A press on a card trains it, or takes the next racket or shoes.</summary>
public sealed class SkillCardsBench : Bench
{
    private const float PointsForAPress = 4;

    public override void Build(Game game)
    {
        // Points are given before the widgets are made, so these two skills do not start out
        // empty.
        game.Stats.UpdateSkill(14.5f, SkillType.进攻);
        game.Stats.UpdateSkill(10.5f, SkillType.防守);
        var cards = new List<SkillDisplayButton>();
        var rows = game.Stats.DisplaySkills.Take(2).Select(skill => new SkillLevelDisplay(game.Stats, skill).Sized(0, 36)).ToList();
        var page = new Widget
        {
            WidgetsBench.Backdrop(),
            new Label("SKILLS", TextStyles.Title, Align.Start).At(24, 20, 600, 58),
            new SkillInfo(game, SkillType.进攻, Improve).At(680, 104, 202, 100),
            new SkillInfo(game, SkillType.防守, Improve).At(680, 220, 202, 100),
            new Panel { new Column(8).With(rows).Padded(24, 12) }.At(24, 560, 624, 120),
        };
        foreach (var (index, skill) in game.Stats.DisplaySkills.Index())
        {
            // Two cards to a row: index 3 lands at 344, 256. Four skills fill two rows, and a
            // fifth would lie under the special card at height 408.
            var card = cards.Added(new(game, pressed => Improve(pressed.SkillType)));
            card.Init(skill);
            page.Add(card.At(24 + index % 2 * 320, 104 + index / 2 * 152, 304, 136));
        }
        var special = new SkillDisplayButton(game, _ => Improve(SkillType.进攻));
        special.InitForSpecialSkill();
        page.Add(special.At(24, 408, 304, 136));
        // The same 3 is the slider's starting value below; change both together.
        rows[0].SetGainFill(3);
        game.Scene.Add(new WidgetView(page));

        Button("Train to the top", () => Train(SkillType.进攻, 70));
        Slider("Gain", 0, 10, 3, rows[0].SetGainFill);

        void Improve(SkillType skill)
        {
            // Only the skills that come from the racket and the shoes change an item; the others
            // go straight to training.
            if (skill is SkillType.球拍 or SkillType.速度)
                UseNext(game, skill == SkillType.球拍 ? game.Store.UsedRacket : game.Store.UsedShoe);
            Train(skill, PointsForAPress);
        }

        void Train(SkillType skill, float points)
        {
            game.Stats.UpdateSkill(points, skill);
            cards.ForEach(card => card.Init(card.SkillType));
            rows.ForEach(row => row.Init(game.Stats, row.SkillType));
        }
    }

    private static void UseNext(Game game, StoreItem used)
    {
        var items = game.Store.Catalogue.GetItemsForType(used.Type);
        // Wraps round at the end: with five items, index 4 is followed by 0. The item's index must
        // be its place in the list of its type.
        game.Store.Use(items[(used.Index + 1) % items.Length]);
    }
}
