namespace Vantaro;

/// <summary>Rewarded videos: a show rally stands in the place of an advertisement. Each kind pays once an hour.</summary>
public sealed class OpenAD(Game game)
{
    private readonly Dictionary<string, string> keys = [];

    private VideoConfig Config => game.Config.Get<VideoConfig>();

    public TimeSpan TimeTillNextReward(string name)
    {
        if (!long.TryParse(game.Preferences.GetString(KeyOf(name)), out var ticks))
            return TimeSpan.Zero;
        var elapsed = game.Clock.UtcNow - SavedTime.FromTicks(ticks);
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
            game.Preferences.SetString(KeyOf(name), $"{game.Clock.UtcNow.Ticks}");
        });
    }

    private string KeyOf(string name) => keys.TryGetValue(name, out var key) ? key : keys[name] = $"lastReward.{name}";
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
