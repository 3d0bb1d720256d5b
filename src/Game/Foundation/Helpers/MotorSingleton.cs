namespace Vantaro;

/// <summary>A component of which a game has one at most. Nothing makes it on demand; a second one destroys itself.</summary>
public abstract class MotorSingleton<T> : GameComponent where T : MotorSingleton<T>
{
    protected override void OnCreate()
    {
        if (!Game.MotorSingletons.TryAdd(typeof(T), this))
            Destroy();
    }

    protected override void OnDestroy()
    {
        if (MotorSingleton.InstanceIn<T>(Game) == this)
            Game.MotorSingletons.Remove(typeof(T));
    }
}

public static class MotorSingleton
{
    public static T? InstanceIn<T>(Game game) where T : MotorSingleton<T> => (T?)game.MotorSingletons.GetValueOrDefault(typeof(T));
}
