namespace Vantaro;

/// <summary>The game's name above a menu's buttons.</summary>
public sealed class MenuLogo : Widget
{
    public MenuLogo() => this.With(
        new Label("VANTARO", TextStyles.Logo, Align.Start).At(0, 0, 400, 96),
        new Label("TABLE TENNIS", TextStyles.Outlined(30).Colored(Palette.Yellow), Align.Start).At(4, 92, 396, 36));
}
