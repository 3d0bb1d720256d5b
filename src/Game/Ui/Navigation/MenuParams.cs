namespace Vantaro;

/// <summary>What the menu is to do when it next opens.</summary>
public sealed class MenuParams
{
    public enum ShowScreen
    {
        None,
        Multiplayer,
        Career,
        Season,
    }

    public bool ShowTrainingTutorial { get; set; }
    public ShowScreen ScreenToShow { get; set; }

    /// <summary>The group of the older ladder that the second menu opens on.</summary>
    public int? LadderGroup { get; set; }

    public bool MultiplayerPush
    {
        get => ScreenToShow == ShowScreen.Multiplayer;
        set => Request(ShowScreen.Multiplayer, value);
    }

    public bool ShowCareer
    {
        get => ScreenToShow == ShowScreen.Career;
        set => Request(ShowScreen.Career, value);
    }

    /// <summary>Taking back one request leaves the other standing.</summary>
    private void Request(ShowScreen screen, bool isWanted)
    {
        if (isWanted)
            ScreenToShow = screen;
        else if (ScreenToShow == screen)
            ScreenToShow = ShowScreen.None;
    }
}
