namespace Vantaro;

/// <summary>The moves of the dialog after a stage, in seconds, and the view of the player beside it.</summary>
public sealed record CareerWinConfig
{
    public required Vector2 InitialPanelOffset { get; init; }
    public required float SlideInDuration { get; init; }
    public required float InitialScale { get; init; }

    /// <summary>Between the slide, the text, the stars and the prizes.</summary>
    public required float Pause { get; init; }

    public required float TextAppearDuration { get; init; }
    public required float TextStartScale { get; init; }

    public required float StarAppearDuration { get; init; }
    public required float StarStartScale { get; init; }
    public required float StarDelayBetween { get; init; }

    public required float PrizeAppearDuration { get; init; }
    public required float PrizeStartScale { get; init; }
    public required float PrizeDelayBetween { get; init; }

    public required Vector3 Camera { get; init; }
    public required Vector3 LooksAt { get; init; }
    public required float FieldOfViewDegrees { get; init; }
    public required Vector3 CharacterPosition { get; init; }
    public required float CharacterTurnDegrees { get; init; }

    /// <summary>From the character's feet to the foot of a cup that is won.</summary>
    public required Vector3 TrophyOffset { get; init; }

    public required float TrophyScale { get; init; }

    /// <summary>Before scaling; it must reach down to the floor.</summary>
    public required float PlinthHeight { get; init; }

    /// <summary>How long a loser hangs the head before looking up again.</summary>
    public required float SadSeconds { get; init; }
}
