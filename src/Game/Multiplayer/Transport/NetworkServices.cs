namespace Vantaro;

public partial class Game
{
    /// <summary>A bench sets one on a line of its own.</summary>
    public QVNetwork Network { get => field ??= Stepped.Add(new QVNetworkTessel(this, Options.RelayLine)); set; }
}
