/*
 * Plays an endless murmur and up to three overlapping cheers, all of whose volumes follow one
 * Level of excitement. The match's calls set desiredLevel and may start a cheer; Update moves
 * Level towards it and sets the volumes anew. The murmur's handle comes from OnEnable, and
 * OnDisable fades everything out.
 */
namespace Vantaro;

public sealed record CrowdSoundConfig
{
    /// <summary>The endless sound, and its volume in a quiet and in an excited hall.</summary>
    public required string Sound { get; init; }

    public required float InPlayVolume { get; init; }
    public required float OutOfPlayVolume { get; init; }

    public required ImmutableArray<string> CheerEndSounds { get; init; }
    public required ImmutableArray<string> CheerMissSounds { get; init; }
    public required ImmutableArray<string> CheerInGameSounds { get; init; }
    public required float CheerMinVolume { get; init; }
    public required float CheerMaxvolume { get; init; }

    /// <summary>How excited a call during a rally makes the hall.</summary>
    public required FloatRange ActivateCrowdRange { get; init; }
}

/// <summary>The audience: it holds its breath for a serve, calls out in long rallies, and swells after a point.</summary>
/// <param name="stands">The people who are seen to do it.</param>
public sealed class CrowdSound(CrowdSoundConfig config, Crowd? stands = null) : GameComponent
{
    private const int FirstShotWithCalls = 3;
    private const int FirstShotWithManyCalls = 6;

    private readonly SoundHandle[] cheers = new SoundHandle[3];
    private SoundHandle murmur;
    private float desiredLevel = 1;

    /// <summary>From 0 in a quiet hall to 1 in an excited one.</summary>
    public float Level { get; private set; }

    private float Loudness => stands?.Loudness ?? 1;
    private float CheerVolume => MathEx.Lerp(config.CheerMinVolume, config.CheerMaxvolume, Level) * Loudness;

    public void QuietDown() => desiredLevel = 0;

    public void OnPoint()
    {
        // Drops a QuietDown still waiting from a call in the rally, which would otherwise hush the
        // hall in the middle of this cheer.
        StopTasks();
        desiredLevel = 1;
        Cheer(config.CheerEndSounds);
        stands?.Cheer();
    }

    public void OnMissComing(bool isLocalPlayer)
    {
        desiredLevel = 0.5f;
        Cheer(isLocalPlayer ? config.CheerMissSounds : config.CheerEndSounds);
    }

    /// <summary>
    /// No call comes before the third shot or while a cheer still plays. Shots 3 to 5 have a chance
    /// of 1 in 5, later ones 1 in 3.
    /// </summary>
    public void OnRallyHit(int shotsInPoint)
    {
        if (shotsInPoint < FirstShotWithCalls || Array.Exists(cheers, static cheer => cheer.IsPlaying))
            return;
        if (Game.Random.Next(shotsInPoint < FirstShotWithManyCalls ? 5 : 3) != 0)
            return;
        (Level, desiredLevel) = (0, config.ActivateCrowdRange.Random(Game.Random));
        // Level has just been set to 0, so the call starts at the minimum volume and swells as
        // Update raises the level.
        Cheer(config.CheerInGameSounds);
        stands?.Cheer(desiredLevel / 2, seconds: 0.8f);
        this.WaitAndExecute(Game.Random.Range(0.3f, 2), QuietDown);
    }

    protected override void OnEnable() => murmur = Game.Audio.Play(config.Sound, config.InPlayVolume * Loudness);

    protected override void OnDisable()
    {
        murmur.Stop(fadeSeconds: 0.5f);
        foreach (var cheer in cheers)
            cheer.Stop(fadeSeconds: 0.5f);
    }

    protected override void Update()
    {
        // Closes a share of the gap as large as the frame time: at 60 frames a second about 1.7 %
        // each, or roughly 63 % after one second.
        Level = MathEx.Lerp(Level, desiredLevel, Game.Clock.RealDelta);
        murmur.Volume = MathEx.Lerp(config.InPlayVolume, config.OutOfPlayVolume, Level) * Loudness;
        for (var i = 0; i < cheers.Length; i++)
            cheers[i].Volume = CheerVolume;
    }

    private void Cheer(ImmutableArray<string> sounds)
    {
        if (sounds.IsEmpty)
            return;
        // FindIndex gives -1 when all three slots are playing; Max turns that into 0, and the
        // cheer in the first slot gives way to the new one.
        var free = Math.Max(0, Array.FindIndex(cheers, static cheer => !cheer.IsPlaying));
        cheers[free].Stop(fadeSeconds: 0.1f);
        cheers[free] = Game.Audio.Play(sounds[Game.Random.Next(sounds.Length)], CheerVolume);
    }
}
