namespace Vantaro;

/// <summary>Rewarded videos: a show rally stands in the place of an advertisement. Each kind pays once an hour.</summary>
public sealed class OpenAD(Game game)
{
    /// <summary>Countdowns ask in every frame, and each reading of a preference opens a file.</summary>
    private readonly Dictionary<string, DateTime> lastRewards = [];

    /// <summary>The publisher's flags, of which one at most is set. They aren't saved.</summary>
    private int? unlocked;

    /// <summary>The name of a timed ad that was asked for. A desktop has nobody who listens: a break would ruin a rally.</summary>
    public event Action<string>? OnTimedAd;

    private VideoConfig Config => game.Config.Get<VideoConfig>();

    public void UnLock(int index) => unlocked = index;

    public bool IsUnLock(int index) => unlocked == index;

    public void Lock(int index) => unlocked = IsUnLock(index) ? null : unlocked;

    public void ShowTimedAd(string actionName)
    {
        game.Debug.Log($"{actionName} 播放广告");
        OnTimedAd?.Invoke(actionName);
    }

    public TimeSpan TimeTillNextReward(string name)
    {
        var elapsed = game.Clock.UtcNow - LastReward(name);
        var pause = TimeSpan.FromMinutes(Config.MinutesBetweenRewards);
        var wasClockAhead = elapsed < TimeSpan.Zero;
        return wasClockAhead || elapsed >= pause ? TimeSpan.Zero : pause - elapsed;
    }

    /// <param name="onComplete">Told once when the video was watched to its end, and never when it is closed early.</param>
    public void ADVideo(string name, Action onComplete)
    {
        if (!Config.RewardedNames.Contains(name) || TimeTillNextReward(name) > TimeSpan.Zero)
            return;
        game.Navigation.Layer<VideoLayer>().Show(Config.Seconds, () =>
        {
            onComplete();
            lastRewards[name] = game.Clock.UtcNow;
            game.Preferences.SetString(KeyOf(name), $"{game.Clock.UtcNow.Ticks}");
        });
    }

    private static string KeyOf(string name) => $"lastReward.{name}";

    private DateTime LastReward(string name)
    {
        if (lastRewards.TryGetValue(name, out var time))
            return time;
        return lastRewards[name] =
            long.TryParse(game.Preferences.GetString(KeyOf(name)), out var ticks) ? SavedTime.FromTicks(ticks) : default;
    }
}

public sealed record VideoConfig
{
    public required ImmutableArray<string> RewardedNames { get; init; }
    public required float Seconds { get; init; }
    public required float MinutesBetweenRewards { get; init; }
}

public partial class Game
{
    public OpenAD OpenAD => field ??= new(this);
}
