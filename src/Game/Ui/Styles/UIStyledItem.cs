namespace Vantaro;

/// <summary>Has its widget wear a class of the style sheet, and put it on anew when the sheet changes.</summary>
public sealed class UIStyledItem(string styleName = "") : WidgetBehaviour
{
    private UIStyle? appliedSheet;

    public string StyleName { get; private set; } = styleName;

    /// <summary>The widget's item; one that has none gets one.</summary>
    public static UIStyledItem Of(Widget widget)
    {
        foreach (var child in widget)
        {
            if (child is UIStyledItem item)
                return item;
        }
        var added = new UIStyledItem();
        widget.Add(added);
        return added;
    }

    public void SetStyle(string styleName)
    {
        if (styleName == StyleName)
            return;
        StyleName = styleName;
        ApplyStyle();
    }

    /// <summary>A widget that is on no screen gets its look when it comes onto one.</summary>
    public void ApplyStyle()
    {
        appliedSheet = Ui is null ? null : Game.Styles.Sheet;
        appliedSheet?.GetStyle(StyleName)?.ApplyTo(Target);
    }

    protected override void Step(float seconds) => FollowSheet();

    protected override void ArrangeChildren() => FollowSheet();

    private void FollowSheet()
    {
        if (Ui is not null && !ReferenceEquals(appliedSheet, Game.Styles.Sheet))
            ApplyStyle();
    }

    /// <summary>A class for a widget, and another widget to show or hide with it. Either may be missing.</summary>
    public readonly record struct ItemStyleSetting(Widget? Item, string StyleName, Widget? WorldObject = null, bool Hide = false);

    /// <summary>One look of several widgets together.</summary>
    public sealed class StyleSet(params ImmutableArray<ItemStyleSetting> settings)
    {
        public void Apply()
        {
            foreach (var (item, styleName, worldObject, hide) in settings)
            {
                UITools.ChangeStyle(item, styleName);
                UITools.SetActive(worldObject, !hide);
            }
        }
    }
}
