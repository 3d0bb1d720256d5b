namespace Vantaro;

/// <summary>An endless list that runs downwards through a window. Higher indices lie above; the middle entry counts.</summary>
public sealed class ScrollWheel : Widget
{
    private const float LowAlpha = 0.25f;
    private const float LowScale = 0.9f;

    private readonly float entryHeight;
    private readonly Func<int, string> textOf;
    private readonly List<UIPrizeItem> items = [];

    public ScrollWheel(Vector2 size, float entryHeight, Func<int, string> textOf, int startIndex)
    {
        this.entryHeight = entryHeight;
        this.textOf = textOf;
        Size = size;
        Clips = true;
        Index = startIndex;
        var toEachSide = (int)MathF.Ceiling(size.Y / 2 / entryHeight);
        for (var place = -toEachSide; place <= toEachSide; place++)
            items.Add(new UIPrizeItem().Around(size.X / 2, size.Y / 2 - place * entryHeight, size.X, entryHeight));
        this.With(items);
        UpdateItemLooks();
        AdjustItemsForDistance();
    }

    /// <summary>Another entry has come to the middle.</summary>
    public event Action? OnStep;

    public int Index { get; private set; }

    /// <summary>How far the middle entry has sunk, from 0 to 1 entry.</summary>
    public float Travel { get; private set; }

    /// <summary>Runs over some entries at an even speed.</summary>
    /// <param name="duration">Of one entry.</param>
    public IEnumerator<Wait> StartSpin(float duration, int repeatTimes) => Run(repeatTimes, 1 / duration, 1 / duration);

    /// <summary>Brakes evenly over all entries but the last, which comes at the final speed.</summary>
    public IEnumerator<Wait> SlowDownSpin(float fromDuration, float toDuration, int times)
    {
        yield return Wait.For(Run(times - 1, 1 / fromDuration, 1 / toDuration));
        yield return Wait.For(StartSpin(toDuration, 1));
    }

    /// <summary>Speeds are entries a second. It ends exactly on an entry, however long a frame is.</summary>
    private IEnumerator<Wait> Run(int entries, float startSpeed, float endSpeed)
    {
        if (entries <= 0)
            yield break;
        var (start, seconds) = (Index, 2 * entries / (startSpeed + endSpeed));
        var clock = Ui!.App.Clock;
        for (var time = clock.Delta; time < seconds; time += clock.Delta)
        {
            TurnTo(start + time * float.Lerp(startSpeed, endSpeed, time / seconds / 2));
            yield return Wait.NextFrame;
        }
        TurnTo(start + entries);
    }

    private void TurnTo(float position)
    {
        var index = (int)MathF.Floor(position);
        Travel = position - index;
        if (index != Index)
        {
            Index = index;
            UpdateItemLooks();
            OnStep?.Invoke();
        }
        AdjustItemsForDistance();
    }

    private void UpdateItemLooks()
    {
        for (var item = 0; item < items.Count; item++)
            items[item].SetPrize(textOf(Index + item - items.Count / 2));
    }

    private void AdjustItemsForDistance()
    {
        for (var item = 0; item < items.Count; item++)
        {
            var entries = Math.Abs(item - items.Count / 2 - Travel);
            var toEdge = Math.Min(1, entries * entryHeight * 2 / Size.Y);
            items[item].Offset = new Vector2(0, Travel * entryHeight);
            items[item].Alpha = float.Lerp(1, LowAlpha, toEdge);
            items[item].Stretch = new Vector2(1, float.Lerp(1, LowScale, toEdge));
            items[item].Scale = float.Lerp(1, 0.68f, Math.Min(1, entries));
        }
    }
}

/// <summary>An entry of the wheel: a coin and a number.</summary>
public sealed class UIPrizeItem : Row
{
    private readonly Label prizeLabel = new("", TextStyles.Display(104).Outlined(Color.Hex(0xA85A0C), 6, 5));

    public UIPrizeItem() : base(16) => this.With(new Sprite("coin").Sized(100), prizeLabel);

    public void SetPrize(string text) => prizeLabel.Text = text;
}
