/*
 * Buys rackets, shoes, food, looks and a trainer through the screens and compares the balance with
 * the goods that were received. Several tests start with too little money, so their path leads
 * over the currency store and a rewarded video before the purchase succeeds. What has to outlast
 * the session is read from a second game, started normally or after a death in the middle of a
 * save. Other tests guard the prices themselves, the hour between videos and the answer that the
 * store gives to its opener.
 */
namespace Vantaro.Tests;

public sealed class ShopTests
{
    [Fact]
    public void A_racket_that_is_too_dear_leads_over_the_store_and_a_video_into_the_next_match()
    {
        using var game = TestGame.WithMoney(25);
        var racket = game.Store.Catalogue.FindItemWithId("paddle2")!;
        game.TapAndWait("Shop");
        game.TapAndWait(racket.Name);
        // Taken before the purchase: trying the racket on already dresses the character, and
        // buying it must leave the same parts on after the shop is closed.
        var triedOn = game.Menu!.Stage.Character.Model.Outfit.Parts;
        game.AssertTextsFit();

        game.TapAndWait("购买");
        game.AssertTextsFit();
        game.WatchVideo();
        // The video pays 350 on top of the 25 coins, which is enough for the racket.
        game.AssertBalance(375);
        game.Press(Key.Escape);
        game.TapAndWait("购买");
        game.TapAndWait("Buy");

        game.AssertBalance(375 - racket.Cost);
        Assert.True(game.Shows("使用中"));
        game.Press(Key.Escape);
        Assert.Equal(triedOn, game.Menu.Stage.Character.Model.Outfit.Parts.AsEnumerable());

        // The match is opened in a restarted game, so it gets the new racket only if both the
        // purchase and the choice were saved.
        using var next = game.StartAgain();
        var match = next.OpenMatch(MatchParams.CreateDefault(next));
        Assert.Equal(racket.TopspinMult, match.Scene.Find<TableTennisHumanPlayer>()!.Racket.TopspinMult);
    }

    [Fact]
    public void A_double_click_on_a_racket_asks_and_does_not_answer_itself()
    {
        using var game = TestGame.WithMoney(5000);
        game.TapAndWait("Shop");
        game.TapAndWait("Allround");
        var card = game.Find("Allround").FindParent<ShopCard>()!.ScreenRect;

        // Over the low end of the card, where the dialog has its "Buy".
        for (var half = 0; half < 2; half++)
        {
            // Taps are posted in pixels, so the card's place in interface units has to be scaled.
            // The second tap lands 0.15 seconds after the first, where the dialog has just come
            // up, and must not count as its answer.
            game.Input.PostTap(new Vector2(card.Center.X, card.Bottom - 30) * game.Ui.PixelsPerUnit);
            Run.For(0.15f, game);
        }

        Assert.True(game.Shows("Confirm Buy"));
        game.AssertBalance(5000);
    }

    [Theory]
    [InlineData("Shop", "Allround", "购买", "Buy")]
    [InlineData("energy amount", "Banana")]
    [InlineData("Looks", "shirt", "previous look", "购买", "购买")]
    [InlineData("TRAINING", "进攻", "Hire Trainer", "Hire 100 (Cash)")]
    public void A_game_that_dies_in_a_purchase_has_not_paid_for_goods_that_it_lacks(params string[] taps)
    {
        using var game = TestGame.WithMoney(100_000, 10_000, TestGame.Mortal());
        // All taps but the last lead up to the purchase; the last one pays and runs into the
        // death.
        foreach (var text in taps[..^1])
            game.TapAndWait(text);

        using var next = game.DieAtSaveOf(SavedFiles.Inventory, () => game.Tap(taps[^1]));

        // The game dies while it saves the inventory, and the money must still be untouched in the
        // saved profile. The goods therefore have to be written before the price is: a crash in
        // between may give something away but must not take money for nothing.
        Assert.Equal((100_000, 10_000), (next.PlayerSettings.Model.Coins, next.PlayerSettings.Model.QvDollars));
    }

    [Fact]
    public void Shoes_are_bought_by_keys_alone_and_what_was_only_tried_on_comes_off()
    {
        using var game = TestGame.WithMoney(5000);
        game.PressByKeys("Shop");
        game.ArrowTo("Rackets");
        // The keys lead from the rackets to the second shoe, and the two Enters buy it.
        foreach (var key in new[] { Key.Right, Key.Down, Key.Right, Key.Enter, Key.Enter })
        {
            game.Press(key);
            Run.For(0.4f, game);
        }
        Run.Until(() => !game.Ui.IsInputBlocked, game);

        // Tries on another shoe without buying it. Escape must bring back the bought one, both as
        // the used shoe and on the character.
        game.Press(Key.Right);
        Run.For(0.4f, game);
        game.Press(Key.Escape);

        Assert.Equal("shoe2", game.Store.UsedShoe.Id);
        Assert.Equal(game.Outfits.Player.Parts, game.Menu!.Stage.Character.Model.Outfit.Parts.AsEnumerable());
    }

    [Theory]
    [InlineData("Buy more", 2, 2, 0)]
    [InlineData("Use item", 0, 1, 10)]
    [InlineData("close", 1, 1, 0)]
    [InlineData(null, 1, 1, 0)] // the back key
    public void Food_that_is_held_is_bought_again_or_eaten_or_left_alone(string? answer, int units, int paidFor, float energy)
    {
        using var game = TestGame.WithMoney(100);
        // Starts from no energy, so the 10 points of an eaten banana show up exactly.
        game.Energy.SetEnergy(0);
        game.TapAndWait("energy amount");
        game.AssertTextsFit();
        game.TapAndWait("Banana");
        game.TapAndWait("Ok");

        game.TapAndWait("Banana");
        if (answer is null)
            game.Press(Key.Escape);
        else
            game.TapAndWait(answer);

        Assert.Equal((units, energy), (game.Inventory.GetNumberOfItemsOwned("Banana"), game.Energy.GetCurrentEnergyValue()));
        // The food shop stays on top only when nothing was done with the banana, which is when one
        // unit is left.
        Assert.Equal(units == 1, game.Top is ItemShopLayer);
        game.AssertBalance(100 - paidFor * game.Store.Catalogue.FindItemForName("Banana")!.Cost);
    }

    [Fact]
    public void Food_for_QVDollars_opens_their_tab_of_the_store_and_is_paid_with_them()
    {
        using var game = TestGame.WithMoney(1000);
        // Prices the whole catalogue in QVDollars while the player holds coins only, so the first
        // tap on the water has to open the store.
        game.Config.Change<StoreItemsConfig>(
            store => store with { StoreItems = [.. store.StoreItems.Select(item => item with { Currency = CurrencyType.QVDollars })] });
        game.Menu!.PushItemShop(ItemType.Food);

        game.TapAndWait("Water");
        Assert.True(game.Shows("+50 (Cash)"));
        game.WatchVideo();
        game.Press(Key.Escape);
        game.TapAndWait("Water");

        game.AssertBalance(50 - game.Store.Catalogue.FindItemForName("Water")!.Cost, CurrencyType.QVDollars);
    }

    [Fact]
    public void Buying_food_and_trading_its_energy_for_coins_never_pays_on_average()
    {
        using var game = new TestGame();
        var events = game.Config.Get<EventsDB>();
        var stages = events.Tournaments.Concat(events.Exhibitions).SelectMany(each => each.TournamentStages);
        var bestPrize = stages.SelectMany(stage => stage.Tiers).Max(tier => tier.CoinsForWin);
        // The cheapest way to buy energy sets the limit. A banana, for example, costs 21 coins for
        // 10 points, which is 2.1 coins a point.
        var coinsForAPoint = game.Store.Catalogue.GetItemsForType(ItemType.Food).Min(food => food.Cost / food.EnergyGain);

        // Half the best prize stands for the average take of a trade and must stay below the price
        // of the energy that the trade uses up.
        Assert.True(bestPrize / 2f < coinsForAPoint * game.Config.Get<SeasonDefinitions>().TradeEnergyCost);
    }

    [Fact]
    public void The_two_videos_share_their_hour_also_in_the_second_menu_and_one_that_is_closed_pays_nothing()
    {
        using var game = TestGame.WithMoney(0);
        game.TapAndWait("cash plus");
        game.TapAndWait("观看视频");
        // Closes the first video early. The balance of 50 after the second one shows that the
        // first paid nothing and did not use up the hour.
        game.Press(Key.Escape);
        game.WatchVideo();
        game.AssertBalance(50, CurrencyType.QVDollars);

        // Collected beforehand because the second menu would otherwise open the daily spin on
        // arrival. The coins are read afterwards, so that this prize is not taken for the video's.
        game.Wallet.CollectDailyCoins();
        var coins = game.Coins;
        game.OpenScene(new PlainMenuScene());
        Run.For(1, game);
        game.TapAndWait("coin plus");
        game.AssertTextsFit();
        // The video for cash was watched a moment ago, and the one for coins has to wait for the
        // same hour.
        Assert.False(game.Find("观看视频").FindParent<Button>()!.IsEnabled);

        game.Clock.ShiftCalendar(TimeSpan.FromHours(1));
        // One frame lets the screen notice that the hour is over.
        Run.Frames(1, game);
        game.WatchVideo();
        Assert.Equal((coins + 350, typeof(ShopLayer)), (game.Coins, game.Top!.GetType()));
    }

    [Fact]
    public void The_store_gives_the_free_tokens_tells_its_opener_once_and_leaves_the_header_as_it_was()
    {
        using var game = TestGame.WithMoney(0);
        var heard = new List<bool>();
        game.Menu!.PushCurrencyStore(CurrencyType.Diamonds, heard.Add);
        var store = (CurrencyPurchaseLayer)game.Top!;

        game.TapAndWait("Collect 50");
        game.AssertBalance(50, CurrencyType.Diamonds);
        game.AssertTextsFit();
        Assert.False(game.Shows("Coupon"));
        game.Press(Key.Escape);
        // Goes back on a store that is already closed: the opener must not be told a second time.
        // It hears false, since collecting free tokens is not a purchase.
        store.GoBack();

        Assert.Equal([false], heard);
        Assert.Equal((typeof(MainMenuLayer), HeaderType.CoinsCashEnergy), (game.Top!.GetType(), game.Menu.GetActiveHeaderType()));
    }
}
