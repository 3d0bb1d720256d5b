/*
 * Tests the store, its catalogue and the equipment by direct calls, without going through the
 * screens. Purchases go through wallet, store and inventory, and a restarted game then shows what
 * was saved. The later tests take catalogue items, change a few of their figures with copies, and
 * check the ranking, the tiring of shoes and the limits that a room or a remote player's data is
 * held to. xUnit creates the class anew for each case, so money and goods don't carry over.
 */
namespace Vantaro.Tests;

public sealed class StoreTests : IDisposable
{
    private readonly TestGame game = new();

    private StoreItemsConfig Catalogue => game.Store.Catalogue;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_racket_is_paid_once_and_still_in_use_after_a_restart()
    {
        // A new player has 25 coins, which makes 800. The first racket costs 200 coins and the
        // other 250 QVDollars, which leaves 600 and 525.
        game.Wallet.AddCurrency(CurrencyType.Coins, 775);
        game.Wallet.AddCurrency(CurrencyType.QVDollars, 775);
        Assert.Equal("paddle1", game.Store.UsedRacket.Id);

        Assert.True(game.Store.Buy(Item("paddle2")));
        // A racket that is owned is refused and not charged again.
        Assert.False(game.Store.Buy(Item("paddle2")));
        Assert.True(game.Store.Buy(Item("paddle7")));
        game.Store.Use(Item("paddle2"));

        using var next = game.StartAgain();
        Assert.Equal((600, 525), (next.Coins, next.Wallet.CurrencyCount(CurrencyType.QVDollars)));
        // The first racket is owned without a purchase.
        Assert.Equal(["paddle1", "paddle2", "paddle7"], Catalogue.GetItemsForType(ItemType.Racket).Where(next.Store.IsOwned).Select(item => item.Id));
        Assert.Equal(("paddle2", "shoe1"), (next.Store.UsedRacket.Id, next.Store.UsedShoe.Id));
        Assert.Equal(Item("paddle2").NormalizedVisualSpeed, next.Stats.GetSkillValue(SkillType.球拍));
    }

    [Fact]
    public void A_choice_that_has_left_the_catalogue_falls_back_to_the_default()
    {
        game.PlayerSettings.SetUsedItem(ItemType.Shoe, "withdrawn");
        Assert.Equal("shoe1", game.Store.GetUsedItem(ItemType.Shoe)?.Id);
    }

    [Fact]
    public void Food_piles_up_and_goes_unit_by_unit()
    {
        game.Wallet.AddCurrency(CurrencyType.Coins, 25);
        game.Store.Buy(Item("Banana"));
        game.Store.Buy(Item("Banana"));
        Assert.True(game.Inventory.RemoveSingleItem("Banana"));
        // ApplyItem gives the energy but takes no unit: of two bananas one was removed above, and
        // one is still there after the restart. The energy rises by 10 to 60.
        game.Store.ApplyItem("Banana");

        using var next = game.StartAgain();
        Assert.Equal(50 - 2 * 21, next.Wallet.CurrencyCount(CurrencyType.Coins));
        Assert.Equal(60, next.Energy.GetCurrentEnergyValue());
        Assert.Equal(1, next.Inventory.GetNumberOfItemsOwned("Banana"));
        Assert.True(next.Inventory.RemoveSingleItem("Banana"));
        Assert.False(next.Inventory.RemoveSingleItem("Banana"));
    }

    [Fact]
    public void Items_are_ranked_within_their_type_and_listed_by_tab()
    {
        var catalogue = Catalogue with
        {
            StoreItems =
            [
                Item("paddle1") with { TopspinMult = 1.2f, HeightMult = 0.8f },
                Item("shoe1") with { AddedAtIteration = Catalogue.CurrentIteration },
                Item("paddle2") with { TopspinMult = 0.05f, HeightMult = 2, IsAvailable = false },
            ],
        };

        // Index and speed are worked out within a type. The first racket has the highest topspin
        // and gets 1, the other gets 0. A shoe that is alone in its type has a range without width
        // and gets 0.
        Assert.Equal([(0, 1f), (0, 0f), (1, 0f)], catalogue.StoreItems.Select(item => (item.Index, item.NormalizedVisualSpeed)));
        Assert.Equal(0.05f, catalogue.VisualSpeedRange(ItemType.Racket).Min, 0.001f);
        // The racket that isn't available is left out of the list, though it still counts for the
        // range and the ranking above.
        Assert.Equal("paddle1", Assert.Single(catalogue.GetItemsForType(ItemType.Racket)).Id);
        // The tab for new items goes by the iteration in which an item was added, whatever its
        // type.
        Assert.Equal("shoe1", Assert.Single(catalogue.GetItemsForType(ItemType.New)).Id);
    }

    [Theory]
    [InlineData(0, 6, 4)]
    [InlineData(3, 3, 4)]
    [InlineData(4, 2, 3)]
    [InlineData(9, 2, 3)]
    public void Running_tires_shot_by_shot_and_jumping_all_at_once(int shots, float speed, float jumpSpeed)
    {
        // Speed falls evenly from 6 to 2 over 4 shots, so 3 shots leave 6 - 4 * 3/4 = 3, and
        // further shots take no more. The jump keeps its 4 until the fourth shot and then drops to
        // 3.
        var shoe = new StoreShoe(Item("shoe1") with { MoveSpeed = new(2, 6), JumpSpeed = new(3, 4), ShotsToMinSpeed = 4 });
        Assert.Equal((speed, jumpSpeed), (shoe.GetSpeed(shots), shoe.GetJumpSpeed(shots)));
    }

    [Fact]
    public void A_room_lets_only_a_part_of_the_equipment_count()
    {
        // Sets the influences here, so that the expected figures don't hang on those configured
        // for the room.
        var room = Room(MultiplayerRoomType.Pro) with { RacketInfluence = 0.5f, ShoeInfluence = 0.25f };

        Assert.Equal(1.7f, new MultiplayerRacket(Item("paddle7"), Catalogue, room).TopspinMult, 0.001f);
        Assert.Equal(1.205f, new MultiplayerShoe(Item("shoe7").ShoeStats, Catalogue, room).GetSpeed(0), 0.001f);
        // Without a racket the result is an object that reports IsNull, not an exception.
        Assert.True(new MultiplayerRacket(null, Catalogue, room).IsNull);
    }

    [Theory]
    [InlineData(1.5f, 1.5f, 3)]
    [InlineData(float.PositiveInfinity, 1.52f, 4)] // no faster than our best shoes
    [InlineData(-5, 0.7f, 3)]
    [InlineData(float.NaN, 1.1f, 4)]               // like our first shoes
    public void A_rival_cannot_send_impossible_shoes(float sent, float speed, float jumpSpeed)
    {
        // The same number is sent for all speeds. A speed of 1.5 lies within the range and is
        // kept, but as a jump it is too low and is raised to 3. NaN needs a case of its own,
        // because comparisons with it are false and a plain clamp would let it through.
        var received = new ShoeStats(new(sent, sent), new(sent, sent), ShotsToMinSpeed: 0, sent);
        var shoe = new RemoteShoe(received, Catalogue, Room(MultiplayerRoomType.Ninja));

        Assert.Equal(speed, shoe.GetSpeed(0), 0.001f);
        Assert.Equal(jumpSpeed, shoe.GetJumpSpeed(0), 0.001f);
        Assert.InRange(shoe.NormalizedVisualSpeed, 0, 1);
    }

    private StoreItem Item(string id) => Catalogue.FindItemWithId(id)!;

    private RoomInfo Room(MultiplayerRoomType type) => game.Config.Get<MultiplayerRooms>().FindRoomByType(type)!;
}
