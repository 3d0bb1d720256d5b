namespace Vantaro;

/// <summary>The main menu's competition panel: who the player is in the league, and how long its week still lasts.</summary>
public sealed class LeaderboardsInfoButton : GameComponent
{
    private readonly Sprite flagSprite = new();
    private readonly Label nameLabel = new("", TextStyles.Display(23), Align.Start) { ObeysMarks = false };
    private readonly Label abilityLabel = new("", TextStyles.Body(20), Align.Start);
    private readonly Label leaderboardButtonLabel = new("", TextStyles.Display(20));
    private readonly CountdownText timeLeft = new("League: ");

    public LeaderboardsInfoButton() => Panel = new Card(() => LeaderboardsLayer.Open(Game))
    {
        flagSprite.At(14, 14, 42, 32),
        nameLabel.At(66, 12, 176, 36),
        abilityLabel.At(16, 52, 186, 28),
        new Sprite("podium") { Color = Palette.Gold }.At(206, 46, 38, 38),
        new Box(Boxes.Band with { Radius = 14, BottomRadius = null }) { leaderboardButtonLabel }.At(12, 86, 232, 36),
    }.Named("competition");

    public Card Panel { get; }

    public void Init()
    {
        var player = Game.PlayerSettings;
        nameLabel.Text = Game.FriendProfiles.PlayerName;
        abilityLabel.Text = $"Ability: {player.GetDisplayEloRating()}";
        GameConstants.SetFlag(flagSprite, player.Model.Flag);
    }

    protected override void Update()
        => leaderboardButtonLabel.Text = Game.Prizes.HasActiveCompTimestamp() ? timeLeft.For(Game.Prizes.TimeToCompEnd()) : "Leaderboards";
}
