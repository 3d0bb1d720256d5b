namespace Vantaro;

/// <summary>Whether a server answers at an address, which needn't be the named one. It is told nothing of the player.</summary>
public sealed class HealthRequest(Game game, ServerAddress address) : TextRequest(game)
{
    /// <summary>Any web server answers something; ours says this.</summary>
    public bool IsHealthy => Response == "ok";

    protected override ServerAddress Server => address;

    protected override bool SendsKey => false;

    public override string GetUrl() => address.UrlOf(ServerPaths.Health);
}

/// <summary>Redeems a code. The reply is the amount, "redeemed" or "no".</summary>
public sealed class CouponRequest(Game game, string code) : TextRequest(game), PidSetRequest
{
    /// <summary>The key tells who is asking. The id is only fetched so that the server knows the key.</summary>
    public void SetPid(string pid)
    {
    }

    public override string GetUrl()
        => Server?.UrlOf($"{ServerPaths.Coupon}?code={Uri.EscapeDataString(code)}&ts={Game.Clock.Now.Ticks}") ?? "";
}
