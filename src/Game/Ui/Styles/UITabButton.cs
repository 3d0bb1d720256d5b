namespace Vantaro;

/// <summary>A tab of a <see cref="UITabController"/>, and what changes with it.</summary>
public sealed class UITabButton(Tab tab, Widget layer)
{
    public event Action<UITabButton>? OnSelected;

    public Tab Tab { get; } = tab;

    /// <summary>Shown while the tab is the chosen one.</summary>
    public Widget Layer { get; } = layer;

    /// <summary>Takes the place of the tab's icon while it is chosen.</summary>
    public string? ActiveSpriteName { get; init; }

    public ImmutableArray<StyleChange> Styles { get; init; } = [];

    public bool IsActive
    {
        get;
        internal set
        {
            field = value;
            Layer.IsVisible = value;
            foreach (var style in Styles)
                style.Apply(value);
        }
    }

    internal string SpriteName => IsActive ? ActiveSpriteName ?? Tab.Icon : Tab.Icon;

    internal void RaiseSelected() => OnSelected?.Invoke(this);

    public readonly record struct StyleChange(Widget Item, string StyleNameActive, string StyleNameNotActive)
    {
        public void Apply(bool isActive) => UITools.ChangeStyle(Item, isActive ? StyleNameActive : StyleNameNotActive);
    }
}
