using Microsoft.AspNetCore.Http;

namespace Vantaro.Server;

/// <summary>One request. The gate fills in who is asking; a parameter that is missing or malformed refuses the call.</summary>
public sealed class Call(HttpContext http, long now)
{
    public HttpContext Http => http;

    /// <summary>In Unix seconds.</summary>
    public long Now => now;

    public byte[] KeyHash { get; set; } = [];
    public long Player { get; set; }
    public string Body { get; set; } = "";

    /// <summary>Counted among the instance's large calls.</summary>
    public bool IsLarge { get; set; }

    public static RefusalException Malformed(string what) => new(Status400BadRequest, $"The call's {what} is missing or malformed.");

    /// <returns>Empty when there is no such parameter.</returns>
    public string Text(string name) => http.Request.Query[name].ToString();

    public bool Has(string name) => http.Request.Query.ContainsKey(name);

    public long Number(string name) => long.TryParse(Text(name), out var number) ? number : throw Malformed(name);

    /// <summary>A number that may be left out, brought into its range.</summary>
    public int Number(string name, int otherwise, int min, int max) => Has(name) ? (int)Math.Clamp(Number(name), min, max) : otherwise;

    /// <summary>Numbers joined by commas; one that is given twice counts once.</summary>
    public long[] Numbers(string name, int most)
    {
        var parts = Text(name).Split(',');
        return parts.Length <= most
            ? [.. parts.Select(part => long.TryParse(part, out var number) ? number : throw Malformed(name)).Distinct()]
            : throw new RefusalException(Status400BadRequest, $"The call's {name} may name {most} at most.");
    }

    public T Record<T>() where T : class, IRecord<T>, new()
        => Base64Records.TryRead<T>(Body, out var record) ? record : throw Malformed("body");
}
