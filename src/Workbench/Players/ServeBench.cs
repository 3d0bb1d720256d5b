/*
 * Keeps the player serving: a short while after each hit, the rules are told that the serve was
 * missed, however the ball flew. The handler hangs on the current player, so Start must come
 * first.
 */
namespace Vantaro.Workbench;

/// <summary>The player's serve again and again, with a newcomer's hints.</summary>
public sealed class ServeBench : PlayBench
{
    private const float SecondsToWatch = 0.75f;

    protected override void SetUp()
    {
        Start(opponent: 0);
        Player.OnHit += _ => Player.WaitAndExecute(SecondsToWatch, Match.GameType.OnMissedServe);
        Button("With / without the second touch", () => Script.TimesServes = !Script.TimesServes);
        Button("Aim arrow", () => Player.Tuning = Player.Tuning with { ShowArrow = !Player.Tuning.ShowArrow });
        Slider("Lateness", -0.2f, 0.2f, 0, seconds => Script.Lateness = seconds);
    }
}
