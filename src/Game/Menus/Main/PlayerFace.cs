/*
 * Puts the texture of a character portrait on a bordered tile for other widgets to place. OnEnable
 * dresses the portrait again, so an outfit changed in the meantime shows.
 */
namespace Vantaro;

/// <summary>The player's head on a golden tile.</summary>
public sealed class PlayerFace : GameComponent
{
    private const int Pixels = 128;

    private readonly CharacterPortrait portrait;

    public PlayerFace(Game game)
    {
        portrait = Add(new CharacterPortrait(game, game.Outfits.Player, PortraitFraming.Head, Pixels, Pixels));
        Tile = new Box(Boxes.Gold.Rounded(14).Lined(Color.White, 2)) { new Picture(portrait.Texture, 12) }.Padded(2, 2);
    }

    public Widget Tile { get; }

    protected override void OnEnable() => portrait.Dress(Game.Outfits.Player);
}
