namespace Vantaro.Engine;

/// <summary>The layers of the interface, from below. Within one of them, what was shown later lies on top.</summary>
public enum UiDepth
{
    /// <summary>Words and marks that follow a point of the world.</summary>
    World,
    Screen,

    /// <summary>What stays while screens come and go.</summary>
    Header,
    Modal,

    /// <summary>Flying prizes, pointing hands, pop-ups.</summary>
    Overlay,
    Loading,
    Tools,
}
