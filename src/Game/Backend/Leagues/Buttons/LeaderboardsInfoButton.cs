/*
 * Builds the main menu's panel with flag, name, ability and a band for the countdown; pressing it
 * opens the leaderboards. The constructor only lays out empty controls. Init fills in the player's
 * data, while Update writes the countdown by itself.
 */
namespace Vantaro;

/// <summary>The main menu's competition panel: who the player is in the league, and how long its week still lasts.</summary>
public sealed class LeaderboardsInfoButton : GameComponent
{
    private readonly Sprite flagSprite = new();
    private readonly Label nameLabel = new("", TextStyles.Display(23), Align.Start) { ObeysMarks = false, Wraps = true };
    private readonly Label abilityLabel = new("", TextStyles.Body(20), Align.Start);
    private readonly Label leaderboardButtonLabel = new("", TextStyles.Display(20));
    private readonly CountdownText timeLeft = new("League: ");

    /// <param name="across">Where the left arrow leads; the nearest control would be one of the header's.</param>
    public LeaderboardsInfoButton(Control across) => Panel = new EdgeCard(() => LeaderboardsLayer.Open(Game), across)
    {
        flagSprite.At(14, 14, 42, 32),
        nameLabel.At(66, 8, 176, 44),
        abilityLabel.At(16, 52, 186, 28),
        new Sprite("podium") { Color = Palette.Gold }.At(206, 46, 38, 38),
        new Box(Boxes.Band with { Radius = 14, BottomRadius = null }) { leaderboardButtonLabel }.At(12, 86, 232, 36),
    }.Named("competition");

    public Card Panel { get; }

    /// <summary>
    /// Reads the player's data once, so a changed name, rating or flag shows only after another
    /// call.
    /// </summary>
    public void Init()
    {
        var player = Game.PlayerSettings;
        nameLabel.Text = Game.FriendProfiles.PlayerName;
        abilityLabel.Text = $"Ability: {player.GetDisplayEloRating()}";
        GameConstants.SetFlag(flagSprite, player.Model.Flag);
    }

    /// <summary>
    /// Set on each update, so the text changes over by itself when a competition's end becomes
    /// known or is dropped.
    /// </summary>
    protected override void Update()
        => leaderboardButtonLabel.Text = Game.Prizes.HasActiveCompTimestamp() ? timeLeft.For(Game.Prizes.TimeToCompEnd()) : "Leaderboards";

    private sealed class EdgeCard(Action onPress, Control left) : Card(onPress)
    {
        /// <summary>
        /// Takes the left arrow before the base card sees it, and returns true to mark the key as
        /// handled. Other keys keep the card's own behaviour.
        /// </summary>
        protected override bool OnKey(Key key)
        {
            if (key != Key.Left)
                return base.OnKey(key);
            left.Focus();
            return true;
        }
    }
}
