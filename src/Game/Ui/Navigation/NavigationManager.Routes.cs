namespace Vantaro;

/// <summary>A wish for a screen, with its arguments. The wishing layer declares the record; the scene's root knows the screen.</summary>
public abstract record ScreenRequest;

public partial class NavigationManager
{
    private readonly Dictionary<Type, Action<ScreenRequest>> routes = [];

    /// <summary>Says how this scene answers a kind of request.</summary>
    public void Route<T>(Action<T> open) where T : ScreenRequest => routes[typeof(T)] = request => open((T)request);

    /// <returns>False in a scene that has no such screen.</returns>
    public bool Open(ScreenRequest request)
    {
        if (!routes.TryGetValue(request.GetType(), out var open))
            return false;
        open(request);
        return true;
    }
}
