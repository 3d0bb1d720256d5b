namespace Vantaro;

/// <summary>All that the display may ask of a match.</summary>
public interface MatchControllerUiInteface
{
    bool CanPause { get; }
    bool IsGameWon { get; }

    void OnPause();

    /// <param name="exit">The player leaves the match.</param>
    void OnResume(bool exit);

    void OnRematch();

    void OnSendMessage(string message);
}
