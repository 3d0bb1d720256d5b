namespace Vantaro.Tests;

public sealed partial class TestGame
{
    /// <summary>Opens a match and goes on to its first serve.</summary>
    public TableTennisMatchController OpenMatch(MatchParams setUp)
    {
        var scene = new MatchScene(setUp);
        setUp.SkipsIntro = true;
        OpenScene(scene);
        return scene.Starter.Match!;
    }

    /// <summary>Changes every row of the hit tables for all players.</summary>
    public void ChangeHitRows(Func<QualityRange, QualityRange> change)
    {
        Config.Change<HitParamsDB>(tables => tables with { Hits = [.. tables.Hits.Select(ChangeHit)] });

        Hit ChangeHit(Hit hit)
            => hit with { Ranges = [.. hit.Ranges.Select(range => range with { Ranges = [.. range.Ranges.Select(change)] })] };
    }

    /// <summary>Waits for the intro of a match that is open or loading, and taps it away as a player does.</summary>
    public void SkipIntro()
    {
        Run.Until(() => Scene.Find<IntroLayer>() is { IsAwaitingTouch: true }, this);
        Tap("Tap to start");
    }
}
