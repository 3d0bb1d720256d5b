namespace Vantaro;

public sealed class BugReportButton(Game game) : Button("REPORT")
{
    private ButtonViewUpdate ButtonUpdater => field ??= new(this, "bug", "wifi-off");

    /// <summary>Whoever shows it calls this: without a network it is grey.</summary>
    public void Refresh()
    {
        IsEnabled = game.SupportMenu.IsNetworkConnected();
        ButtonUpdater.UpdateButtonView(IsEnabled);
    }

    protected override void OnPressed() => SupportForms.OpenBugReport(game);
}
