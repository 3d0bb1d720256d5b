namespace Vantaro;

/// <summary>What lights the inbox's red dot: it looks for messages whenever its menu comes up.</summary>
public sealed class InboxAlert : GameComponent
{
    public bool IsLit() => Game.Inbox.Waiting.Count > 0;

    protected override void OnEnable() => Game.Inbox.BeginLoading();
}
