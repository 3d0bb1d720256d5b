namespace Vantaro;

// Replies, time-outs and prizes come at any moment. They wait here for a moment at which they disturb nothing.
public partial class NavigationManager
{
    private readonly List<(Func<bool> IsDue, Action Show)> waiting = [];

    /// <summary>
    /// No dialog is open, the top screen lets itself be interrupted, no guided tour has taken the back key,
    /// and the scene is neither blocked nor being left.
    /// </summary>
    public bool IsFree
        => LoadingOver && EnableEscape && !IsBusy && TopLayer is null or { IsEnabled: true } and not UILayer { CanBeInterrupted: false };

    private bool IsBusy => App.Ui.IsInputBlocked || Loading is { IsCovering: true };

    /// <summary>
    /// Shows what the player hasn't asked for: at once if the stack <see cref="IsFree"/>, else as soon as it is, in order of arrival.
    /// What still waits when the scene ends is dropped, so book a prize first and only tell of it here.
    /// </summary>
    public void WhenFree(Action show)
    {
        if (IsFree && waiting.Count == 0)
            show();
        else
            waiting.Add((() => IsFree, show));
    }

    internal void WhenClosed(Component layer, Action show) => waiting.Add((() => !IsBusy && !ContainsLayer(layer), show));

    private void ShowWhatWaits()
    {
        for (var index = 0; index < waiting.Count; index++)
        {
            var (isDue, show) = waiting[index];
            if (!isDue())
                continue;
            waiting.RemoveAt(index);
            show();
            return;
        }
    }
}
