using System.Collections.Concurrent;

namespace Vantaro.Engine;

/// <summary>The samples of sounds, made one after the other on a worker, so that the game never waits for them.</summary>
public sealed class SoundBank
{
    private readonly ConcurrentDictionary<string, ImmutableArray<Sound>> finished = new();

    public SoundBank(IEnumerable<SoundDefinition> definitions) => Completion = Task.Run(() =>
    {
        foreach (var definition in definitions)
            finished[definition.Name] = definition.Synthesize();
    });

    public Task Completion { get; }

    /// <summary>None while the sound is still to be made. A broken recipe throws here, on the game's thread.</summary>
    public Sound? Find(string name, int variant)
    {
        if (finished.TryGetValue(name, out var variants))
            return variants[variant];
        if (Completion.IsFaulted)
            Completion.GetAwaiter().GetResult();
        return null;
    }
}
