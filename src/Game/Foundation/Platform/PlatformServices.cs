namespace Vantaro;

public partial class Game
{
    /// <summary>A platform that offers more than a desktop sets its own kind, here and below, before the game starts.</summary>
    public QVSupportMenu SupportMenu { get => field ??= new(this); set; }

    public QVSocialGaming SocialGaming { get => field ??= new(this); set; }
    public QVGameCenter GameCenter { get => field ??= new(this); set; }
    public GameNetwork GameNetwork => field ??= new(this);
    public QVKeyboardInput KeyboardInput => field ??= new();
    public QVAmazonGameCircle AmazonGameCircle => field ??= Stepped.Add(new QVAmazonGameCircle(this));
}
