namespace Vantaro;

/// <summary>A meter for a serve's timing, in the colour of the band that it has reached.</summary>
public sealed class ServeDisplay : Bar
{
    private readonly HitParamsDB tables;

    public ServeDisplay(HitParamsDB tables)
    {
        this.tables = tables;
        Hide();
    }

    /// <param name="fillAmount">From too early at 0 over the ideal moment to too late at 1.</param>
    public void Show(float fillAmount)
    {
        var timing = MathEx.Lerp(-1, 1, fillAmount);
        var reached = tables.Timing.Ranges[0];
        foreach (var band in tables.Timing.Ranges)
        {
            if (!band.IsAcceptable(timing, skillDifference: 0, tables))
                continue;
            reached = band;
            break;
        }
        FillStyle = Boxes.GreenFill with { Top = reached.Color, Bottom = reached.Color };
        Fill = fillAmount;
        IsVisible = true;
    }

    public void Hide() => IsVisible = false;
}
