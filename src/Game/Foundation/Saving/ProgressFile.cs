namespace Vantaro;

/// <summary>A saved file that holds what the player has achieved, as opposed to what belongs to this device.</summary>
/// <param name="Contents">What it holds, in a player's words.</param>
public abstract record ProgressFile(string Name, string Contents)
{
    public static ImmutableArray<ProgressFile> All { get; } =
    [
        new Of<PlayerModel>(SavedFiles.Player, "your name, money and skills"),
        new Of<TournamentCareerDAO>(SavedFiles.TournamentCareerStats, "your seasons"),
        new Of<PlayedGamesTracker>(SavedFiles.PlayedGames, "the list of your online matches"),
        new Of<CareerScoreDAO>(SavedFiles.CareerScore, "your career's stages and stars"),
        new Of<CareerProgressDAO>(SavedFiles.CareerProgress, "your cup runs"),
        new Of<OwnedItemsDAO>(SavedFiles.Inventory, "the things that you own"),
        new Of<InAppAdsLogModel>(SavedFiles.AdLog, "the list of ads that you have seen"),
        new Of<WinningsDAO>(SavedFiles.Winnings, "your uncollected league prizes"),
        new Of<AppRateDAO>(SavedFiles.AppRate, "your answers about rating the game"),
        new Of<CareerDAO>(SavedFiles.CareerLadder, "your ladder in the second menu"),
        new Of<AchivementsDAO>(SavedFiles.StoryAchievements, "your way through the story"),
        new Of<GameplayAchievementsDAO>(SavedFiles.GameplayAchievements, "your awards"),
    ];

    public static ProgressFile? Named(string? name) => All.FindBy(file => file.Name, name);

    public abstract bool CanDecode(byte[] bytes);

    /// <summary>What a load would find, the copy included, encoded anew. No bytes when there is no such file.</summary>
    public abstract byte[] ReadChecked(Game game);

    private sealed record Of<T>(string Name, string Contents) : ProgressFile(Name, Contents) where T : class, IRecord<T>, new()
    {
        public override bool CanDecode(byte[] bytes) => ProtoIO.LoadFromByteStream<T>(bytes, out _);

        public override byte[] ReadChecked(Game game)
            => game.ProtoIO.LoadFromFile<T>(Name, out var record) ? ProtoSerializer.Serialize(record) : [];
    }
}
