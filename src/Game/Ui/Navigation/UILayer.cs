namespace Vantaro;

/// <summary>How a layer came to be the top one.</summary>
public enum Arrival
{
    Pushed,
    PushedModally,

    /// <summary>It was hidden, and the layer above has been popped.</summary>
    Returned,
}

/// <summary>A screen, dialog or overlay on the scene's stack. Only the top one is entered and hears the back key.</summary>
public abstract class UILayer(UiDepth depth = UiDepth.Screen) : UiComponent(depth)
{
    private const float SlideDistance = 40;
    private const float SlideDelay = 0.04f;
    private const float LongestDelay = 0.24f;

    private readonly UiDepth ownDepth = depth;

    public bool EscActivatesPop { get; set; } = true;
    public bool IsEntered { get; private set; }

    /// <summary>Whether something that the player hasn't asked for may come up over it. Never over a dialog.</summary>
    public virtual bool CanBeInterrupted => !Root.IsModal;

    protected NavigationManager Navigation => Game.Navigation;

    /// <summary>Pushed modally, it keeps pointer and keys from all below. False for an overlay under which the game is played on.</summary>
    protected virtual bool BlocksInputBelow => true;

    public bool IsBackPressed() => IsEntered && EscActivatesPop && Navigation.ShouldGoBack;

    /// <summary>Takes this layer off the stack, whatever has come up above it. Does nothing when it is closed already.</summary>
    public void Close() => Navigation.Close(this);

    internal void Enter()
    {
        IsEntered = true;
        OnEnter();
    }

    internal void Leave()
    {
        IsEntered = false;
        OnLeave();
    }

    internal void TakePlace(bool isModal)
    {
        View.Depth = isModal && ownDepth < UiDepth.Modal ? UiDepth.Modal : ownDepth;
        Root.IsModal = isModal && BlocksInputBelow;
        KeyFocus.Forget(Root);
    }

    /// <summary>A screen's parts slide in one after another; a dialog pops up while its veil fades in.</summary>
    protected internal virtual void PlayEntrance(Arrival arrival)
    {
        var content = Root.Children[0];
        var delay = 0f;
        foreach (var part in content.GetType() == typeof(Widget) ? content.Children : Root.Children)
        {
            if (part is Veil or ScreenHeader)
            {
                // Between two screens they are there at once, or the bright hall would flash through.
                if (arrival == Arrival.PushedModally)
                    part.SlideIn(Vector2.Zero, 0.15f);
            }
            else if (arrival == Arrival.PushedModally)
            {
                part.SlideIn(Vector2.Zero, 0.12f);
                part.Pop();
            }
            else if (arrival == Arrival.Returned)
            {
                part.SlideIn(new Vector2(-SlideDistance, 0), 0.16f);
            }
            else
            {
                part.SlideIn(new Vector2(SlideDistance, 0), 0.22f, delay);
                delay = Math.Min(delay + (part.IsVisible ? SlideDelay : 0), LongestDelay);
            }
        }
    }

    protected virtual void OnEnter()
    {
    }

    protected virtual void OnLeave()
    {
    }

    /// <summary>The back key or the header's back button was pressed while this layer was on top.</summary>
    protected virtual void OnBack() => Navigation.Pop();

    /// <summary>An override that doesn't call this one takes over the back key.</summary>
    protected override void Update()
    {
        if (IsBackPressed())
            OnBack();
    }
}
