/*
 * Checks two small rules: which face belongs to a mood, and that stars won before the platform's
 * sign-in are kept until it is done. The second test replaces the platform with GameCentre, which
 * notes the submitted scores and signs in as soon as it is asked.
 */
namespace Vantaro.Tests;

public sealed class MoodAndPlatformTests
{
    /// <summary>
    /// The stages are listed out of order and leave a gap from 0.3 to 0.5. A mood below the lowest
    /// stage takes its face, one in the gap gets an empty name, and 1 still belongs to "high"
    /// although it is the upper bound.
    /// </summary>
    [Theory]
    [InlineData(-0.1f, "low")]
    [InlineData(0.3f, "")] // a stage ends before its upper bound
    [InlineData(0.5f, "high")]
    [InlineData(1, "high")]
    public void A_mood_shows_the_face_of_its_stage(float mood, string face)
    {
        var config = new MoodConfig
        {
            Stages =
            [
                new() { SpriteName = "high", MinMood = 0.5f, MaxMood = 1 },
                new() { SpriteName = "low", MinMood = 0, MaxMood = 0.3f },
            ],
        };
        Assert.Equal(face, config.GetSpriteForMood(mood));
    }

    [Fact]
    public void Stars_won_before_the_platforms_sign_in_are_submitted_after_it()
    {
        using var game = new TestGame();
        var platform = new GameCentre(game);
        game.SocialGaming = platform;
        game.Config.Change<ConfigBase>(config => config with { LeaderboardId = "stars" });
        SampleCareer.Play(game, game.Career.Ladder.Stages[1], stars: 2);
        Assert.Empty(platform.Scores);

        game.StartToMenu();
        // The two stars were sent during the start, once the sign-in had succeeded. This score
        // goes out directly, so it follows them, and being lower it leaves the saved score at 2.
        game.Social.SubmitScore(1);

        Assert.Equal([2, 1], platform.Scores);
        Assert.Equal(2, game.PlayerSettings.Model.Score);
    }

    private sealed class GameCentre(Game game) : QVSocialGaming(game)
    {
        private readonly QVNotificationCenter notifications = game.NotificationCenter;
        private bool isSignedIn;

        public List<long> Scores { get; } = [];

        public override bool IsSignedIn => isSignedIn;

        public override void SignIn()
        {
            // Set before the broadcast, so that a listener that asks IsSignedIn in its answer gets
            // true.
            isSignedIn = true;
            notifications.Broadcast(NotificationNames.SignInSucceeded);
        }

        public override void SubmitScore(string leaderboard, long score) => Scores.Add(score);
    }
}
