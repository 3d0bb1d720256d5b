namespace Vantaro.Workbench;

/// <summary>The rival plays nothing but lobs, and the player smashes them.</summary>
public sealed class SmashBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 0);
        Match.Add(ShotChanger.Lobbing(Match.GetPlayer(1)));
    }
}

/// <summary>The player's returns fly high, and the player backs away from the rival's smash.</summary>
public sealed class LobBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 12);
        Match.Add(ShotChanger.Lobbing(Player));
    }
}
