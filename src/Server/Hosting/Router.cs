using Microsoft.AspNetCore.Http;

namespace Vantaro.Server;

/// <summary>Leads a request through the gate to its endpoint, and sends what comes of it.</summary>
public sealed class Router(IEnumerable<Endpoint> endpoints, Gate gate, Limits limits, ServerOptions options)
{
    /// <summary>Kestrel's own limits are average rates: a call that was fast at first may then stall for hours.</summary>
    private static readonly TimeSpan LongestCall = TimeSpan.FromMinutes(1);

    private readonly ILookup<string, Endpoint> byPath = endpoints.ToLookup(endpoint => "/" + endpoint.Path);

    public async Task Serve(HttpContext http)
    {
        using var time = new CancellationTokenSource(LongestCall, options.Time);
        using var end = time.Token.Register(() => EndCall(http));
        var reply = await Answer(new Call(http, options.Now));
        await using var file = reply.File;
        var response = http.Response;
        if (response.HasStarted)
            return;

        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength = file?.Length ?? reply.Body.Length;
        // Calls that change things are GETs too: no proxy may answer one from its cache.
        response.Headers.CacheControl = "no-store";
        // Or the calls that a flood has sent ahead would each be refused in turn.
        if (reply.Status == Status429TooManyRequests)
            response.Headers.Connection = "close";
        if (file is null)
            await response.Body.WriteAsync(reply.Body);
        else
            await file.CopyToAsync(response.Body);
    }

    /// <summary>A connection to the relay is no call any more, and lasts as long as it likes.</summary>
    private static void EndCall(HttpContext http)
    {
        if (http.Response.StatusCode != Status101SwitchingProtocols)
            http.Abort();
    }

    private async Task<Reply> Answer(Call call)
    {
        try
        {
            limits.Calls.Count(call);
            var endpoint = Find(call.Http.Request);
            if (endpoint.Path != ServerPaths.Relay)
                limits.OpenCalls.Count(call);
            await gate.Admit(call, endpoint);
            var reply = await endpoint.Answer(call);
            limits.CountLarge(call, reply.Body.Length);
            return reply;
        }
        catch (RefusalException refusal)
        {
            return Fail(call, refusal.Status, refusal.Message, cause: "");
        }
        catch (Exception error) when (Database.IsTrouble(error))
        {
            return Fail(call, Status503ServiceUnavailable, "The database doesn't answer.", Database.Describe(error));
        }
        catch (Exception error)
        {
            return Fail(call, Status500InternalServerError, "The server has a fault.", $"{error.GetType()}\n{error.StackTrace}");
        }
    }

    private Endpoint Find(HttpRequest request) => byPath.Contains(request.Path.Value!)
        ? byPath[request.Path.Value!].FirstOrDefault(endpoint => endpoint.Method == request.Method)
            ?? throw new RefusalException(Status405MethodNotAllowed, "That is the wrong method.")
        : throw new RefusalException(Status404NotFound, "There is nothing here.");

    /// <summary>The log never gets a stranger's words, and no line for a flood, which would fill the disk.</summary>
    private Reply Fail(Call call, int status, string text, string cause)
    {
        var path = call.Http.Request.Path.Value!;
        if (byPath.Contains(path) && status != Status429TooManyRequests)
            options.Log($"{path} {status} player {(call.Player == 0 ? "-" : call.Player)} {cause}".TrimEnd());
        return Reply.Text(text, status);
    }
}
