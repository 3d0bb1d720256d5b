namespace Vantaro;

/// <summary>How much of a character a picture shows.</summary>
public enum PortraitFraming
{
    Head,
    Bust,
    HalfLength,
    KneesUp,
    Whole,
}

/// <summary>A picture of a character on a clear ground, for a panel. It is drawn once, unless it is live.</summary>
public sealed class CharacterPortrait : GameComponent
{
    private const float FieldOfViewDegrees = 20;

    /// <summary>A smaller picture can't show the finer meshes.</summary>
    private const float PixelsPerMetreForMenuDetail = 300;

    private readonly OffscreenView view;

    /// <summary>Width and height are in pixels. The framing sets the height, so a narrow picture cuts off the arms.</summary>
    public CharacterPortrait(Game game, Outfit outfit, PortraitFraming framing, int width, int height, Gesture gesture = Gesture.Calm)
    {
        var (bottom, top) = ShownHeights(framing);
        var middle = new Vector3(0, (bottom + top) / 2, 0);
        var distance = (top - bottom) / 2 / MathF.Tan(float.DegreesToRadians(FieldOfViewDegrees / 2));
        var detail = height / (top - bottom) < PixelsPerMetreForMenuDetail ? BodyDetail.Match : BodyDetail.Menu;

        view = Add(new OffscreenView(width, height));
        view.Camera.DesignAspect = 0;
        view.Camera.Place(middle + new Vector3(0, 0.05f, 1) * distance, middle, FieldOfViewDegrees);
        view.Lighting = game.Config.Get<LightingPresets>().Studio with
        {
            Background = Color.Clear,
            // The baked shade is enough: hard shadows look like stains on shirts and light hair.
            ShadowRadius = 0,
        };
        Character = view.Add(new StandingCharacter(game, outfit, gesture, detail));
    }

    public Texture Texture => view.Texture;

    /// <summary>Turn it or let it act; a still picture shows that after <see cref="Redraw"/>.</summary>
    public StandingCharacter Character { get; }

    public bool IsLive
    {
        get => view.IsLive;
        set => view.IsLive = value;
    }

    public void Dress(Outfit outfit)
    {
        Character.Model.Dress(outfit);
        Redraw();
    }

    /// <summary>Gives the picture one pixel for each that it covers on the screen, when it is shown at a size in interface units.</summary>
    public void FitTo(Vector2 size)
    {
        var pixels = Vector2.Round(size * Game.Screen.Scale);
        Texture.Resize((int)pixels.X, (int)pixels.Y);
    }

    public void Redraw() => view.Redraw();

    private static (float Bottom, float Top) ShownHeights(PortraitFraming framing) => framing switch
    {
        PortraitFraming.Head => (1.18f, 1.81f),
        PortraitFraming.Bust => (1.00f, 1.82f),
        PortraitFraming.HalfLength => (0.74f, 1.84f),
        PortraitFraming.KneesUp => (0.52f, 1.84f),
        _ => (-0.06f, 2.04f),
    };
}
