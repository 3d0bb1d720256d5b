/*
 * Shows message bubbles over the menu's arena, with a coach for the speech to belong to. The
 * speech and the instruction are up from the start, while the highlight waits for its button.
 * Further speech goes through the same bubble, so it takes the place of what was said before.
 */
namespace Vantaro.Workbench;

/// <summary>The three kinds of bubble in the hall. The coach's follows him when he steps across.</summary>
public sealed class BubblesBench : Bench
{
    private const float Forever = 9999;

    public override void Build(Game game)
    {
        game.Scene.Add(new Hall()).ShowArena("Menu");
        game.Scene.Camera.Place(new(0.62f, 2.62f, -5.35f), new(0.1f, 0.66f, 0.1f), 38);
        var coach = game.Scene.Add(new StandingCharacter(game, game.Outfits.Coach, Gesture.Explain, BodyDetail.Match)).Transform;
        coach.Position = new Vector3(0.5f, 0, 2);
        coach.Rotation = QuaternionEx.AngleAxis(180, Vector3.UnitY);

        var speech = game.Scene.Add(new MessageBubble(BubbleKind.Speech));
        var instruction = game.Scene.Add(new MessageBubble(BubbleKind.Instruction));
        var timing = game.Scene.Add(new MessageBubble(BubbleKind.Highlight));
        var mouth = new Vector3(0, 1.45f, 0);
        speech.Read("试着打我这边!", coach, mouth, null, Forever);
        instruction.Show("发球", "Swipe [00FF00]where you aim[-]!", Color.White, null, new(-0.8f, 0, -1.5f), null, Forever);

        // Only the sign of X changes, so he goes from 0.5 to -0.5 and back. The bubble was given
        // his transform, not a position, and can therefore follow.
        Button("Step across", () => coach.Position = coach.Position with { X = -coach.Position.X });
        Button("Say briefly", () => speech.Read("Good shot!", coach, mouth, null, 2));
        Button("Timing", () => timing.Show("", "Too Soon", Palette.Yellow, null, new(1, 0.76f, 0), null, 2));
        Button("Small line", () => speech.ShowOnSmall("3 / 5", coach, mouth));
    }
}
