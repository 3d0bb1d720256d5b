namespace Vantaro;

// Made when a drill or lesson first asks for them. Both hide themselves when the display is taken from its match.
public sealed partial class MatchUI
{
    public TabletopHighlight TabletopHighlight => field ??= Add(new TabletopHighlight());
    public HitsDisplay HitsDisplay => field ??= Add(new HitsDisplay());
}
