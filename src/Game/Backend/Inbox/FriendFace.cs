namespace Vantaro;

/// <summary>Somebody's picture in a white frame. While there is none, the name's first letter stands on a colour of its own.</summary>
public sealed class FriendFace : Widget
{
    private static readonly ImmutableArray<BoxStyle> Plates = [Boxes.Blue, Boxes.Violet, Boxes.Teal, Boxes.Coral];

    private readonly float radius;
    private readonly Label letter;
    private readonly Box plate = new(Boxes.Blue);
    private readonly PlayerPicture picture;

    /// <param name="radius">Half the side makes it round.</param>
    public FriendFace(Game game, float side, float radius = 16)
    {
        this.radius = radius;
        letter = new Label("", TextStyles.Outlined(Math.Max(20, side * 0.56f)));
        picture = new PlayerPicture(game, letter, radius);
        this.Sized(side).With(plate, picture, new Box(BoxStyle.Ring(Color.White, side < 48 ? 2 : 3, radius)));
    }

    /// <summary>For a screen that closes.</summary>
    public static void StopDownloadsIn(Widget screen)
    {
        foreach (var face in screen.Tree().OfType<FriendFace>())
            face.picture.Show("");
    }

    public void Show(string name, string? url, CacheStategy cache = CacheStategy.GetFromCache)
    {
        letter.Text = string.Concat(name.EnumerateRunes().Take(1)).ToUpperInvariant();
        var colors = Plates[name.Sum(character => character) % Plates.Length];
        plate.Style = new BoxStyle(colors.Top, colors.Bottom, radius);
        picture.Show(url, cache);
    }

    /// <summary>A picture that needs no server.</summary>
    public void Show(string name, Texture portrait)
    {
        Show(name, url: "");
        picture.Show(portrait);
    }
}
