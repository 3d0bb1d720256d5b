/*
 * Reads the shipped records through one TestGame and follows the names in them, such as item to
 * icon and stage or room to arena. xUnit builds a new instance of the class for each test case, so
 * the game in the field starts fresh every time and Dispose ends it. The private helpers at the
 * end fetch records and hold the checks that several tests share.
 */
namespace Vantaro.Tests;

/// <summary>The shipped config: every file can be read, and what one record names in another is there.</summary>
public sealed partial class ConfigTests : IDisposable
{
    private readonly TestGame game = new();

    private StoreItemsConfig Store => Get<StoreItemsConfig>();

    private ImmutableArray<TournamentPlayer> Roster => Get<PlayerDB>().Players;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_file_is_read_by_the_record_of_its_name()
    {
        // Grouping by simple name puts equally named types of the three assemblies under one key,
        // where a clash shows up as two entries.
        var types = new[] { typeof(Game), typeof(App), typeof(Server.ServerConfig) }
            .SelectMany(type => type.Assembly.GetExportedTypes())
            .ToLookup(type => type.Name);
        var get = typeof(ConfigRecords).GetMethod(nameof(ConfigRecords.Get))!;
        var files = Directory.GetFiles(game.Content.PathOf("config"), "*.json");

        // Assert.All passes on an empty list, so a wrong folder would go unnoticed without this.
        Assert.NotEmpty(files);
        Assert.All(files, file =>
        {
            // Fails when no type has the file's name and also when two have it. Nested types don't
            // count.
            var type = Assert.Single(types[Path.GetFileNameWithoutExtension(file)], type => !type.IsNested);
            // The type is known only at run time, so the generic Get is closed over it by
            // reflection. A delegate bound to game.Config throws a read error as it is, where
            // MethodInfo.Invoke would wrap it.
            get.MakeGenericMethod(type).CreateDelegate<Func<object>>(game.Config)();
        });
    }

    [Fact]
    public void Every_item_has_a_key_and_a_picture_of_its_own()
    {
        Assert.Distinct(Store.StoreItems.Select(item => item.Name));
        Assert.All(Store.StoreItems, item => AssertIcon(item.PreviewSpriteName));
        // One shop writes a food's name into the inventory, the other its id.
        Assert.All(Items(ItemType.Food), food => Assert.Equal(food.Name, food.Id));
    }

    [Theory]
    [InlineData(ItemType.Racket)]
    [InlineData(ItemType.Shoe)]
    public void Equipment_starts_with_the_one_default_item_and_gets_better(ItemType type)
    {
        // Exactly one item may be marked as default, and it must be the very object that
        // FirstOfType returns.
        Assert.Same(Store.FirstOfType(type), Assert.Single(Items(type), item => item.DefaultItem));
        AssertRising(Items(type).Select(item => item.VisualSpeed));
        Assert.All(Items(type), item => Assert.True(item.VisualSpeed > 0));
    }

    [Fact]
    public void Every_room_exists_once_and_free_coins_pay_its_fee()
    {
        var rooms = Get<MultiplayerRooms>();

        // Sorting makes the order in the config irrelevant, while a missing or doubled room still
        // changes the sequence.
        Assert.Equal(Enum.GetValues<MultiplayerRoomType>(), rooms.Rooms.Select(room => room.Room).Order());
        Assert.Equal(0, rooms.FindRoomByType(MultiplayerRoomType.Training)!.Fee);
        Assert.Equal(rooms.MultiplayerCurrencyType, game.ConfigBase.FreeCoinsCurrencyType);
        Assert.All(rooms.Rooms, room =>
        {
            // A fee of 50 allows prizes from 50 to 100; a fee of 0 allows only 0.
            Assert.InRange(room.Prize, room.Fee, 2 * room.Fee);
            AssertIcon(room.RoomSprite);
            AssertIcon(room.CoinSprite);
        });
    }

    [Fact]
    public void Every_stage_and_room_has_an_arena()
    {
        var names = AllStages.Select(stage => stage.ArenaName).Concat(Get<MultiplayerRooms>().Rooms.Select(room => room.ArenaName));
        names = names.Concat(Get<MatchConfig>().RoomArenas);
        Assert.All(names, name => Assert.NotNull(Get<ArenaCustomizations>().GetArenaForName(name)));
    }

    [Fact]
    public void Items_looks_and_entitlements_never_share_a_name_in_the_inventory()
    {
        var looks = Get<CustomisationConfig>().LookSets.SelectMany(set => set.Looks).Select(look => look.LookName);
        // All names go into one list, so a clash is found within a source as well as between two.
        Assert.Distinct([.. Store.StoreItems.Select(item => item.Id), .. looks, .. Enum.GetNames<PlayerInventory.Item>()]);
    }

    [Fact]
    public void Daily_prizes_rise_and_have_pictures()
    {
        var prizes = Get<DailyPrizesConfig>().Prizes;
        AssertRising(prizes.Select(prize => (float)prize.Prize));
        Assert.All(prizes, prize => AssertIcon(prize.SpriteName));
    }

    private T Get<T>() where T : class => game.Config.Get<T>();

    private ImmutableArray<StoreItem> Items(ItemType type) => Store.GetItemsForType(type, ignoreAvailability: true);

    /// <summary>
    /// A sprite called "Big Cup" is looked up as icons/big-cup.svg.
    /// </summary>
    private void AssertIcon(string sprite)
        => Assert.True(File.Exists(game.Content.PathOf($"icons/{sprite.ToLowerInvariant().Replace(' ', '-')}.svg")), $"No icon {sprite}");

    private static void AssertRising(IEnumerable<float> values)
    {
        // An empty sequence equals its own sorted form, so it has to be ruled out first.
        Assert.NotEmpty(values);
        // Only a strictly rising sequence survives Distinct and Order unchanged: 1, 2, 2 becomes
        // 1, 2, and 2, 1 becomes 1, 2.
        Assert.Equal(values.Distinct().Order(), values);
    }
}
