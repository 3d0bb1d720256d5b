namespace Vantaro;

/// <summary>
/// A platform's game centre. A desktop has none: nobody is signed in, and an attempt fails.
/// A platform that has one derives from this and broadcasts how the sign-in went.
/// </summary>
public class QVSocialGaming(Game game)
{
    public virtual bool IsAvailable => false;
    public virtual bool IsSignedIn => false;

    public virtual void SignIn() => game.NotificationCenter.Broadcast(NotificationNames.SignInFailed);
    public virtual void SignOut() => game.Debug.Log("sign out");
    public virtual void UnlockAchievement(string achievement) => game.Debug.Log($"unlock achievement {achievement}");
    public virtual void DisplayAchivements() => game.Debug.Log("display achievements");
    public virtual void SubmitScore(string leaderboard, long score) => game.GameCenter.ReportScore(score, leaderboard);
    public virtual void DisplayAllLeaderboards() => game.Debug.Log("display all leaderboards");
    public virtual void DisplayLeaderboards(string id) => game.GameCenter.ShowLeaderboard(id);
}
