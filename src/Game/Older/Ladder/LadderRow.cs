namespace Vantaro;

/// <summary>A row of the older ladder's lists. The one to play next is orange, and a closed one is dim and has a lock.</summary>
public abstract class LadderRow : Card
{
    protected const float Width = 696;
    protected const float Height = 128;

    protected LadderRow(string title, bool isActive, bool isPassed, Action onPress)
        : base(onPress, isActive && !isPassed ? Boxes.Coral.Rounded(22) : Boxes.Glass.Rounded(22))
    {
        Name = title;
        IsDefault = isActive && !isPassed;
        this.Sized(Width, Height).With(
            Content.At(0, 0, Width, Height),
            new Sprite(isActive ? "next" : "lock").Around(Width - 42, Height / 2, 40, 40));
        Content.Alpha = isActive ? 1 : 0.45f;
    }

    protected Widget Content { get; } = new();
}
