namespace Vantaro.Workbench;

/// <summary>Measures what is drawn of a match: how near the rackets come to the ball, and how far soles slide over the floor.</summary>
public sealed class MatchWatch(TableTennisMatchController match) : GameComponent
{
    /// <summary>The frame in which a contact is seen is looked for among so many before the hit and after it.</summary>
    private const int FramesAroundHit = 2;

    private const int FramesBetweenHitches = 150;
    private const float HitchSeconds = 0.15f;

    private readonly Queue<(float Near, float Far)> lastGaps = new();
    private readonly List<SoleWatch> soles = [];
    private int seenFlight;
    private int hitterTag;
    private int framesSinceHit = int.MinValue;

    /// <summary>For each hit, from the middle of the blade to the middle of the ball in the nearest frame.</summary>
    public List<double> Gaps { get; } = [];

    public IEnumerable<double> Slides => soles.SelectMany(sole => sole.Slides);

    protected override int Order => FrameOrder.Overlays;

    /// <summary>A person who is used to the game plays on a machine of 30 to 90 frames a second, with a hitch now and then.</summary>
    public static MatchWatch OverHits(Game game, int count, int opponent = 15)
    {
        var setUp = MatchParams.CreateAgainst(game, opponent);
        (setUp.GamesToWinMatch, setUp.SkipsIntro) = (int.MaxValue, true);
        var match = game.Scene.Add(new TableTennisGameStartScript(loadArena: false)).StartMatch(setUp);
        game.Scene.Add(new ScriptedPlayer { TimingSpread = 0.06f });
        var watch = game.Scene.Add(new MatchWatch(match));
        for (var frames = new Random(1); watch.Gaps.Count < count;)
            game.Frame(frames.Next(FramesBetweenHitches) == 0 ? HitchSeconds : frames.Range(1 / 90f, 1 / 30f));
        return watch;
    }

    protected override void OnCreate()
    {
        foreach (var model in new[] { ModelOf(0), ModelOf(1) })
            soles.AddRange(Add(new SoleWatch(model, Joint.FootL)), Add(new SoleWatch(model, Joint.FootR)));
    }

    protected override void LateUpdate()
    {
        lastGaps.Enqueue((GapOf(0), GapOf(1)));
        if (lastGaps.Count > 2 * FramesAroundHit + 1)
            lastGaps.Dequeue();

        if (match.Ball is { IsBallInGame: true, PlayerThatHitBall: { } hitter } ball && ball.FlightSequence.Revision != seenFlight)
        {
            seenFlight = ball.FlightSequence.Revision;
            (hitterTag, framesSinceHit) = (hitter.TeamTag, 0);
        }
        else if (++framesSinceHit == FramesAroundHit)
            Gaps.Add(lastGaps.Min(gaps => hitterTag == 0 ? gaps.Near : gaps.Far));
    }

    private PersonaModel ModelOf(int tag) => match.GetAvatar(tag).Character.Look.Model;

    private float GapOf(int tag)
    {
        var model = ModelOf(tag);
        var blade = Vector3.Transform(RacketGrip.Blade, model.Bones[(int)Joint.HandR] * model.Transform.Matrix);
        return Vector3.Distance(blade, match.BallLook.Transform.Position);
    }
}
