/*
 * Ends matches in an opened match scene, or books them through SampleCareer, and then reads what
 * the career kept. Each test gets its own TestGame, so no stars carry over from one to the next.
 */
namespace Vantaro.Tests;

/// <summary>What a stage's match leaves in the career, from its start in the match scene on.</summary>
public sealed class StageBookingTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Minimising_the_window_in_a_final_leaves_the_run_as_it_is()
    {
        // Two wins with three stars leave the final as the match to play. The 11:0 win completes
        // the cup only if the two earlier results outlast the suspension.
        var cup = SampleCareer.FirstCup(game);
        SampleCareer.Reach(game, cup);
        SampleCareer.Play(game, cup, stars: 3);
        SampleCareer.Play(game, cup, stars: 3);
        game.Notifications.ClearNotifications();
        var match = game.OpenMatch(game.Stages.GetMatchParameters(cup));

        game.SetSuspended(true);
        // Pending notifications prove that the suspension really took effect.
        Assert.NotEmpty(game.PlatformNotifications.Pending);
        game.SetSuspended(false);
        TestGame.EndMatch(match, own: 11, other: 0);

        Assert.Equal((3, cup.Index + 1), (game.Career.StarsOf(cup), game.Career.MaxStageReached));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Stars_follow_the_lead_and_not_the_own_points(int stars)
    {
        // The loser holds 20 points, so counting own points instead of the lead would give a
        // different result.
        var stage = game.Career.CurrentStage;
        var lead = stars == 2 ? stage.GameParams.PointDifferenceTwoStars : stage.GameParams.PointDifferenceTreeStars;

        TestGame.EndMatch(game.OpenMatch(game.Stages.GetMatchParameters(stage)), own: 20 + lead, other: 20);

        Assert.Equal(stars, game.Career.StarsOf(stage));
    }

    [Fact]
    public void The_headline_leaves_the_name_as_it_is()
    {
        game.PlayerSettings.SetName("NextLevel");

        game.Navigation.Layer<CareerWinDialog>().Show(SampleCareer.Play(game, game.Career.CurrentStage, stars: 1));

        Assert.Contains(game.ShownTexts, text => text.StartsWith("NextLevel 击败", StringComparison.Ordinal));
    }
}
