/*
 * Fills the lobby board with the player's own outfit, name, wins and rating, read again at each
 * enabling so that changes in the profile show.
 */
namespace Vantaro;

/// <summary>The player's own board in the lobby.</summary>
public sealed class OwnBoard : PlayerBoard
{
    private readonly Sprite myFlag = new();
    private readonly PlayerPicture myAvatar;

    public OwnBoard(Game game) : base(game, isLeft: true)
    {
        Card.Style = Plate(0xFFAA6E, 0xF0552E);
        myAvatar = new PlayerPicture(game, standIn: myFlag, radius: 8);
        Details.Add(myAvatar.At(Badge.X, Badge.Y, Badge.Width, Badge.Height));
    }

    protected override void OnEnable()
    {
        var profile = Game.PlayerSettings;
        var name = Game.FriendProfiles.PlayerName;
        Fill(Game.Outfits.Player, name == "Anonymous" ? "You" : name, profile.Model.MultiplayerWins, profile.GetEloRating());
        myFlag.SpriteName = GameConstants.CountryForFlag(profile.Model.Flag).SpriteName;
        myAvatar.Show(Game.FriendProfiles.OnlinePictureUrl, CacheStategy.CacheToFile);
    }
}
