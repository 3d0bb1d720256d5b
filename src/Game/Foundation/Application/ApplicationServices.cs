/*
 * Creates the game's shared services on first access and keeps one instance of each. The scheduler
 * joins Stepped, and two components join Kept, only when first read, so an unread scheduler fires
 * nothing.
 */
namespace Vantaro;

public partial class Game
{
    public QVGameTime GameTime => field ??= new(this);
    public QVDebug Debug => field ??= new(this);
    public QVNotificationCenter NotificationCenter => field ??= new(this);
    public QVScheduler Scheduler => field ??= Stepped.Add(new QVScheduler(this));
    public QVApplication Application => field ??= Kept.Add(new QVApplication());
    public QVSingleBehaviour SingleBehaviour => field ??= Kept.Add(new QVSingleBehaviour());
    public QVActionQueue ActionQueue => field ??= new();
    public SoundManager Sound => field ??= new(this);
    public Analytics Analytics => field ??= new(this);

    internal Dictionary<Type, Component> MotorSingletons { get; } = [];
}
