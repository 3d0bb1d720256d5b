namespace Vantaro;

public partial class Game
{
    public QVServerMessages ServerMessages => field ??= new(this);
    public PlayerInbox Inbox => field ??= Stepped.Add(new PlayerInbox(this));

    /// <summary>Says what accepted messages do. Set it before the first is accepted.</summary>
    public QVMessageHandlerConfig MessageHandlerConfig { get => field ??= new TableTennisGiftHandlerConfig(this); set; }
}
