namespace Vantaro;

public partial class Game
{
    /// <summary>The screen stack of the open scene. A scene that has none gets a plain one.</summary>
    public NavigationManager Navigation
    {
        get => field?.Scene == Scene
            ? field
            : Scene.Find<NavigationManager>() ?? Scene.Add(new NavigationManager(hasLoadingLayer: false));
        internal set;
    }

    public ScreenNavigation ScreenNavigation => field ??= new(this);
    public HighlightLayer Highlight => field ??= new(this);

    public TableTennisDialog Dialog => Navigation.Layer<TableTennisDialog>();
    public UIDialog UIDialog => Navigation.Layer<UIDialog>();
}
