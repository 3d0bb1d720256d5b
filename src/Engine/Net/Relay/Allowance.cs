namespace Vantaro.Engine;

/// <summary>A token bucket: it starts full, and fills again at a steady rate.</summary>
public sealed class Allowance(double perSecond, double burst)
{
    private double used;
    private double usedAt;

    public bool Has(double now, double amount = 1) => UsedAt(now) + amount <= burst;

    public bool IsFull(double now) => UsedAt(now) == 0;

    public bool TryTake(double now, double amount = 1)
    {
        if (!Has(now, amount))
            return false;

        used = UsedAt(now) + amount;
        usedAt = now;
        return true;
    }

    private double UsedAt(double now) => Math.Max(0, used - (now - usedAt) * perSecond);
}
