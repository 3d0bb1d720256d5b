namespace Vantaro;

/// <summary>A row of the team, 760 x 88: place, picture, name, level and stars. The player's own is green.</summary>
/// <remarks>It does nothing when pressed; it is a control so that the arrow keys can walk down the list.</remarks>
public sealed class TeamMateTag : Card
{
    private readonly LevelSystem levels;
    private readonly FriendFace face;
    private readonly Label indexLabel = new("", TextStyles.Outlined(32));
    private readonly Label nameLabel = new("", TextStyles.Display(27), Align.Start);
    private readonly Label starsCountLabel = new("", TextStyles.Outlined(32), Align.End);
    private readonly Label starRankLabel = new("", TextStyles.Outlined(30));
    private readonly Label levelNameLabel = new("", TextStyles.Body(20).Colored(Color.White), Align.Start);
    private readonly Bar fill = new(Boxes.GoldFill);

    public TeamMateTag(Game game)
    {
        levels = game.Config.Get<LevelSystem>();
        face = new FriendFace(game, 66);
        Sound = null;
        Travel = 0;
        this.With(
            indexLabel.At(6, 22, 60, 44),
            face.At(70, 11, 66, 66),
            nameLabel.At(152, 22, 250, 44),
            new Box(Boxes.Violet.Rounded(14).Lined(Color.White.Faded(0.7f), 3)) { starRankLabel }.At(412, 20, 48, 48),
            levelNameLabel.At(470, 18, 150, 28),
            fill.At(470, 51, 150, 13),
            starsCountLabel.At(630, 22, 68, 44),
            new Sprite("star_gold").At(704, 24, 38, 38));
    }

    /// <param name="index">The place in the team, from 0.</param>
    /// <param name="ownFace">Only for the player's own row.</param>
    public void Init(int index, FriendProfileWrapper member, Texture? ownFace)
    {
        var level = levels.PlayerLevelForXP(member.StarsCollected);
        Style = ownFace is not null ? Boxes.Yours : Boxes.Glass;
        indexLabel.Text = $"{index + 1}";
        nameLabel.Text = member.PlayerName;
        if (ownFace is null)
            face.Show(member.PlayerName, member.PictureUrl, CacheStategy.CacheToFile);
        else
            face.Show(member.PlayerName, ownFace);
        starsCountLabel.Text = $"{member.StarsCollected}";
        starRankLabel.Text = $"{LevelSystem.DisplayLevel(level.LevelIndex)}";
        levelNameLabel.Text = level.DefinedPoint.LevelName;
        fill.Fill = level.SubProgress;
    }
}
