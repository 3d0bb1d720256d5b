/*
 * Keeps the best score in the player's model and passes scores on to the platform while the player
 * is signed in. The result of a sign-in arrives as a notification: OnQVMessage then submits the
 * kept score and, if asked to, opens the leaderboard. SocialLeadButton is the way in from a
 * screen.
 */
namespace Vantaro;

/// <summary>The career's stars on the leaderboard of a platform's game centre. Without a leaderboard id it is off.</summary>
public sealed class Social
{
    private readonly Game game;

    public Social(Game game)
    {
        this.game = game;
        game.NotificationCenter.OnMessage += OnQVMessage;
    }

    /// <summary>
    /// Holds for one sign-in only, as both success and failure clear it.
    /// </summary>
    public bool ShowLeaderboardAfterSignIn { get; set; }

    public string LeaderboardId => game.ConfigBase.LeaderboardId;
    public bool IsPlatformSupported => LeaderboardId.Length > 0;
    public bool IsSignedIn => IsPlatformSupported && game.SocialGaming.IsSignedIn;

    private PlayerModel Model => game.PlayerSettings.Model;

    public void SignIn()
    {
        if (IsPlatformSupported && !IsSignedIn)
            game.SocialGaming.SignIn();
    }

    /// <summary>The best score is kept for the next sign-in.</summary>
    public void SubmitScore(int score)
    {
        if (!IsPlatformSupported)
            return;
        // Stored even when signed out, since OnQVMessage submits it after the next sign-in. With
        // 120 stored, a score of 90 leaves 120.
        Model.Score = Math.Max(score, Model.Score);
        game.PlayerSettings.Save();
        if (IsSignedIn)
            game.SocialGaming.SubmitScore(LeaderboardId, score);
    }

    public void ShowLeaderboard() => game.SocialGaming.DisplayLeaderboards(LeaderboardId);

    /// <summary>
    /// When signed out this only starts the sign-in; the achievements don't open by themselves
    /// afterwards and must be asked for again.
    /// </summary>
    public void ShowAchivements()
    {
        if (IsSignedIn)
            game.SocialGaming.DisplayAchivements();
        else
            SignIn();
    }

    private void OnQVMessage(string message)
    {
        if (message == NotificationNames.SignInSucceeded && IsPlatformSupported)
        {
            if (Model.Score > 0)
                game.SocialGaming.SubmitScore(LeaderboardId, Model.Score);
            if (ShowLeaderboardAfterSignIn)
                ShowLeaderboard();
        }
        if (message is NotificationNames.SignInSucceeded or NotificationNames.SignInFailed)
            ShowLeaderboardAfterSignIn = false;
    }
}

/// <summary>Opens the platform's leaderboard. Where there is none it isn't shown.</summary>
public sealed class SocialLeadButton : Button
{
    public SocialLeadButton(Game game) : base("", game.Social.ShowLeaderboard, icon: "podium")
    {
        Name = "platform leaderboard";
        IsVisible = game.Social.IsPlatformSupported;
    }
}
