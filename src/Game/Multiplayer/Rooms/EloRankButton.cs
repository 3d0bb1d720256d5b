/*
 * Shows the player's own rating on a pill, and offers the same wording for other ratings through
 * Describe. The text is set on enabling and again when ConflictResolved is announced; the
 * subscription lasts only while the component is enabled.
 */
namespace Vantaro;

/// <summary>The player's online rating on a pill.</summary>
public sealed class EloRankButton : GameComponent
{
    public Pill Pill { get; } = new("podium", "", 60) { Icon = { Color = Palette.Gold } };

    /// <summary>"Rating: 1200", for anybody's rating.</summary>
    public static string Describe(Game game, float rating)
        => $"{game.SettingsUI.GetString("Rating")}: {game.PlayerSettings.GetDisplayEloRating(rating)}";

    protected override void OnEnable()
    {
        // Messages are missed while disabled, so the text is read afresh here.
        ShowRating();
        Game.NotificationCenter.OnMessage += OnMessage;
    }

    protected override void OnDisable() => Game.NotificationCenter.OnMessage -= OnMessage;

    private void OnMessage(string message)
    {
        if (message == NotificationNames.ConflictResolved)
            ShowRating();
    }

    private void ShowRating() => Pill.Label.Text = Describe(Game, Game.PlayerSettings.GetEloRating());
}
