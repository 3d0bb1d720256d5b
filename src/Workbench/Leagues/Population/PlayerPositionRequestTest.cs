namespace Vantaro.Workbench;

/// <summary>Asks for the places of a range of player ids in one call, and doesn't look at the reply.</summary>
public sealed class PlayerPositionRequestTest(Game game)
{
    public int StartPid { get; set; } = 1;
    public int EndPid { get; set; } = 20;

    public void GetPlayerPositionList(Action? onComplete)
    {
        var ids = Enumerable.Range(StartPid, Math.Max(0, EndPid - StartPid + 1));
        var request = new GetPlayerPositionsRequest(game);
        request.AddData(new() { Players = [.. ids.Select(id => new PlayerPositions.PlayerPosition { PlayerId = $"{id}" })] });
        game.Backend.GetPlayerPositionList(request, _ => onComplete?.Invoke());
    }
}
