namespace Vantaro;

public partial class Game
{
    /// <summary>A platform with a login of its own sets that, before the game starts.</summary>
    public QVFacebook Facebook { get => field ??= new QVFacebookDesktop(this); set; }

    /// <summary>The open scene's.</summary>
    public FacebookLogin FacebookLogin => Scene.Find<FacebookLogin>() ?? Scene.Add(new FacebookLogin());
}
