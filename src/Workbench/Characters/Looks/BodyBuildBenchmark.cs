/*
 * Times how long it takes to build the player's body meshes and counts their triangles, once in
 * the detail of a match and once in that of the menu. The local Build does the work for both kinds
 * of figure: the timings repeat it and take the median, the counts use its result.
 */
namespace Vantaro.Workbench;

public sealed class BodyBuildBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var outfit = game.Outfits.Player;
        yield return new("body.build.ms", MedianMilliseconds(9, () => Build(BodyDetail.Match)), "ms");
        yield return new("body.triangles", Build(BodyDetail.Match), "triangles");
        yield return new("body.build.menu.ms", MedianMilliseconds(5, () => Build(BodyDetail.Menu)), "ms");
        yield return new("body.menu.triangles", Build(BodyDetail.Menu), "triangles");

        // A new BodyMeshes for each call keeps one run from reusing pieces that an earlier
        // instance holds. The sum also forces every piece to be visited.
        int Build(BodyDetail detail) => new BodyMeshes(game.Content).For(outfit, detail).Sum(piece => piece.Mesh.TriangleCount);
    }
}
