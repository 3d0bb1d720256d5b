/*
 * Checks the target on the table: which contacts count, how it slides and flashes, and how one
 * kind follows another. The first three tests share a highlight that stands in a fresh game for
 * each case, and advance it by running frames. The last one needs no scene, as TargetSequence only
 * draws definitions and counts hits.
 */
namespace Vantaro.Tests;

public sealed class TargetTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly TabletopHighlight highlight;

    public TargetTests() => highlight = game.Scene.Add(new TabletopHighlight());

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.25f, 1, true)]
    [InlineData(0.5f, 1.25f, true)] // a corner
    [InlineData(0.51f, 1, false)]
    [InlineData(0.25f, 0.74f, false)]
    [InlineData(0.25f, -1, false)] // the own half
    public void A_contact_counts_up_to_the_edge(float x, float z, bool isInside)
    {
        var contact = new Vector3(x, Table.TabletopY, z);
        // Without a target shown, no contact may count, not even one that is inside a moment
        // later.
        Assert.False(highlight.IsHighlightHit(contact));
        // Half the size lies on each side of the centre: x reaches from 0 to 0.5 and z from 0.75
        // to 1.25. So the corner (0.5, 1.25) is in, while x = 0.51 and z = 0.74 are out.
        highlight.ShowHighlight(new() { PositionOnTable = new(0.25f, 1), Width = 0.5f, Height = 0.5f }, TabletopHighlight.Waiting);
        Assert.Equal(isInside, highlight.IsHighlightHit(contact));
    }

    [Fact]
    public void A_target_slides_to_and_fro_on_the_table_and_stands_still_once_it_is_hit()
    {
        var sliding = new HighlightDefinition { PositionOnTable = new(0, 1), Width = 0.5f, Height = 0.4f, ShouldMove = true };
        // The limit of 9 lies far beyond the table, so the target must turn where its own edge
        // meets the table's, half its width of 0.25 before HalfWidth. The Y range is a share of
        // the half length, and its equal ends pin the target there.
        sliding = sliding with { Speed = Vector2.One, XMoveRange = new(-0.2f, 9), YMoveRange = new(0.7f, 0.7f) };
        highlight.ShowHighlight(sliding, Color.White);
        var places = new List<Vector2>();
        for (var frame = 0; frame < 180; frame++)
        {
            Run.Frames(1, game);
            places.Add(highlight.HighlightPosition);
        }
        Assert.Equal((-0.2f, Table.HalfWidth - 0.25f), (places.Min(place => place.X), places.Max(place => place.X)));
        Assert.All(places, place => Assert.Equal(0.7f * Table.HalfLength, place.Y));

        highlight.SetHighlightHit(TabletopHighlight.Scored);
        Run.For(0.2f, game);
        Assert.Equal(places[^1], highlight.HighlightPosition);
    }

    [Fact]
    public void A_flash_ends_in_a_pause_too_but_never_repaints_the_next_target()
    {
        highlight.ShowHighlight(new() { Text = "Backspin" }, Palette.Yellow);
        // The flash has to end by a clock that the pause does not stop.
        game.Clock.TimeScale.IsPaused = true;
        highlight.FlashColor(Palette.Yellow, Palette.Red, 0.5f);
        Assert.Equal(Palette.Red, highlight.Color);
        Run.For(0.6f, game);
        Assert.Equal((Palette.Yellow, true), (highlight.Color, game.Shows("下旋球")));

        highlight.FlashColor(Palette.Yellow, Palette.Red, 0.5f);
        // The new target comes while the second flash is still running. When its 0.5 seconds are
        // over, it must not bring back yellow.
        highlight.ShowHighlight(new(), Palette.Blue);
        Run.For(0.6f, game);
        Assert.Equal(Palette.Blue, highlight.Color);
    }

    [Fact]
    public void Kinds_of_target_follow_each_other_by_hits_and_the_last_one_stays()
    {
        // Equal ends in each range leave nothing to chance, so exact places can be expected
        // whatever the seed.
        var corner = new TargetDefinition { X = new(5, 5), Width = new(1, 1), Height = new(0.5f, 0.5f), HitsBeforeContinue = 2 };
        var deep = new TargetDefinition { AlternateTopBackSpin = true, TopHeight = new(0.2f, 0.2f), HitsBeforeContinue = 1 };
        var targets = new TargetSequence([corner, deep], new Random(1));
        var drawn = new List<Vector3>();
        for (var hit = 0; hit < 4; hit++)
        {
            // Dividing by the half sizes of the table turns the place into shares of them. The
            // third component is only there for the comparison.
            drawn.Add(new Vector3(targets.Draw().PositionOnTable / new Vector2(Table.HalfWidth, Table.HalfLength), 0));
            targets.CountHit();
        }
        Assert.All(drawn[..2], place => Near.Equal(new(0.5f, 0.25f, 0), place));
        // Two hits finish the corner, so draws 0 and 1 show it and draw 2 the deep target. The
        // third hit finishes that one as well, but nothing follows it, and draw 3 repeats it.
        Assert.All(drawn[2..], place => Near.Equal(new(0, 0.9f, 0), place));
    }
}
