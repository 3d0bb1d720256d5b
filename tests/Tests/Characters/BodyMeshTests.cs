/*
 * Checks the geometry of bodies: that a surface net closes and faces outwards, that body parts are
 * soundly weighted, that hair swings and settles, and that a bent arm keeps its volume. The tests
 * work on vertices and matrices directly and draw nothing. Where a mesh has to follow a pose, the
 * joint matrices are set first, HelperBones.Pose derives the helper bones from them, and only then
 * are the vertices skinned.
 */
namespace Vantaro.Tests;

public sealed class BodyMeshTests
{
    [Fact]
    public void A_field_becomes_a_closed_mesh_that_lies_on_it_and_faces_outwards()
    {
        var egg = new EggSolid { At = new(0.3f, 1, 0), Radii = new(0.1f, 0.2f, 0.15f) };
        var field = egg.Build(new SolidLibrary(ImmutableDictionary<string, Solid>.Empty));

        var net = new SurfaceNet(field, cell: 0.03f);

        // Divided by the radii, the egg becomes a unit sphere, so a vertex on its surface has
        // length 1 along any axis.
        Assert.All(net.Positions, position => Assert.Equal(1, ((position - egg.At) / egg.Radii).Length(), 0.005f));
        var triangles = net.Indices.Chunk(3).ToList();
        // Collects directed edges: corners 0, 1, 2 give 0→1, 1→2 and 2→0. In a closed mesh the
        // neighbour runs along a shared edge the other way, so 1→0 must be there too.
        var edges = triangles.SelectMany(corners => corners.Select((corner, i) => (From: corner, To: corners[(i + 1) % 3]))).ToHashSet();
        // Needed because the check on all edges would pass for a mesh without triangles.
        Assert.NotEmpty(edges);
        Assert.All(edges, edge => Assert.Contains((edge.To, edge.From), edges));
        Assert.All(triangles, corners =>
        {
            var a = net.Positions[corners[0]];
            var b = net.Positions[corners[1]];
            var c = net.Positions[corners[2]];
            // The egg is convex, so the way from its centre to a corner points outwards. With c
            // before b in the cross product, triangles have to run clockwise when seen from
            // outside in right-handed axes.
            Assert.True(Vector3.Dot(Vector3.Cross(c - a, b - a), a - egg.At) > 0);
        });
    }

    [Theory]
    [InlineData(Gender.Male)]
    [InlineData(Gender.Female)]
    public void Every_part_gives_meshes_that_are_wholly_carried_by_bones_and_built_only_once(Gender gender)
    {
        using var game = new TestGame();
        var parts = game.BodyMeshes.Parts.Keys.Select(name => new LookProperty { ModelName = name, ColourRed = Color.White });
        var everything = new Outfit { Gender = gender, Parts = [.. parts] };

        var pieces = game.BodyMeshes.For(everything, BodyDetail.Crowd);

        Assert.All(pieces, piece =>
        {
            Assert.True(piece.Mesh.TriangleCount > 10, piece.Part.ModelName);
            Assert.DoesNotContain(piece.Mesh.Vertices.ToArray(), vertex => !IsSound(vertex));
        });
        // Asking again under another outfit name must give the same pieces, so the name may not
        // influence which meshes are chosen.
        Assert.Equal(pieces, game.BodyMeshes.For(everything with { Name = "Twin" }, BodyDetail.Crowd));

        // Weights that do not add up to 1 would pull a vertex towards the origin or push it away
        // once it is skinned. One finite length covers position and normal together, since a NaN
        // or an infinity in either carries through.
        static bool IsSound(Vertex vertex)
            => Math.Abs(Vector4.Sum(vertex.Weights) - 1) < 0.001f && float.IsFinite((vertex.Position + vertex.Normal).Length());
    }

    [Fact]
    public void A_ponytail_lags_behind_a_step_aside_and_comes_to_rest()
    {
        var swing = new HairSwing();
        var tip = new Vector3(0, 1.4f, -0.24f);
        var aside = Matrix4x4.CreateTranslation(0.1f, 0, 0);
        // Lets the hair settle at the starting place, so the next call sees a sudden step of 0.1
        // to the side.
        swing.Follow(Matrix4x4.Identity, ScratchGame.FrameSeconds);

        var tips = Enumerable.Range(0, 180).Select(_ => Vector3.Transform(tip, swing.Follow(aside, ScratchGame.FrameSeconds))).ToList();

        // The tip is measured relative to the head: just after the step it hangs back by more than
        // half of the 0.1, and at rest it is back at 0 rather than at 0.1.
        Assert.InRange(tips[0].X, -0.1f, -0.05f);
        Assert.Equal(0, tips[^1].X, 0.001f);
    }

    [Fact]
    public void A_bent_and_twisted_arm_keeps_its_thickness()
    {
        using var game = new TestGame();
        var bones = new Matrix4x4[HelperBones.TotalCount];
        var elbow = Skeleton.Rest(Joint.ForeR);
        Array.Fill(bones, Matrix4x4.Identity);
        // Moves the elbow to the origin, twists by 1.4 radians (about 80°) along the arm, bends by
        // 1.9 (about 109°) and moves back, so the elbow itself stays put. Forearm and hand share
        // the matrix and turn as one piece.
        bones[(int)Joint.ForeR] = bones[(int)Joint.HandR] = Matrix4x4.CreateTranslation(-elbow)
            * Matrix4x4.CreateFromAxisAngle(Skeleton.ArmDirection, 1.4f)
            * Matrix4x4.CreateFromAxisAngle(Skeleton.PalmDirection, 1.9f)
            * Matrix4x4.CreateTranslation(elbow);

        HelperBones.Pose(bones, Matrix4x4.Identity);

        var aroundElbow = game.BodyMeshes.For(game.Outfits.Player, BodyDetail.Match)
            .SelectMany(piece => piece.Mesh.Vertices.ToArray())
            .Where(vertex => Vector3.Distance(vertex.Position, elbow) < 0.06f);
        // Blending strongly turned bones tends to draw the skin in towards the joint. The nearest
        // skinned vertex must therefore keep a distance of at least 0.036 from the elbow.
        Assert.InRange(aroundElbow.Min(vertex => Vector3.Distance(Skinned(vertex), elbow)), 0.036f, 0.05f);

        Vector3 Skinned(Vertex vertex) => Enumerable.Range(0, 4)
            .Select(i => Vector3.Transform(vertex.Position, bones[(int)vertex.Bones[i]]) * vertex.Weights[i])
            .Aggregate(Vector3.Add);
    }
}
