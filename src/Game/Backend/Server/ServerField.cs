namespace Vantaro;

/// <summary>The field for a server's address, and under it a line that tells whether that server answers.</summary>
public sealed class ServerField : GameComponent
{
    /// <summary>Half an address is nobody's to be called: the question waits until the typing has stopped.</summary>
    private const float TypingPause = 0.4f;

    private const float PatienceSeconds = 5;
    private const float RetrySeconds = 3;

    private readonly StatusLine status = new();

    public ServerField()
    {
        Input = new TextInput(onChange: _ => Check(TypingPause))
        {
            Name = "address",
            MaxLength = ServerAddress.MaxLength,
            ShownLength = 40,
            TextSize = 26,
            Forbidden = "",
        };
        View = new Column(10) { Input.Sized(0, 72), status.Sized(0, 56) };
    }

    public Widget View { get; }
    public TextInput Input { get; }

    /// <summary>None while the field is empty or holds no address.</summary>
    public ServerAddress? Address { get; private set; }

    public bool IsEmpty => string.IsNullOrWhiteSpace(Input.Text);

    public void Show(ServerAddress? address)
    {
        Input.Text = address?.ToString() ?? "";
        Check(0);
    }

    /// <summary>For somebody who wants to go on with what is no address.</summary>
    public void PointOut()
    {
        Input.Focus();
        status.Pop(from: 1.1f, 0.3f);
    }

    private void Check(float delay)
    {
        StopTasks();
        Address = ServerAddress.TryParse(Input.Text, out var address, out var fault) ? address : null;
        if (IsEmpty)
            status.ShowHint("An address looks like this: localhost:8470");
        else if (address is null)
            status.ShowFailure(fault!);
        else
            StartTask(Probe(address, delay));
    }

    /// <summary>Goes on asking, so that a server which is started meanwhile is found.</summary>
    private IEnumerator<Wait> Probe(ServerAddress address, float delay)
    {
        status.ShowBusy("Calling the server…");
        yield return Wait.RealSeconds(delay);
        while (true)
        {
            var request = new HealthRequest(Game, address) { TimeoutSec = PatienceSeconds };
            yield return Wait.For(request.RequestCotask());
            if (request.IsHealthy)
                break;
            status.ShowFailure($"No answer from {address.DisplayName}.", "wifi-off");
            yield return Wait.RealSeconds(RetrySeconds);
        }
        status.ShowSuccess($"{address.DisplayName} answers.");
    }
}
