/*
 * Follows one new player from the first start to the sixth stage and breaks the game off at
 * awkward moments to see what was saved. The steps form one story in a fixed order, each building
 * on the stages, coins and energy the one before it left. A CareerWalker does the tapping and
 * playing; its Crash starts another game on the same files, so Game, Stages and Cup are read
 * through it anew on each use. Hold no game or run over a crash.
 */
namespace Vantaro.Tests;

public sealed class CareerWalkTests : IDisposable
{
    private readonly CareerWalker player = new();

    private TestGame Game => player.Game;
    private ImmutableArray<StageDefinition> Stages => Game.Career.Ladder.Stages;
    private TournamentRun Cup => new(Game, Stages[4]);

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_newcomer_gets_from_the_first_start_to_the_first_cup_and_no_crash_costs_more_than_a_match()
    {
        // The name typed here comes back in the coach's greeting at the very end.
        Game.KeepFirstLooks().Type("Ada");
        Game.Press(Key.Escape);
        Game.PlayerSettings.Model.HasShownTrainingTutorial = true;

        LoseAndCrashInAMatch();
        WinAndCrashBeforeTheResult();
        Replay();
        player.Pass(Stages[1]);
        RunOutOfEnergy();
        player.Pass(Stages[2]);
        player.Pass(Stages[3]);
        BuyOffAWait();
        LoseTheFinalAndResume();
        player.Pass(Stages[4]);

        player.See("Welcome to the city league, Ada!");
        Assert.True(Game.Career.IsCurrent(Stages[5]));
    }

    private void LoseAndCrashInAMatch()
    {
        player.Enter(Stages[0]);
        player.PlayMatch(tries: false);
        player.ReturnToMap();

        var energy = player.Energy;
        player.Enter(Stages[0]);
        Game.SkipIntro();
        player.Crash();
        // Energy is cut to a whole number and may grow a little meanwhile, so a match that costs
        // 10 can show up as 9.
        Assert.InRange(energy - player.Energy, 9, 10);
        Assert.Equal((0, 25), (Game.Career.MaxStageReached, player.Coins));
    }

    private void WinAndCrashBeforeTheResult()
    {
        // The scripted player can lose, hence the repeated attempts. It crashes as soon as the
        // match is decided, so the win and its coins must be saved before the result is shown.
        for (var attempt = 0; attempt < 20 && Game.Career.MaxStageReached == 0; attempt++)
        {
            player.Enter(Stages[0]);
            player.PlayMatch();
            player.Crash();
        }
        Assert.Equal(1, Game.Career.MaxStageReached);
        // The lost attempts have paid nothing, and the win has paid once.
        Assert.Equal(25 + Stages[0].GameParams.GetCoinsForStars(Game.Career.StarsOf(Stages[0])), player.Coins);
    }

    private void Replay()
    {
        var coins = player.Coins;
        player.Enter(Stages[0]);
        player.PlayMatch();
        player.ReturnToMap();
        Assert.Equal((1, coins), (Game.Career.MaxStageReached, player.Coins));
    }

    private void RunOutOfEnergy()
    {
        // Three is too little for the next stage, so pressing play leads to the offer of energy.
        Game.Energy.SetEnergy(3);
        player.Tap("stage-03", "play", "Ok", "energy plus", "观看视频");
        player.See("close", seconds: 5);
        // Breaks off during the video, before it has paid: the energy may have grown by one at
        // most.
        player.Crash();
        Assert.InRange(player.Energy, 3, 4);

        player.Tap("energy plus", "观看视频");
        Run.Until(() => Game.Ui.IsInputBlocked, Game, limit: 20);
        player.See("来点能量?");
        player.Crash();
        // This time the video ran to its end, and the 50 it brought must outlast a crash right
        // after it.
        Assert.Equal(50, player.Energy);
    }

    private void BuyOffAWait()
    {
        player.PlayUntil(Cup.Stage, () => Cup.Current == 1 && Cup.Furthest == 1);
        // The wait runs from the start of the last match, however long that took.
        Game.Clock.ShiftCalendar(Cup.Wait - TimeSpan.FromMinutes(2));
        // Just under two minutes of the wait are left at this point, and skipping them costs 2
        // coins.
        var coins = player.Coins;
        player.Tap("stage-05", "00001");
        player.See("立即开始");
        Game.Tap("立即开始");
        player.Crash();
        Assert.Equal((1, null, coins - 2), (Cup.Current, Cup.ShortcutTo(1), player.Coins));
    }

    private void LoseTheFinalAndResume()
    {
        player.PlayUntil(Cup.Stage, () => Cup.Furthest == 2);
        player.Enter(Cup.Stage);
        player.PlayMatch(tries: false);
        player.ReturnToMap();

        var coins = player.Coins;
        player.Tap("stage-05", "此处开始", "是");
        player.See("Final");
        // Resuming at the final has its price, and seeing "Final" before proves that the run did
        // not start over.
        Assert.InRange(coins - player.Coins, 12, 17);
        // May be won or lost; the call to Pass that follows plays on until the cup has a star.
        player.PlayMatch();
        player.ReturnToMap();
    }
}
