namespace Vantaro;

/// <summary>One row of a match's statistics.</summary>
public abstract class GameStatBase
{
    public bool ShouldDisplay { get; init; } = true;

    public abstract string Description { get; }

    /// <summary>The description in English.</summary>
    public virtual string Gloss => "";

    /// <summary>One value stands for the whole match.</summary>
    public virtual bool IsSingleValueResult => false;

    /// <summary>The team tag of who did better; none when both are equal.</summary>
    public virtual int? BetterTag => null;

    public abstract string ValueOf(int tag);

    public virtual void OnGameStart(DateTime now) { }

    public virtual void OnBallHit(OnBallHitParams hit) { }

    public virtual void OnAwardPoint(OnAwardPointParams point) { }

    public virtual void OnGameEnd(DateTime now) { }
}

/// <summary>A statistic that is a number for each player.</summary>
public abstract class CounterGameStat : GameStatBase
{
    public override int? BetterTag => Counts[0] == Counts[1] ? null : Counts[0] < Counts[1] == IsFewerBetter ? 0 : 1;

    protected int[] Counts { get; } = new int[2];
    protected virtual bool IsFewerBetter => false;

    public override string ValueOf(int tag) => $"{Counts[tag]}";
}

public sealed class TimePlayedGameStat : GameStatBase
{
    private DateTime startTime;
    private DateTime endTime;

    public override string Description => "游戏时长";
    public override bool IsSingleValueResult => true;

    public override string ValueOf(int tag) => QVFormat.FormatTimeSpanHuman(endTime - startTime, "h", "m", "s", useAnd: false);

    public override void OnGameStart(DateTime now) => startTime = endTime = now;

    public override void OnGameEnd(DateTime now) => endTime = now;
}
