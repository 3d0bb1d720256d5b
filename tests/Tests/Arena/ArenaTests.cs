/*
 * Checks the arenas' configuration and the hall that shows it, down to its crowd, along with the
 * size of a far ball. Some tests read the arenas as data, for which Settings flattens the nested
 * customizations into one dictionary; others put a Hall into the scene, call ShowArena and read
 * the materials, light and crowd back. xUnit creates the class anew for each test, so no hall or
 * setting carries over through the game field.
 */
namespace Vantaro.Tests;

public sealed class ArenaTests : IDisposable
{
    private readonly TestGame game = new();

    private IReadOnlyList<ObjectLookCustomization> Arenas => game.Config.Get<ArenaCustomizations>().Arenas;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_halls_of_the_career_grow_from_group_to_group_and_only_the_last_match_is_played_in_gold()
    {
        var hall = game.Scene.Add(new Hall());
        // Lists the arena of every match in order. A round's own arena goes before that of its
        // stage, and a stage without rounds counts as one match.
        var matches = game.Career.Ladder.Stages
            .SelectMany(stage => stage.SubStages.Select(round => round.ArenaName ?? stage.ArenaName).DefaultIfEmpty(stage.ArenaName))
            .ToArray();
        // Keeps the first match of each run in the same arena, so A A B B becomes A B, and
        // measures the crowd there.
        var halls = matches.Where((name, index) => index == 0 || name != matches[index - 1]).Select(CrowdOf).ToArray();

        Assert.Equal(7, halls.Length);
        // IndexOf finds the first gold match, so if that is the last match there is no other.
        Assert.Equal(matches.Length - 1, Array.IndexOf(matches, "Arena7-Gold"));
        Assert.DoesNotContain(game.Config.Get<MultiplayerRooms>().Rooms, room => room.ArenaName == "Arena7-Gold");
        foreach (var (before, after) in halls.Zip(halls.Skip(1)))
            Assert.True(before.Seats < after.Seats && before.Loudness < after.Loudness);

        (float Seats, float Loudness) CrowdOf(string name)
        {
            // All arenas are shown by the same hall, so its values must be read before the next
            // call changes them.
            hall.ShowArena(name);
            return (hall.Crowd.Material.GetValue("occupancy").X, hall.Crowd.Loudness);
        }
    }

    [Fact]
    public void Every_arena_sets_the_same_things_of_parts_that_exist_so_none_leaves_a_colour_behind()
    {
        var hall = game.Scene.Add(new Hall());

        foreach (var arena in Arenas)
        {
            // Switching arenas overwrites just what the new one names. A setting missing from one
            // arena would keep the value of the arena before it.
            Assert.Equal(Settings(Arenas[0]).Keys.Order(), Settings(arena).Keys.Order());
            foreach (var ((part, _), property) in Settings(arena))
            {
                // The lookup must ignore case, pass over unknown names and find exactly one part.
                Assert.Single(hall.Customizer.GetTransformListForNames([part.ToUpperInvariant(), "no such part"]));
                if (property.Type == ObjectLookCustomization.MaterialPropertyType.TextureType)
                    Assert.NotNull(game.Scenery.FindTexture(property.TextureName));
            }
        }
    }

    [Fact]
    public void Ball_table_and_floor_can_be_told_apart_without_colour_vision()
    {
        var ball = game.Config.Get<BallLookConfig>().Color;
        foreach (var settings in Arenas.Select(Settings))
        {
            var table = settings[("table", "tint0")].ColorValue;
            var floor = settings[("floor", "tint0")].ColorValue;
            // A contrast ratio runs from 1 to 21, which is 1.05 / 0.05 for white on black. The
            // lighter colour must come first, as the other way round the ratio falls below 1 and
            // out of the range.
            Assert.InRange(Contrast(ball, table), 4.3f, 21);
            Assert.InRange(Contrast(ball, floor), 8, 21);
            Assert.InRange(Contrast(table, floor), 1.9f, 21);
        }
    }

    [Fact]
    public void A_hall_in_a_view_has_a_look_and_a_light_of_its_own_and_an_unknown_arena_is_the_first()
    {
        var hall = game.Scene.Add(new Hall());
        var (firstTable, firstLight) = (hall.TableModel.Top.GetValue("tint0"), game.Scene.Lighting);
        var view = game.Scene.Add(new OffscreenView(64, 64));
        var card = view.Add(new Hall());

        card.ShowArena("Arena4-Wood");
        Assert.NotEqual(firstTable, card.TableModel.Top.GetValue("tint0"));
        Assert.NotEqual(firstLight, view.Lighting);
        // The card's new arena must not have touched the hall or the light of the scene around it.
        Assert.Equal((firstTable, firstLight), (hall.TableModel.Top.GetValue("tint0"), game.Scene.Lighting));

        card.ShowArena("Nowhere");
        // The card is back to the look that the hall has had from the start without any ShowArena,
        // so that is the first arena's.
        Assert.Equal((firstTable, firstLight), (card.TableModel.Top.GetValue("tint0"), view.Lighting));
    }

    [Fact]
    public void Each_seat_keeps_one_whole_spectator_however_often_the_crowd_is_mixed()
    {
        // Seats that touch each other, each of two triangles with vertices of their own.
        Vector2[] corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 0), new(1, 1), new(0, 1)];
        // Forty seats of six vertices, each seat one unit wide and beside the last. Neighbours
        // share positions but no vertices, so seats can't be told apart by position alone.
        Vertex[] vertices =
        [
            .. Enumerable.Range(0, 40)
                .SelectMany(_ => corners, (seat, uv) => new Vertex(new(seat + uv.X, uv.Y, 0), Vector3.UnitZ) { Uv = uv }),
        ];
        var mesh = new Mesh(vertices, [.. Enumerable.Range(0, vertices.Length)]);

        for (var round = 0; round < 2; round++)
        {
            // The second round mixes a mesh whose texture coordinates have been changed already,
            // so the setter must not build on them as if they were fresh.
            new CrowdSetter(NumSeats: 4, NumPlacesInTexture: 8).SetRandomCrowd(mesh, game.Random);

            // Eight places lie side by side in the texture, so scaling by 8 makes each one unit
            // wide. A seat with spectator 2 runs from 0.25 to 0.375, which becomes 2 to 3; less
            // its first corner, the plain corners remain.
            var seats = mesh.Vertices.ToArray().Select(vertex => vertex.Uv * new Vector2(8, 1)).Chunk(corners.Length).ToArray();
            Assert.All(seats, seat => Assert.Equal(corners, seat.Select(uv => uv - seat[0])));
            // Just the first four of the eight places are in use, and among forty seats each of
            // them turns up.
            Assert.Equal([0, 1, 2, 3], seats.Select(seat => seat[0].X).Distinct().Order());
        }
    }

    [Fact]
    public void A_cheer_is_not_cut_short_by_a_weaker_one_and_ebbs_to_the_mood()
    {
        var crowd = game.Scene.Add(new Hall()).Crowd;

        crowd.Cheer(1, seconds: 1);
        // Weaker and shorter: if it replaced the first cheer, the excitement would have dropped by
        // 0.9.
        crowd.Cheer(0.3f, seconds: 0.1f);
        Run.For(0.9f, game);
        Assert.Equal(1, crowd.Excitement, 0.001f);

        Run.For(3, game);
        Assert.Equal(crowd.Mood, crowd.Excitement, 0.001f);
    }

    [Fact]
    public void A_far_ball_is_never_too_small_to_be_seen()
    {
        var ball = game.Scene.Add(new BallModel { HasShadow = false, Transform = { Position = new(0, 1, 30) } });
        var queue = new RenderQueue(GraphicsQuality.Lowest);
        var size = new Vector2(640, 360);

        // Fill works out the world matrix for the given picture size, and that is where a far ball
        // is enlarged.
        queue.Fill(ball, game.Scene.Camera, size);

        // Takes the ball's left and right ends through that matrix to the screen; their distance
        // is its width in pixels.
        var left = game.Scene.Camera.WorldToScreen(Vector3.Transform(-Vector3.UnitX, queue.Items[0].World), size);
        var right = game.Scene.Camera.WorldToScreen(Vector3.Transform(Vector3.UnitX, queue.Items[0].World), size);
        Assert.InRange(right.X - left.X, 5, 5.5f);
    }

    /// <summary>
    /// Keyed by part and property. ToDictionary throws if an arena sets the same property of a part
    /// twice, so that fails the tests too.
    /// </summary>
    private static Dictionary<(string Part, string Name), ObjectLookCustomization.MaterialProperty> Settings(ObjectLookCustomization arena)
        => (from change in arena.Customizations
            from part in change.NamesOfObjectsToCustomize
            from property in change.PropertiesToChange
            select ((part, property.PropertyName), property)).ToDictionary();

    private static float Contrast(Color light, Color dark) => (Luminance(light) + 0.05f) / (Luminance(dark) + 0.05f);

    /// <summary>
    /// The weights hold for linear light, hence Linear and not the stored colour values.
    /// </summary>
    private static float Luminance(Color color) => Vector3.Dot(color.Linear, new(0.2126f, 0.7152f, 0.0722f));
}
