namespace Vantaro;

/// <summary>Whenever it becomes active, shows the profile's name and puts the profile's looks on a menu's model.</summary>
public sealed class PlayerDisplay(Label nameLabel, CharacterModel displayModel) : GameComponent
{
    protected override void OnEnable()
    {
        nameLabel.Text = Game.PlayerSettings.Model.Name ?? "";
        displayModel.Dress(Game.Outfits.Player);
    }
}
