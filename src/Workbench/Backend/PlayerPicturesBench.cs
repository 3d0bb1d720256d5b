namespace Vantaro.Workbench;

/// <summary>
/// The pictures that a server gives its players. The files in content/portraits are cut from a screenshot of this scene:
/// <c>convert shot.png -crop 640x640+320+40 +repage -crop 160x160 +repage -strip PNG24:content/portraits/%d.png</c>
/// </summary>
public sealed class PlayerPicturesBench : Bench
{
    private const int Side = 160;
    private const int InRow = 4;

    private static readonly ImmutableArray<uint> Grounds = [0x2FB8FF, 0xFFC62E, 0xFF7FAA, 0x3FD46B, 0xA884FF, 0xFF9455, 0x3FD9C9];

    public override void Build(Game game)
    {
        var page = new Widget();
        for (var number = 0; number < Portraits.Count; number++)
        {
            var (row, column) = Math.DivRem(number, InRow);
            var outfit = game.Outfits.EmptyHanded(game.Outfits.OfPicture(number));
            var portrait = game.Scene.Add(new CharacterPortrait(game, outfit, PortraitFraming.Head, 2 * Side, 2 * Side));
            var color = Color.Hex(Grounds[number % Grounds.Length]);
            var ground = new Box(new BoxStyle(Color.Lerp(color, Color.White, 0.45f), color));
            page.Add(new Widget { ground, new Picture(portrait.Texture, 0) }.At(320 + column * Side, 40 + row * Side, Side, Side));
        }
        game.Scene.Add(new WidgetView(page));
    }
}
