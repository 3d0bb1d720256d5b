namespace Vantaro;

public partial class Game
{
    public Notifications Notifications => field ??= Kept.Add(new Notifications());

    /// <summary>A platform that can deliver notifications sets its own kind before the game starts.</summary>
    public QVNotifications PlatformNotifications { get => field ??= new(this); set; }
}
