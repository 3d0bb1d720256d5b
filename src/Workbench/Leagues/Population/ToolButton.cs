namespace Vantaro.Workbench;

/// <summary>Starts a tool on the named server. It is red while the tool runs, and green when that has finished.</summary>
public abstract class ToolButton : Button
{
    /// <param name="start">Is handed what to call at its end.</param>
    protected ToolButton(Game game, string text, Action<Action> start) : base(text) => OnPress = () => ServerDialog.Require(game, () =>
    {
        Show(isRunning: true);
        start(() => Show(isRunning: false));
    });

    protected override ButtonKind ShownKind => Kind;

    private void Show(bool isRunning)
    {
        IsEnabled = !isRunning;
        Kind = isRunning ? ButtonKind.Red : ButtonKind.Green;
    }
}

public sealed class FakeUpdateUser(Game game, QVLeaderboardsPopulation leadPopulation)
    : ToolButton(game, "Fill the league", leadPopulation.UpdateLeaderboards);

public sealed class FakeLeadPositionRequest(Game game, PlayerPositionRequestTest leadPopulation)
    : ToolButton(game, "Ask for places", leadPopulation.GetPlayerPositionList);
