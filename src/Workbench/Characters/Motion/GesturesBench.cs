/*
 * Has five copies of the player each act another gesture, and moves on by five with each press.
 * The characters are fetched from the line-up once, which holds as long as its Show isn't called
 * again, since that would destroy them.
 */
namespace Vantaro.Workbench;

/// <summary>What characters do in menus and in the hall, five gestures at a time.</summary>
public sealed class GesturesBench : Bench
{
    private const int PerPage = 5;

    public override void Build(Game game)
    {
        var gestures = Enum.GetValues<Gesture>();
        var lineUp = game.Scene.Add(new LineUp());
        lineUp.Show(Enumerable.Repeat(game.Outfits.Player, PerPage));
        var characters = lineUp.FindAll<StandingCharacter>().ToArray();
        var first = 0;
        Act();

        Button("Next", () =>
        {
            first += PerPage;
            Act();
        });
        Button("Turn", () => lineUp.Turn(45));

        void Act()
        {
            // The index wraps round: with 12 gestures and first at 10, the characters act 10, 11,
            // 0, 1 and 2.
            for (var i = 0; i < PerPage; i++)
                characters[i].Motion.Act(gestures[(first + i) % gestures.Length]);
        }
    }
}
