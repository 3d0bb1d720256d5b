namespace Vantaro.Engine;

/// <summary>A sound by its name. All that the game needs to know of it is known without making its samples.</summary>
public abstract class SoundDefinition(string name, SoundKind kind)
{
    public string Name => name;
    public SoundKind Kind => kind;
    public SoundGroup Group => kind == SoundKind.Music ? SoundGroup.Music : SoundGroup.Effects;
    public abstract int Variants { get; }
    public virtual bool IsLoop => false;

    /// <summary>The length with its echo; the samples may end sooner.</summary>
    public abstract float Seconds { get; }

    /// <summary>Makes the samples of every variant, the same ones each time. Slow, and safe on any thread.</summary>
    public ImmutableArray<Sound> Synthesize() => Synthesize(new Random(name.Aggregate(0, (seed, letter) => seed * 31 + letter)));

    protected abstract ImmutableArray<Sound> Synthesize(Random random);
}

/// <summary>Sounds of one kind share their voices.</summary>
public enum SoundKind
{
    Interface,
    Effect,
    Music,
    Crowd,
}

/// <summary>What one volume slider governs.</summary>
public enum SoundGroup
{
    Effects,
    Music,
}
