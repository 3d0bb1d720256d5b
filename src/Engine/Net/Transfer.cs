namespace Vantaro.Engine;

/// <summary>A call on its way, through the game's own handler. Disposing it aborts what is still under way.</summary>
public sealed class Transfer : IDisposable
{
    private readonly CancellationTokenSource abort = new();

    public Transfer(App app, HttpCall call)
        => app.Arrivals.When(call.SendAsync(app.HttpHandler, abort.Token), reply => Reply = reply);

    /// <summary>It turns up at the start of a frame.</summary>
    public HttpReply? Reply { get; private set; }

    public void Dispose()
    {
        abort.Cancel();
        abort.Dispose();
    }
}
