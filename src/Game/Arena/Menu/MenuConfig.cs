namespace Vantaro;

public enum HeaderType
{
    CoinsCashEnergy,
    Diamonds,
    None,
}

public sealed record MenuConfig
{
    /// <summary>The music's volume in the menus.</summary>
    public required float SoundVolumeLoud { get; init; }

    /// <summary>The music's volume beside a match.</summary>
    public required float SoundVolumeInGame { get; init; }

    /// <summary>By the name that a <see cref="MenuScreen"/> gives.</summary>
    public required ImmutableDictionary<string, Staging> Stagings { get; init; }
}

/// <summary>What is seen around a screen of the menu: the camera, the character and the header.</summary>
public sealed record Staging
{
    /// <summary>A view of the character display, for a screen without a <see cref="View"/> of its own.</summary>
    public ViewType SharedView { get; init; } = ViewType.IntroView;

    public CustomisationView? View { get; init; }
    public Gesture Gesture { get; init; } = Gesture.Calm;
    public bool WatchesPointer { get; init; }
    public bool ShowsCharacter { get; init; } = true;

    /// <summary>False saves drawing the hall, and the character, behind a screen that covers all of it.</summary>
    public bool ShowsHall { get; init; } = true;

    /// <summary>The screen plays a match on the stage's table, which then has hall and camera to itself.</summary>
    public bool ShowsGame { get; init; }

    /// <summary>The character stands in a plain studio in place of the hall, so that colours can be judged.</summary>
    public bool IsInStudio { get; init; }

    public HeaderType Header { get; init; } = HeaderType.None;

    /// <summary>The room that the header leaves at its right for a button of the screen.</summary>
    public float HeaderInset { get; init; }
}
