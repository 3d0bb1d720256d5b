using Microsoft.AspNetCore.Http;

namespace Vantaro.Server;

/// <summary>Leads a request through the gate to its endpoint, and sends what comes of it.</summary>
public sealed class Router(IEnumerable<Endpoint> endpoints, Gate gate, Limits limits, ServerOptions options)
{
    private readonly ILookup<string, Endpoint> byPath = endpoints.ToLookup(endpoint => "/" + endpoint.Path);

    public async Task Serve(HttpContext http)
    {
        var reply = await Answer(new Call(http, options.Now));
        var response = http.Response;
        if (response.HasStarted)
            return;

        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength = reply.Body.Length;
        // Calls that change things are GETs too: no proxy may answer one from its cache.
        response.Headers.CacheControl = "no-store";
        await response.Body.WriteAsync(reply.Body);
    }

    private async Task<Reply> Answer(Call call)
    {
        try
        {
            limits.Calls.Count(call);
            var endpoint = Find(call.Http.Request);
            await gate.Admit(call, endpoint);
            return await endpoint.Answer(call);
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
