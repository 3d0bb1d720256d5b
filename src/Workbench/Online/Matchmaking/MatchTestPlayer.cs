namespace Vantaro.Workbench;

/// <summary>A kind of simulated player.</summary>
/// <param name="Name">May be empty.</param>
/// <param name="SkillLevel">The lobby rating.</param>
/// <param name="TimeToWaitTillActive">Seconds before one of this kind comes.</param>
/// <param name="Search">The phases of the search.</param>
public sealed record PlayerDescription(string Name, float SkillLevel, FloatRange TimeToWaitTillActive, ConnectionDescription Search);

/// <summary>A simulated player who searches as the ranked lobby does, and notes how long it took.</summary>
public sealed class MatchTestPlayer(PlayerDescription desc, TesselClone tesselClone) : GameComponent
{
    private double startTime;
    private FakeRoom? room;

    public string Name => desc.Name;
    public float SkillLevel => desc.SkillLevel;
    public bool IsConnected => room is { IsInMatch: true };
    public float ConnectDuration { get; private set; }

    public void SetConnected(FakeRoom joined)
    {
        room = joined;
        if (joined.IsInMatch)
            ConnectDuration = (float)(Game.Clock.Time - startTime);
    }

    protected override void OnEnable()
    {
        startTime = Game.Clock.Time;
        tesselClone.Lobby.Add(this);
        StartTask(Search());
    }

    private IEnumerator<Wait> Search()
    {
        foreach (var phase in desc.Search.Cycles())
        {
            for (var tryIndex = 0; tryIndex <= phase.NumConnectionTries; tryIndex++)
            {
                if (tryIndex > 0)
                    yield return Wait.Seconds(phase.TimeBetweenConnectTries);
                var window = phase.WindowAt(tryIndex);
                yield return Wait.For(tesselClone.JoinRandomRoom(this, new(SkillLevel - window, SkillLevel + window)));
                if (IsConnected)
                    yield break;
            }

            var own = new FakeRoom($"{Name}-Room", SkillLevel);
            yield return Wait.For(tesselClone.CreateRoom(this, own));
            yield return Wait.Seconds(phase.WaitInRoom.Random(Game.Random));
            if (IsConnected)
                yield break;
            tesselClone.RemoveRoom(own);
            room = null;
        }
    }
}
