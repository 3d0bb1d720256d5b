namespace Vantaro;

public sealed class BugReportButton(Game game) : Button("REPORT", icon: "bug")
{
    /// <summary>Whoever shows it calls this: without a network it is grey.</summary>
    public void Refresh() => IsEnabled = game.SupportMenu.IsNetworkConnected();

    protected override void OnPressed() => SupportForms.OpenBugReport(game);
}
