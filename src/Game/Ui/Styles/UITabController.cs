namespace Vantaro;

/// <summary>A strip of tabs that shows the chosen tab's layer and hides the others. It starts on the first.</summary>
public sealed class UITabController : Tabs
{
    private readonly ImmutableArray<UITabButton> tabs;

    public UITabController(params ImmutableArray<UITabButton> tabs) : base(tabs.Select(button => button.Tab))
    {
        this.tabs = tabs;
        OnChange = OnTabSelected;
        SelectTab(tabs[0]);
    }

    public UITabButton ActiveTab => tabs[Selected];

    /// <summary>Chooses a tab without telling its listeners.</summary>
    public void SelectTab(UITabButton selected)
    {
        if (!tabs.Contains(selected))
            return;
        Selected = tabs.IndexOf(selected);
        for (var index = 0; index < tabs.Length; index++)
        {
            tabs[index].IsActive = index == Selected;
            IconOf(index).SpriteName = tabs[index].SpriteName;
        }
    }

    public Widget? GetLayerForTab(UITabButton searchedTab) => tabs.Contains(searchedTab) ? searchedTab.Layer : null;

    private void OnTabSelected(int index)
    {
        SelectTab(tabs[index]);
        ActiveTab.RaiseSelected();
    }
}
