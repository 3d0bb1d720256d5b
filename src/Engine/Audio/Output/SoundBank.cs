using System.Collections.Concurrent;

namespace Vantaro.Engine;

/// <summary>The samples of sounds, made one after the other on a worker, so that the game never waits for them.</summary>
public sealed class SoundBank
{
    private readonly ConcurrentDictionary<SoundDefinition, ImmutableArray<Sound>> finished = new();

    public SoundBank(IEnumerable<SoundDefinition> definitions) => Completion = Task.Run(() =>
    {
        foreach (var definition in definitions)
            finished[definition] = definition.Synthesize();
    });

    public Task Completion { get; }

    /// <summary>None while the sound is still to be made. A broken recipe throws here, on the game's thread.</summary>
    public Sound? Find(SoundDefinition definition, int variant)
    {
        if (finished.TryGetValue(definition, out var variants))
            return variants[variant];
        if (Completion.IsFaulted)
            Completion.GetAwaiter().GetResult();
        return null;
    }
}
