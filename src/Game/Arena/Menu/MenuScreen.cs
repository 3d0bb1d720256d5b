namespace Vantaro;

/// <summary>A screen before the menu's hall. Camera, character and header follow the staging of the topmost one.</summary>
/// <param name="stagingName">An entry of <see cref="MenuConfig.Stagings"/>.</param>
public abstract class MenuScreen(string stagingName) : UILayer
{
    /// <summary>Null leaves everything as the screen below has it.</summary>
    public virtual Staging? Staging => StagingNamed(stagingName);

    /// <summary>Null in a scene that is no menu.</summary>
    protected MenuStage? Stage => (Navigation as MenuNavigation)?.Stage;

    /// <summary>Has camera, character and header follow a <see cref="Staging"/> that has changed.</summary>
    protected void Restage() => (Navigation as MenuNavigation)?.Restage();

    protected Staging StagingNamed(string name) => Game.Config.Get<MenuConfig>().Stagings[name];
}
