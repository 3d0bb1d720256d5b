/*
 * Checks a call against the needs of its endpoint and fills in the key's hash, the player and the
 * body for the rule that follows. Admit runs the steps, and each one refuses by throwing a
 * RefusalException, which the router turns into the reply. Later steps build on earlier ones: the
 * player is found by the key's hash, and the signature covers the body.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Vantaro.Server;

/// <summary>What every call passes before its rule: limits, key, player id, body and signature, in this order.</summary>
public sealed class Gate(Installs installs, Limits limits, ServerConfig config, bool acceptsTestPlayers)
{
    /// <summary>By these very words the game knows that its login has lapsed.</summary>
    private const string NoAccount = "100";

    public async Task Admit(Call call, Endpoint endpoint)
    {
        if (endpoint.IsScarce)
            limits.ScarceCalls.Count(call);
        // HasFlag wants all bits of its argument. Player is 1 + 6 + 8 = 15 and so includes Key (2)
        // and KnownKey (6), while an endpoint with Key alone skips Identify.
        if (endpoint.Needs.HasFlag(Needs.Key))
            call.KeyHash = ReadKey(call.Http.Request);
        if (endpoint.Needs.HasFlag(Needs.KnownKey))
            await Identify(call, endpoint);
        if (endpoint.MaxBody > 0)
        {
            // A body of undeclared length counts as the longest one allowed. This comes before
            // reading, so that a refused call takes no memory for its body.
            limits.CountLarge(call, Math.Min(call.Http.Request.ContentLength ?? long.MaxValue, endpoint.MaxBody));
            call.Body = await ReadBody(call.Http, endpoint.MaxBody);
        }
        if (endpoint.Needs.HasFlag(Needs.Signature) && !IsSigned(call))
            throw new RefusalException(Status400BadRequest, "The signature is wrong.");
    }

    /// <summary>
    /// Splitting must give exactly two parts, so a missing header or a second blank ends in 401
    /// too.
    /// </summary>
    private static byte[] ReadKey(HttpRequest request)
        => request.Headers.Authorization.ToString().Split(' ') is ["Bearer", { Length: 64 } key] && key.All(char.IsAsciiHexDigit)
            ? Installs.HashOf(key)
            : throw new RefusalException(Status401Unauthorized, "The call has no key.");

    private async Task Identify(Call call, Endpoint endpoint)
    {
        // "is var" matches any number and only names it. A made-up player skips the key lookup and
        // the checks below, but not the signature in Admit.
        if (acceptsTestPlayers && endpoint.TakesTestPlayers && call.Number("pid") is var madeUp && Players.IsMadeUp(madeUp))
        {
            call.Player = madeUp;
            return;
        }

        var caller = await installs.FindPlayer(call.KeyHash) ?? throw new RefusalException(Status401Unauthorized, "The key is unknown.");
        // Set before the checks below, so that the log line of a refusal names the player.
        call.Player = caller.Id;
        if (endpoint.Needs.HasFlag(Needs.Player) && call.Text("pid") != $"{caller.Id}")
            throw new RefusalException(Status403Forbidden, "That is another player's id.");
        if (endpoint.Needs.HasFlag(Needs.Account) && !caller.HasAccount)
            throw new RefusalException(Status403Forbidden, NoAccount);
    }

    private static async Task<string> ReadBody(HttpContext http, int maxBytes)
    {
        // Must precede the first read, after which the limit can't be changed.
        http.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = maxBytes;
        // BadHttpRequestException is an IOException itself, so the 413 has to be caught first.
        try
        {
            using var reader = new StreamReader(http.Request.Body, Encoding.UTF8, detectEncodingFromByteOrderMarks: false);
            return await reader.ReadToEndAsync();
        }
        catch (BadHttpRequestException error) when (error.StatusCode == Status413PayloadTooLarge)
        {
            throw new RefusalException(Status413PayloadTooLarge, "The body is too long.");
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            throw new RefusalException(Status400BadRequest, "The body broke off.");
        }
    }

    private bool IsSigned(Call call)
    {
        // The target as it was sent, since decoding could change the text that was signed. The
        // marker must occur exactly once; what precedes it is signed together with the body.
        var target = call.Http.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;
        if (target.Split(RequestSignature.Marker) is not [var signed, var signature] || call.Text("ap") != config.PublicKey)
            return false;

        var expected = RequestSignature.Compute(signed, call.Body, config.PrivateKey);
        var given = Uri.UnescapeDataString(signature);
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(given));
    }
}
