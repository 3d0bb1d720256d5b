namespace Vantaro;

/// <summary>An animation made of others, which become its children.</summary>
public abstract class UIAnimationSequence : UIAnimationElement
{
    protected UIAnimationSequence(IEnumerable<UIAnimationElement> elements) => Elements = [.. elements.Select(Add)];

    public ImmutableArray<UIAnimationElement> Elements { get; }
}

/// <summary>Plays its elements one after another. When it is stopped, the one that is playing runs on to its end.</summary>
public sealed class UISerialAnimation(params IEnumerable<UIAnimationElement> elements) : UIAnimationSequence(elements)
{
    protected override IEnumerator<Wait> Steps()
    {
        foreach (var element in Elements)
        {
            element.Play();
            while (element.IsPlaying)
                yield return Wait.NextFrame;
        }
    }
}

/// <summary>Plays its elements together.</summary>
public sealed class UIParalelAnimation(params IEnumerable<UIAnimationElement> elements) : UIAnimationSequence(elements)
{
    public override bool IsPlaying => Elements.Any(static element => element.IsPlaying);

    public override void Stop()
    {
        foreach (var element in Elements)
            element.Stop();
    }

    protected override IEnumerator<Wait> Steps()
    {
        foreach (var element in Elements)
            element.Play();
        yield break;
    }
}
