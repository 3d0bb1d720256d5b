/*
 * Looks into a match between two computer players, from serve to contact. The tests let the match
 * run to a wanted moment, then read the state or call the hit of a planned swing themselves, which
 * puts the contact at a time that play would rarely give. Player 0 stands on the near side and
 * player 1 on the far side, looking the other way. The match belongs to the game, so disposing the
 * game ends a test.
 */
namespace Vantaro.Tests;

public sealed class ComputerPlayerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly TableTennisMatchController match;

    public ComputerPlayerTests() => match = game.OpenMatch(BotMatch.SetUp(game, 12, 12));

    /// <summary>
    /// The casts hold because the set-up fills both seats with computer players.
    /// </summary>
    private TableTennisAIPlayer NearPlayer => (TableTennisAIPlayer)match.GetPlayer(0);
    private TableTennisAIPlayer FarPlayer => (TableTennisAIPlayer)match.GetPlayer(1);
    private FlightSequence Flight => match.Ball.FlightSequence;

    [Fact]
    public void A_serve_ends_with_its_stroke_or_when_the_other_is_to_serve()
    {
        Assert.True(NearPlayer.IsInServe);
        // Giving the serve to the far player must end the near one's serve, though it never struck
        // the ball.
        match.StartServe(FarPlayer);
        Assert.Equal((false, true), (NearPlayer.IsInServe, FarPlayer.IsInServe));

        Run.Until(() => match.Ball.IsBallInGame, game);

        Assert.False(FarPlayer.IsInServe);
    }

    [Fact]
    public void The_far_players_legs_run_by_its_own_right_and_forward()
    {
        var start = FarPlayer.PlayerPosition;
        // The far player looks along -z, so world +x is its left. One unit in one second gives
        // SpeedX -1, and half a unit towards the net gives SpeedY 0.5.
        FarPlayer.MovePlan.MoveToPosition(start, start + new Vector3(1, 0, -0.5f), seconds: 1);

        Run.Frames(2, game);

        Assert.Equal(-1, FarPlayer.KineticPlan.Animator.GetFloat(AnimatorNames.SpeedX), 0.01f);
        Assert.Equal(0.5f, FarPlayer.KineticPlan.Animator.GetFloat(AnimatorNames.SpeedY), 0.01f);
    }

    [Fact]
    public void A_planned_miss_flies_long_even_from_close_to_the_net()
    {
        Run.Until(() => FarPlayer.BallFlyingTowardsMe, game);
        game.ChangeHitRows(row => row with { MissShotRange = new(100, 100), HeightAboveNet = new(0.8f, 0.8f) });
        // Just 0.03 s after the bounce on the far side, where the ball is still close to the net,
        // as the range below makes sure.
        var nearNet = Flight.GetStageThatStartsFromTableSide(1)!.StartTime + 0.03f;
        var swing = FarPlayer.KineticPlan.GetFirstElementOfType<KineticElementHit>()!;
        Assert.InRange(Flight.PositionAt(nearNet).Z, 0, 1.3f);

        // Calls the hit on a copy of the plan with the earlier contact time, so the stroke is not
        // played at its planned place.
        swing.OnHit!(new(swing.HitInfo) { FlightTimeWhenHit = nearNet });

        // Index 0 is the first thing the new flight touches; the floor there means that it cleared
        // the whole table.
        Assert.Equal(HitObjectTag.Floor, Flight.GetHitObjectTag(0));
    }

    [Fact]
    public void A_hitch_at_a_fast_shot_does_not_decide_the_point()
    {
        game.ChangeHitRows(row => row with { MissShotRange = default });
        Run.Until(() => NearPlayer.BallFlyingTowardsMe, game);
        var swing = NearPlayer.KineticPlan.GetFirstElementOfType<KineticElementHit>()!;

        // The contact comes longer before its time than the return takes to the table.
        swing.OnHit!(swing);

        Assert.True(match.Ball.IsBallInGame);
        // Serve, return and this stroke make three, so the early contact was counted and the point
        // goes on.
        Assert.Equal(3, match.GameType.NumShotsInPoint);
    }

    [Fact]
    public void A_pretended_ping_hurries_a_flight_by_its_time()
    {
        (NearPlayer.TestPing, NearPlayer.PingTime) = (true, 100);

        Run.Until(() => match.Ball.IsBallInGame, game);

        var seconds = Flight.GetTimeToStage(Flight.LastStage());
        // A ping of 100 is 0.1 s. A flight with 0.5 s left must run at 1.2 times the speed, as 0.5
        // * 1.2 = 0.6.
        Assert.Equal(seconds + 0.1f, seconds * game.GameTime.GameTimescale, 0.001f);
    }

    [Fact]
    public void The_test_button_starts_at_the_opponent_of_the_match_and_goes_round()
    {
        var definitions = game.Config.Get<AiPlayerDefinitions>();
        // Level 99 gives the last definition, so the next press has to wrap round to 0.
        match.Params.AiDefinition = definitions.GetDefinition(99);
        var button = new AiTestButton(definitions, match.Params);
        Assert.Equal(definitions.Players.Length - 1, button.PlayerDefinitionIndex);

        button.OnPress!();

        Assert.Equal((0, "0"), (button.PlayerDefinitionIndex, button.Text));
    }

    public void Dispose() => game.Dispose();
}
