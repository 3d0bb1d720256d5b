/*
 * Compares the player's level on every update with the one last written and rebuilds the caption
 * only when they differ, so an unchanged level costs one comparison.
 */
namespace Vantaro;

/// <summary>"Level 7": the player's level, always up to date.</summary>
public sealed class LevelDisplayController(Game game, TextStyle style, Align align = Align.Center)
    : Label(LevelProgressInfo.Caption(game.PlayerSettings.Level()), style, align)
{
    private int shown = game.PlayerSettings.Level();

    protected override void Update(float seconds)
    {
        if (shown == game.PlayerSettings.Level())
            return;
        shown = game.PlayerSettings.Level();
        Text = LevelProgressInfo.Caption(shown);
    }
}
