/*
 * Fills one table row from a Ranking, in columns whose places the constructor fixes. InitEntry
 * sets every changing part anew, so the same row can be given another player. InitUnranked goes
 * through it too, with a Ranking made from the player's own settings and an index of -1. Stars and
 * score come as text: whole numbers are formatted, and anything else is shown as it came.
 */
using System.Globalization;
using static Vantaro.Records.Lead.Leaderboard;

namespace Vantaro;

/// <summary>One player of a leaderboard: place, picture or flag, name, rating and the tokens won.</summary>
public sealed class LeaderboardEntry : Box
{
    private const float FadeColorToBlack = 0.5f;
    /// <summary>
    /// Indices 0 to 2 get the outlined rank text and a badge in medal colours.
    /// </summary>
    private const int Medals = 3;

    private readonly Game game;
    private readonly Box rankBck = new(default);
    private readonly Label rankLabel = new();
    private readonly Sprite flag = new();
    private readonly Label nameLabel = new("", TextStyles.Display(27), Align.Start) { ObeysMarks = false };
    private readonly Label starLabel = new("", TextStyles.Body(), Align.Start) { ObeysMarks = false };
    private readonly Label score = new("", TextStyles.Display(28), Align.End) { ObeysMarks = false };

    public LeaderboardEntry(Game game) : base(Boxes.Glass)
    {
        this.game = game;
        // The row keeps the flag that it hands to the picture, so InitEntry can change the country
        // on it directly.
        Avatar = new PlayerPicture(game, flag);
        this.With(
            new Row(0) { new Widget { rankBck, new Row { rankLabel }.Padded(14, 0) }.Sized(0, 42) }.At(8, 11, 92, 42, Hang.Left),
            Avatar.At(104, 8, 48, 48, Hang.Left),
            nameLabel.At(166, 8, 270, 48, Hang.Left),
            new Sprite("star_gold").At(446, 19, 26, 26, Hang.Left),
            starLabel.At(477, 8, 106, 48, Hang.Left),
            score.At(584, 8, 124, 48, Hang.Left),
            new Sprite("token").At(714, 15, 34, 34, Hang.Left));
    }

    public PlayerPicture Avatar { get; }

    /// <param name="activeColor">Of the prize that the place wins; white for none.</param>
    public void InitEntry(Ranking ranking, bool isPlayer, Color activeColor)
    {
        Style = isPlayer ? Boxes.Yours : Boxes.Glass;
        // The index counts from 0, so 0 reads "1." and a negative one, which means no place, reads
        // "-". Adding 1L widens the sum to long, so the largest int can't wrap round.
        rankLabel.Text = ranking.LeaderboardIndex < 0 ? "-" : $"{ranking.LeaderboardIndex + 1L}.";
        rankLabel.Style = ranking.LeaderboardIndex is >= 0 and < Medals ? TextStyles.Outlined(26) : TextStyles.Display(26);
        rankBck.Style = BadgeOf(ranking.LeaderboardIndex, activeColor);
        nameLabel.Text = QVFormat.FirstName(ranking.Name);
        starLabel.Text = Number(ranking.Stars) is { } rating ? game.PlayerSettings.GetDisplayEloRating(rating) : ranking.Stars;
        score.Text = Number(ranking.Score) is { } tokens ? QVFormat.FormatPrice(tokens) : ranking.Score;
        // A country that isn't found gets the globe.
        flag.SpriteName = GameConstants.CountryForName(ranking.Country)?.SpriteName ?? "globe";
        Avatar.Show(game.PlayerSettings.UseProfilePictureInMultiplayer ? ranking.ImageUrl : "");
    }

    /// <summary>The player's own row while he has no place.</summary>
    public void InitUnranked()
    {
        var player = game.PlayerSettings;
        var own = new Ranking
        {
            LeaderboardIndex = -1,
            Name = game.FriendProfiles.PlayerName,
            Country = player.LeagueCountry,
            Stars = $"{player.GetDisplayEloRatingInt()}",
            Score = "0",
        };
        // White stands for no prize, and together with the index of -1 it leaves the badge at its
        // default style.
        InitEntry(own, isPlayer: true, Color.White);
    }

    /// <summary>
    /// The invariant culture makes the result independent of the device's language. "1200" gives
    /// 1200, while "12.5" or an empty text gives null, which has the caller show the text itself.
    /// </summary>
    private static long? Number(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private BoxStyle BadgeOf(int index, Color activeColor)
    {
        // Index 7 with a tint gets that tint mixed halfway to black; with white it gets no badge
        // style. The first three places ignore the tint and take their medal's colours.
        if (index is < 0 or >= Medals)
            return activeColor == Color.White ? default : new BoxStyle(Color.Lerp(activeColor, Color.Black, FadeColorToBlack), 13);
        var medal = game.SettingsUI.GetColorForPrize(index);
        return new BoxStyle(medal.ColorFront, medal.ColorBck, 13).Lined(Color.White.Faded(0.5f), 2);
    }
}
