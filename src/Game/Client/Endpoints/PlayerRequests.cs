namespace Vantaro;

/// <summary>A number that is good for one call.</summary>
public sealed class NonceRequest(Game game) : TextRequest(game)
{
    public override string GetUrl() => CreateUrl(Constants.NonceUrlPath).ToString();
}

/// <summary>The id of this install's player. The server makes one for a key that it hasn't seen.</summary>
public sealed class IdRequest(Game game) : ProtoRequest<Pid>(game)
{
    /// <summary>There exactly when the call was a success.</summary>
    public string? PlayerId => IsSuccess ? Response!.Id : null;

    protected override string Path => Constants.GetIdUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url.AddParams("installId", Game.Uid.InstallId()));

    protected override bool IsComplete(Pid reply) => !string.IsNullOrEmpty(reply.Id);
}

/// <summary>Trades an account's name and password for the token of a <see cref="FacebookLoginRequest"/>.</summary>
public sealed class SignInRequest(Game game, Credentials credentials, bool isNewAccount) : TextRequest(game), PidSetRequest
{
    private string pid = "";

    protected override string Body => credentials.ToBody();

    public void SetPid(string pid) => this.pid = pid;

    public override string GetUrl() => CreateUrl(ServerPaths.SignIn)
        .AddParams("app", Constants.AppName).AddParams("pid", pid).AddParams("new", isNewAccount ? "true" : "false")
        .AddData(Body).SignAndToString(Constants.PublicKey, Constants.PrivateKey);
}

public sealed class FacebookLoginRequest(Game game, string accessToken) : ProtoRequest<FBLogin>(game)
{
    protected override string Path => Constants.FBLoginUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url)
        => base.AddParams(url).AddParams("installId", Game.Uid.InstallId()).AddParams("accessToken", accessToken);

    protected override bool IsComplete(FBLogin reply) => !string.IsNullOrEmpty(reply.Pid);
}
