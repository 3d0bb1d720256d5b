namespace Vantaro.Tests;

public sealed partial class TestGame
{
    /// <summary>Opens a match and goes on to its first serve.</summary>
    public TableTennisMatchController OpenMatch(MatchParams setUp)
    {
        var scene = new MatchScene(setUp);
        OpenScene(scene);
        return scene.Starter.Match!;
    }
}
