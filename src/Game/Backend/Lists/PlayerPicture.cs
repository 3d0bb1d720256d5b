namespace Vantaro;

/// <summary>A player's picture from the server, for rows that are reused: it shows its stand-in, or the right face.</summary>
public sealed class PlayerPicture : Picture
{
    private readonly Game game;
    private readonly Widget standIn;
    private TextureRequest? textureRequest;

    /// <param name="standIn">Shown while there is no picture: a flag, a first letter.</param>
    public PlayerPicture(Game game, Widget standIn, float radius = 12) : base(radius: radius)
    {
        this.game = game;
        this.standIn = standIn;
        Add(standIn);
    }

    /// <summary>An empty address shows the stand-in. One that has failed is asked for again by the next call.</summary>
    public void Show(string? url, CacheStategy cache = CacheStategy.GetFromCache)
    {
        if (textureRequest is not null && textureRequest.Url == url)
            return;
        game.RequestLimitter.StopRequest(textureRequest);
        textureRequest = null;
        Take(null);
        if (string.IsNullOrEmpty(url))
            return;

        textureRequest = new TextureRequest(game, url) { Cache = cache, OnComplete = OnRequestComplete };
        // The limiter takes two frames even over a picture that is at hand, and a scrolling list would flicker.
        Take(game.ImageCache.Get(ServerRequest.GetCacheKey(textureRequest.GetUrl())));
        if (Texture is null)
            game.RequestLimitter.Add(textureRequest);
    }

    /// <summary>A picture that needs no server.</summary>
    public void Show(Texture picture)
    {
        Show("");
        Take(picture);
    }

    private void OnRequestComplete(ServerRequest request)
    {
        Take(textureRequest!.Response);
        if (!request.IsSuccess)
            textureRequest = null;
    }

    private void Take(Texture? picture)
    {
        Texture = picture;
        standIn.IsVisible = picture is null;
    }
}
