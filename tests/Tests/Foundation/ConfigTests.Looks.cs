/*
 * Checks the shipped customisation data for consistency: looks against their look sets and the
 * body meshes, opponents' outfits against the looks they name, and equipment against the look it
 * puts on a player. Each test creates and disposes its own TestGame and loops over the shipped
 * records, so a record added to the config is covered without a new test case.
 */
namespace Vantaro.Tests;

public sealed partial class ConfigTests
{
    [Fact]
    public void Every_look_shows_known_parts_of_its_own_type_alone()
    {
        using var game = new TestGame();
        var catalogue = game.Config.Get<CustomisationConfig>();
        foreach (var set in catalogue.LookSets)
        {
            Assert.Distinct(set.Looks.Select(look => look.LookName));
            Assert.All(set.Looks, look => Assert.Equal(set.Type, look.Type));
            // Nothing has been equipped on these new personas, yet both genders must get a look of
            // this type.
            Assert.All(Enum.GetValues<Gender>(), gender => Assert.NotNull(new Persona(game, gender).GetLookForType(set.Type)));
            foreach (var name in set.Looks.SelectMany(look => look.LookProperties, (_, part) => part.ModelName))
            {
                Assert.Contains(name, game.BodyMeshes.Parts);
                // Comparing with a one-element list checks two things: the set's own type claims
                // the part, and no second type does.
                Assert.Equal([set.Type], Enum.GetValues<LookSetType>().Where(type => catalogue.IsPartOfType(name, type)));
            }
        }
    }

    [Fact]
    public void Every_opponent_has_an_outfit_that_differs_from_the_one_before_in_shirt_and_hair()
    {
        using var game = new TestGame();
        var catalogue = game.Config.Get<CustomisationConfig>();
        // IsType also rejects null, so a player whose LookName leads to no outfit fails here.
        var outfits = game.Config.Get<PlayerDB>().Players
            .Select(player => Assert.IsType<AIPlayerLook>(game.Config.Get<AILooksDB>().GetAiLook(player.LookName)))
            .ToList();

        foreach (var outfit in outfits)
        {
            var looks = Enum.GetValues<LookSetType>().Select(type => outfit.GetLook(type, catalogue)).OfType<Look>();
            // The order counts too: LookComponents must follow the LookSetType values. A component
            // that finds no look, or one for the other gender, is missing on the right and fails.
            Assert.Equal(outfit.LookComponents, looks.Where(look => look.Condition.Gender == outfit.Gender).Select(look => look.LookName));
        }
        // Outfits A, B, C are compared as (A, B) and (B, C); the last is not compared with the
        // first.
        foreach (var (before, next) in outfits.Zip(outfits.Skip(1)))
        {
            Assert.NotEqual(Main(before, LookSetType.Shirt).ColourRed, Main(next, LookSetType.Shirt).ColourRed);
            Assert.NotEqual(Main(before, LookSetType.Hair), Main(next, LookSetType.Hair));
        }

        LookProperty Main(AIPlayerLook outfit, LookSetType type) => outfit.GetLook(type, catalogue)!.LookProperties[0];
    }

    [Theory]
    [InlineData(ItemType.Racket, LookSetType.Racket)]
    [InlineData(ItemType.Shoe, LookSetType.Shoes)]
    public void Every_piece_of_equipment_has_a_free_look_for_both_genders(ItemType itemType, LookSetType lookType)
    {
        using var game = new TestGame();
        foreach (var item in game.Config.Get<StoreItemsConfig>().GetItemsForType(itemType, ignoreAvailability: true))
        {
            foreach (var persona in Enum.GetValues<Gender>().Select(gender => new Persona(game, gender)))
            {
                persona.Equip(item);
                // A prefix is enough, so the look's name may carry an ending after the item's.
                Assert.StartsWith(item.CustomisationLookName, persona.GetLookForType(lookType)!.LookName);
                Assert.True(persona.GetLookForType(lookType)!.IsFree);
            }
        }
    }
}
