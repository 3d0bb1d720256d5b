/*
 * Works the looks screen through its button texts and compares what the character wears, what the
 * basket asks for and what the wallet loses. Most tests open the screen from the menu with
 * OpenLooks, choose looks, and then buy or leave. What was saved is read from a restarted game,
 * from the game's outfits or from a persona loaded from the profile. The last test uses the plain
 * panel on its own bench instead of the full screen.
 */
namespace Vantaro.Tests;

public sealed class LooksScreenTests
{
    /// <summary>
    /// The two arrows are listed twice, so 4 of 11 random taps change a look and the others change
    /// the set or the gender.
    /// </summary>
    private static readonly ImmutableArray<string> Controls =
        ["skin", "hair", "eye", "shirt", "pants", "male", "female", "next look", "next look", "previous look", "previous look"];

    /// <summary>
    /// The seed fixes the order of the taps, so a failing case can be run again with the same
    /// clicks.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_clicked_the_basket_is_the_sum_of_the_unowned_looks_and_the_purchase_takes_exactly_that(int seed)
    {
        using var game = TestGame.WithMoney(100_000, 10_000);
        game.Wallet.AddCurrency(CurrencyType.Diamonds, 10_000);
        // Moves the pants to a third currency, so that one basket can hold sums in all three.
        PricePantsInTokens(game);
        var screen = OpenLooks(game);
        var random = new Random(seed);

        for (var round = 0; round < 3; round++)
        {
            // Taps at least 40 times, then goes on until the buy button shows, because a basket
            // without unowned looks has nothing to buy.
            for (var click = 0; click < 40 || !game.Shows("购买"); click++)
                game.Tap(Controls[random.Next(Controls.Length)]);
            var worn = game.Menu!.Stage.Character.Model.Outfit.Parts;
            var unowned = screen.Wardrobe.Persona.MyConfig.Select(each => each.SelectedLook!).Where(look => !look.IsOwned(game.Inventory));
            // The query for unowned looks is lazy, so the sums must be turned into a list before
            // the purchase. Afterwards the same looks would count as owned and the sums would be
            // zero.
            var due = Enum.GetValues<CurrencyType>()
                .Select(type => unowned.Where(look => look.Currency == type).Sum(look => look.Price)).ToList();
            var before = Balances(game);
            var shown = game.ShownWidgets.OfType<BasketPanel>().Single().Tree().OfType<Label>()
                .Select(label => label.Text.Replace(" ", ""));
            // Spaces are taken out so that a grouped number can be parsed, and labels that aren't
            // numbers drop out. A currency with nothing due must show no number, and the others
            // must appear in the order of the enum.
            Assert.Equal(due.Where(sum => sum > 0).Select(sum => $"{sum}"), shown.Where(text => int.TryParse(text, out _)));

            game.TapAndWait("购买");
            game.TapAndWait("购买");

            // Balances and outfit are read from a restarted game, so the purchase has to be saved
            // and not just shown. Later rounds go on in the first game, where the bought looks are
            // owned and no longer add to the sum.
            using var next = game.StartAgain();
            Assert.Equal(due, before.Zip(Balances(next), (had, has) => had - has));
            Assert.Equal(worn, next.Outfits.Player.Parts.AsEnumerable());
        }
    }

    [Theory]
    [InlineData("购买", true)]
    [InlineData("离开", false)]
    public void Leaving_asks_for_a_full_basket_and_keeps_the_free_looks_either_way(string answer, bool buys)
    {
        using var game = TestGame.WithMoney(1000);
        var screen = OpenLooks(game);
        game.Tap("next look");
        game.Tap("eye");
        game.Tap("previous look");
        // Remembered before leaving, because the answer to the question decides whether the eyes
        // stay on.
        var (skin, eyes) = (Worn(screen.Wardrobe.Persona, LookSetType.Skin), Worn(screen.Wardrobe.Persona, LookSetType.Eyes));
        game.TapAndWait("player");
        game.TapAndWait("DONE");
        game.AssertTextsFit();

        game.Press(Key.Escape);
        game.TapAndWait(answer);

        var saved = Persona.FromProfile(game);
        // The skin is free and is saved with either answer, while the eyes are saved only when
        // they are paid for.
        Assert.Equal((skin, buys), (Worn(saved, LookSetType.Skin), Worn(saved, LookSetType.Eyes) == eyes));
        // The character in the menu must wear the saved outfit, so eyes that were not bought have
        // to come off.
        Assert.Equal(game.Outfits.Player.Parts, game.Menu!.Stage.Character.Model.Outfit.Parts.AsEnumerable());
        game.AssertBalance(buys ? 1000 - eyes.Price : 1000);
    }

    [Fact]
    public void A_look_is_chosen_and_bought_by_keys_alone()
    {
        using var game = TestGame.WithMoney(1000);

        foreach (var control in new[] { "Looks", "eye", "previous look", "购买", "购买", "next look", "female" })
        {
            game.PressByKeys(control);
            // Waits until the screen takes input again, or the next key would come too early.
            Run.Until(() => !game.Ui.IsInputBlocked, game);
        }
        game.Press(Key.Escape);

        // One look for 250 coins was bought; the change of gender costs nothing.
        Assert.Equal((750, Gender.Female), (game.Coins, game.Outfits.Player.Gender));
    }

    [Fact]
    public void With_coins_enough_but_no_QVDollars_the_store_opens_on_their_tab()
    {
        using var game = TestGame.WithMoney(100_000);
        OpenLooks(game);
        // The shirt is priced in QVDollars, of which this game has none, so the coins don't help
        // and the offer must lead to the cash tab.
        game.Tap("shirt");
        game.Tap("previous look");

        game.TapAndWait("购买");
        game.TapAndWait("获取资金");

        Assert.True(game.Shows("+50 (Cash)"));
    }

    [Fact]
    public void Looks_that_were_changed_elsewhere_are_not_written_over()
    {
        using var game = TestGame.WithMoney(0);
        OpenLooks(game);
        game.Press(Key.Escape);
        // Saves another gender behind the screen's back. If the second visit still held the
        // persona of the first, leaving it would write the old gender over this one.
        new Persona(game, Gender.Female).SavePreferences();

        OpenLooks(game);
        game.Press(Key.Escape);

        Assert.Equal(Gender.Female, game.Outfits.Player.Gender);
    }

    [Fact]
    public void The_first_visit_sells_nothing_and_leads_over_the_name_to_the_map_where_a_promotion_welcomes()
    {
        using var game = new TestGame();
        // The promotion is set before the game goes to the menu, with dates wide enough to include
        // the day of the test.
        game.Config.Change<ConfigBase>(config => config with
        {
            NoAdsOnPromotionDay = true,
            PromotionStart = "2000-01-01",
            PromotionEnd = "2100-01-01",
            PromotionCoins = 500,
            PromotionMessage = "A gift for you",
        });
        game.StartToMenu().TapAndWait("Start");
        game.Tap("female");
        game.Tap("eye");
        game.Tap("previous look");

        game.TapAndWait("购买");
        game.TapAndWait("Ok");
        game.AssertTextsFit();
        game.TapAndWait("DONE");
        game.TapAndWait("DONE");
        Assert.True(game.Shows("A gift for you"));
        game.TapAndWait("Ok");

        Assert.IsType<PlayerCareerLayer>(game.Top);
        // The 525 coins are the 25 of a new player and the 500 of the promotion, so the chosen
        // eyes cost nothing.
        Assert.Equal((Gender.Female, 525, false), (game.Outfits.Player.Gender, game.Coins, game.Ads.ShouldShowAds));
    }

    [Fact]
    public void The_plain_panel_offers_the_looks_of_the_chosen_gender_and_saves_only_when_told()
    {
        using var game = new TestGame();
        new LookPanelBench().Open(game);
        Run.For(0.3f, game);

        game.Tap("female");
        game.Tap("Shirt2Female");
        // Neither the gender nor the shirt may reach the saved outfit before SAVE is tapped.
        Assert.Equal(Gender.Male, game.Outfits.Player.Gender);
        game.Tap("SAVE");

        Assert.Equal("Shirt2Female", Worn(Persona.FromProfile(game), LookSetType.Shirt).LookName);
    }

    private static CustomisationSelectLayer OpenLooks(TestGame game)
    {
        game.TapAndWait("Looks");
        return Assert.IsType<CustomisationSelectLayer>(game.Top);
    }

    private static Look Worn(Persona persona, LookSetType type) => persona.GetLookForType(type)!;

    /// <summary>
    /// Lists the balances in the order of the enum, the same order as the sums due, so that Zip
    /// pairs each balance with its own currency.
    /// </summary>
    private static List<int> Balances(TestGame game) => [.. Enum.GetValues<CurrencyType>().Select(game.Wallet.CurrencyCount)];

    /// <summary>
    /// Copies the config with another currency for the pants; their prices and the other sets stay
    /// as they are.
    /// </summary>
    private static void PricePantsInTokens(TestGame game) => game.Config.Change<CustomisationConfig>(config => config with
    {
        LookSets = [.. config.LookSets.Select(set => set.Type != LookSetType.Pants
            ? set
            : set with { Looks = [.. set.Looks.Select(look => look with { Currency = CurrencyType.Diamonds })] })],
    });
}
