/*
 * Shows sprites in grids on a backdrop: one bench picks the IconShapes out of all the game's
 * sprites and draws them by name, the other sets each country's flag above the country's name.
 */
namespace Vantaro.Workbench;

public sealed class IconsBench : Bench
{
    public override void Build(Game game) => game.Scene.Add(new WidgetView(new Widget
    {
        WidgetsBench.Backdrop(),
        new Grid(19, 14).Padded(24, 56).With(game.Ui.Sprites.All.OfType<IconShape>().Select(icon => new Sprite(icon.Name))),
    }));
}

public sealed class FlagsBench : Bench
{
    public override void Build(Game game) => game.Scene.Add(new WidgetView(new Widget
    {
        WidgetsBench.Backdrop(),
        new Grid(10, 14).Padded(16, 28).With(GameConstants.Countries.Select(country => new Column(8)
        {
            new Sprite(country.SpriteName).Sized(96, 64),
            new Label(country.CountryName, TextStyles.Body(22)),
        })),
    }));
}
