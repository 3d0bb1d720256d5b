namespace Vantaro;

/// <summary>Names the server: from the settings, or for a feature that can't do without one. Closing it changes nothing.</summary>
public sealed class ServerDialog : UILayer
{
    private const string HowToGetOne = "[FFD64A]./serve[-] starts one and prints its address, or a friend may give you one.";

    private readonly DialogFrame frame;
    private readonly ServerField server = new();
    private readonly Label text = new("", TextStyles.Body(24).Colored(Color.White), Align.Start) { Wraps = true };
    private readonly Button done;
    private Action? needsServer;

    public ServerDialog()
    {
        frame = new DialogFrame(onClose: Dismiss);
        done = new Button("", OnDone, ButtonKind.Orange, "check");
        server.Input.IsDefault = true;
        server.Input.OnSubmit = OnDone;
    }

    /// <param name="then">Runs when a server has been named.</param>
    public void AskForServer(Action then) => Open("Server Needed", $"This needs a server. {HowToGetOne}", "Connect", then);

    public void ShowSettings() => Open("Server", $"A server brings online matches, leagues and a cloud save. {HowToGetOne}", "Done", null);

    protected override Widget Build() => new Widget
    {
        new Veil(),
        frame.Sized(760, 440).With(new Column(14)
        {
            text.Sized(0, 68),
            Add(server).View,
            new Row(24) { done.Sized(340, 80) }.Growing(),
        }),
    };

    protected override void OnBack() => Dismiss();

    private void Open(string title, string explanation, string action, Action? then)
    {
        frame.Title = title;
        text.Text = explanation;
        done.Text = action;
        needsServer = then;
        Navigation.PushModal(this);
        server.Show(Game.Server.Address);
    }

    private void Dismiss() => Navigation.Pop();

    private void OnDone()
    {
        if (server.Address is null && (!server.IsEmpty || needsServer is not null))
        {
            server.PointOut();
            return;
        }
        Game.Server.Name(server.Address);
        Dismiss();
        needsServer?.Invoke();
    }
}
