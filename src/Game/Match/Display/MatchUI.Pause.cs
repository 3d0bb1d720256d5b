namespace Vantaro;

public sealed partial class MatchUI
{
    private PauseDialog? openPauseDialog;

    public bool IsPauseDialogOpen => openPauseDialog is not null;

    private bool CanPause => match is { IsGameWon: false, CanPause: true }
        && PauseButton.IsShown
        && Game.Navigation.Loading is not { IsCovering: true };

    public void SetPauseActive(bool active) => PauseButton.IsVisible = active;

    /// <summary>The match has a winner, and can no longer be left.</summary>
    public void EndPausing()
    {
        ClosePauseDialog();
        SetPauseActive(false);
    }

    public void ShowPauseMenu() => match?.OnPause();

    /// <summary>Stops the world and asks whether to go on, as every match against the computer does.</summary>
    public void PauseAndAsk()
    {
        Game.Clock.TimeScale.IsPaused = match is { IsGameWon: false };
        var loss = boundSetUp switch
        {
            { HasCostEnergy: true } => "Lose match and energy",
            { MatchType: MatchType.SinglePlayer } => "Lose match",
            _ => "Give up",
        };
        ShowPauseDialog("暂停", "继续游戏?", "继续", $"菜单\n(比赛失败)\n{loss}");
    }

    public void ShowPauseDialog(string title, string text, string yes, string no)
    {
        openPauseDialog = Game.Navigation.Layer<PauseDialog>();
        openPauseDialog.ShowYesNo(title, text, yes, no, OnPauseMenu);
        // The score can still be read above the blur.
        boardsView.Depth = UiDepth.Overlay;
    }

    public void OnPauseMenu(bool goesOn)
    {
        ClosePauseDialog();
        match?.OnResume(exit: !goesOn);
    }

    protected override void Update()
    {
        if (!CanPause || !Game.Navigation.ShouldGoBack)
            return;
        Game.Debug.Log(IsPauseDialogOpen ? "Hide pause menu" : "Show pause menu");
        if (IsPauseDialogOpen)
            OnPauseMenu(goesOn: true);
        else
            ShowPauseMenu();
    }

    /// <summary>
    /// Who comes back to a minimised window finds the match waiting. An online match goes on in any case, and a dialog would only cover it.
    /// </summary>
    protected override void OnPause(bool isPaused)
    {
        if (isPaused && CanPause && !IsPauseDialogOpen && boundSetUp?.MatchType != MatchType.MultiPlayer)
            ShowPauseMenu();
    }

    protected override void OnEnable() => Game.OnFocusLost += OnFocusLost;

    protected override void OnDisable() => Game.OnFocusLost -= OnFocusLost;

    private void OnFocusLost() => OnPause(isPaused: true);

    private void ClosePauseDialog()
    {
        openPauseDialog?.Close();
        openPauseDialog = null;
        boardsView.Depth = UiDepth.Screen;
    }
}
