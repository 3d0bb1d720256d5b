/*
 * Checks which looks a character ends up wearing, from saved choices, purchases, changes of
 * gender, online data and items lent for a match. Wearing builds a persona from look names, and
 * tests compare its names or outfit parts with those of a persona or model made by the code under
 * test. The expected side lists the deviations alone; everything else comes from the defaults of
 * that gender. Purchases and saved items live in the profile of the test's game, from which
 * StartAgain continues.
 */
namespace Vantaro.Tests;

public sealed class LookTests : IDisposable
{
    private readonly TestGame game = new();

    private CustomisationConfig Catalogue => game.Config.Get<CustomisationConfig>();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Shirt4", Gender.Female, "Shirt4Female")]
    [InlineData("Shirt4Female", Gender.Male, "Shirt4")]
    [InlineData("Shirt4Female", Gender.Female, "Shirt4Female")]
    [InlineData("Shirt99", Gender.Male, null)]
    public void A_look_is_found_by_the_name_of_either_variant(string name, Gender gender, string? expected)
        => Assert.Equal(expected, Catalogue.GetLookSetForType(LookSetType.Shirt)!.GetLookByName(name, gender)?.LookName);

    /// <summary>
    /// The number is an index into the list and not part of the name. Both variants share that
    /// list: 2 is Shirt2, 3 a woman's shirt and 6 Shirt4. Whatever may not be worn, or lies outside
    /// the list, falls back to Shirt1.
    /// </summary>
    [Theory]
    [InlineData(2, false, "Shirt2")]    // free
    [InlineData(6, true, "Shirt4")]
    [InlineData(6, false, "Shirt1")]    // never bought
    [InlineData(3, false, "Shirt1")]    // a woman's
    [InlineData(999, false, "Shirt1")]
    [InlineData(-1, false, "Shirt1")]
    public void A_saved_look_is_worn_only_if_the_player_may(int savedIndex, bool ownsShirt4, string expected)
    {
        if (ownsShirt4)
            game.Inventory.BuyItem("Shirt4");
        game.PlayerSettings.SaveLookProperty(savedIndex, LookSetType.Shirt);

        Assert.Equal(expected, Persona.FromProfile(game).GetLookForType(LookSetType.Shirt)!.LookName);
    }

    [Fact]
    public void Chosen_looks_and_equipment_are_worn_after_a_new_start()
    {
        var persona = Wearing(Gender.Female, "Skin5Female", "Hair3Female", "Shirt3Female");
        persona.SavePreferences();
        game.PlayerSettings.SetUsedItem(ItemType.Racket, "paddle3");
        game.PlayerSettings.SetUsedItem(ItemType.Shoe, "shoe5");

        using var next = game.StartAgain();

        // Types that were not chosen appear with their first look. The used shoe is saved without
        // a gender and comes out as the woman's variant, Shoes5Female.
        Assert.Equal(
            ["Face1Female", "Skin5Female", "Hair3Female", "Eyes1Female", "Shirt3Female", "Pants1Female", "Shoes5Female", "Racket3"],
            Names(Persona.FromProfile(next)));
    }

    [Fact]
    public void What_was_only_tried_on_goes_back_to_the_saved_look()
    {
        Wearing(Gender.Male, "Shirt3").SavePreferences();
        game.Inventory.BuyItem("Pants4");
        // Three kinds of change: Shirt9 was never bought and goes back to the saved Shirt3, Pants4
        // was bought but not saved and stays, and so does Skin2.
        var persona = Wearing(Gender.Male, "Shirt9", "Pants4", "Skin2");

        persona.InitToOwned();

        Assert.Equal(Names(Wearing(Gender.Male, "Shirt3", "Pants4", "Skin2")), Names(persona));
    }

    [Fact]
    public void A_change_of_gender_keeps_what_it_can_and_the_way_back_gives_the_same_picture()
    {
        var man = Wearing(Gender.Male, "Skin4", "Hair12", "Shirt9", "Shoes3", "Racket6");
        var model = game.Scene.Add(new PersonaModel(BodyDetail.Menu));
        // One instance has to serve both directions. Hair12 has no place in the woman's expected
        // outfit, yet must be back after the second switch.
        var genderSwitch = new GenderSwitch(game);

        var woman = genderSwitch.Switch(man, Gender.Female);
        // Dresses the same model first as the man, so parts left over from him would show up in
        // the comparison with the woman's outfit.
        model.ApplyLooksForPersona(man);
        model.ApplyLooksForPersona(woman);
        var counterpart = Wearing(Gender.Female, "Skin4Female", "Shirt9Female", "Shoes3Female", "Racket6");
        Assert.Equal<LookProperty>(counterpart.ToOutfit().Parts, model.Outfit.Parts);

        model.ApplyLooksForPersona(genderSwitch.Switch(woman, Gender.Male));
        Assert.Equal<LookProperty>(man.ToOutfit().Parts, model.Outfit.Parts);
    }

    [Fact]
    public void An_online_opponent_wears_what_we_do_not_own_and_defaults_for_nonsense()
    {
        var online = new MultiplayerParams
        {
            RemoteLookGender = 1,
            RacketId = "paddle7",
            ShoesId = "paddle7",
            RemoteLooks = [Sent(LookSetType.Shirt, 23), Sent(LookSetType.Hair, int.MaxValue), Sent((LookSetType)77, 1)],
        };

        var opponent = game.Scene.Add(new RemotePlayerLookInitialiser(online));

        Assert.Equal<LookProperty>(Wearing(Gender.Female, "Shirt12Female", "Racket7").ToOutfit().Parts, opponent.Model.Outfit.Parts);

        static CharacterLookProperty Sent(LookSetType type, int index) => new() { Type = (int)type, ActiveIndex = index };
    }

    [Fact]
    public void A_match_that_lends_a_racket_leaves_the_own_shoes_on()
    {
        game.PlayerSettings.SetUsedItem(ItemType.Shoe, "shoe2");
        var match = MatchParams.CreateDefault(game);
        // The lent racket replaces the racket alone; the shoes still come from the profile.
        match.RacketOverride = new("Carbon");

        var player = game.Scene.Add(new HumanPlayerLookInitialiser(match));

        Assert.Equal<LookProperty>(Wearing(Gender.Male, "Shoes2", "Racket6").ToOutfit().Parts, player.Model.Outfit.Parts);
    }

    [Fact]
    public void A_player_who_is_hidden_and_shown_again_has_one_body_and_nothing_is_meshed_without_a_window()
    {
        var opponent = game.Scene.Add(new AiPlayerLookInitialiser(null));

        opponent.IsEnabled = false;
        opponent.IsEnabled = true;
        Run.Frames(2, game);

        // Disabling and enabling must not add a second character model, and the one that remains
        // still needs its parts. The mesh count of 0 shows that an outfit alone triggers no
        // meshing.
        Assert.NotEmpty(Assert.Single(opponent.FindAll<CharacterModel>()).Outfit.Parts);
        Assert.Equal(0, game.BodyMeshes.Count);
    }

    private static string[] Names(Persona persona) => [.. persona.MyConfig.Select(selection => selection.SelectedLook!.LookName)];

    /// <summary>
    /// Puts looks on without asking whether they are owned. Single makes a misspelt or ambiguous
    /// name throw at once instead of quietly leaving a default in place.
    /// </summary>
    private Persona Wearing(Gender gender, params string[] names)
    {
        var persona = new Persona(game, gender);
        foreach (var name in names)
            persona.ChangeLook(Catalogue.LookSets.SelectMany(set => set.Looks).Single(look => look.LookName == name));
        return persona;
    }
}
