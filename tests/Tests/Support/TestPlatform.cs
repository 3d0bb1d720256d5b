namespace Vantaro.Tests;

/// <summary>A platform with a network and a store, which notes the pages that are opened.</summary>
public sealed class TestPlatform(Game game) : QVSupportMenu(game)
{
    public List<string> Opened { get; } = [];
    public bool HasBrowser { get; init; } = true;

    public override bool IsNetworkConnected() => true;

    public override void ShowRateApp(string rateProvider) => Opened.Add("store");

    public override bool SubmitFeedback(string playerName, string appName, string? pid) => Open("feedback");

    public override bool SubmitBugReport(string playerName, string appName, string? pid) => Open("bug report");

    private bool Open(string form)
    {
        if (HasBrowser)
            Opened.Add(form);
        return HasBrowser;
    }
}
