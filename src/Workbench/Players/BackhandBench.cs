namespace Vantaro.Workbench;

/// <summary>The rival plays every ball at the player's body or backhand, where the player is most in the ball's way.</summary>
public sealed class BackhandBench : PlayBench
{
    private float targetX = -0.3f;

    protected override void SetUp()
    {
        Start(opponent: 12);
        Match.Add(new ShotChanger(Match.GetPlayer(1), Drive));
        Button("Backhand", () => targetX = -0.3f);
        Button("Down the middle", () => targetX = 0);
    }

    private (HitParams Shot, float TargetX) Drive(Hit table) => (table.GetHitParams(0, quality: 2.5f, 0, Match.Gauss), targetX);
}
