namespace Vantaro;

public sealed record PlayerAnimationsConfig
{
    /// <summary>For swipes towards the net, and for a computer player who attacks.</summary>
    public required ImmutableArray<HitAnimationParams> HitAnimations { get; init; }

    /// <summary>For swipes away from the net, and for a computer player who defends.</summary>
    public required ImmutableArray<HitAnimationParams> BackHitAnimations { get; init; }

    /// <summary>The moves that lead into the serve's stance.</summary>
    public required ImmutableArray<ServeStartMoveParams> ServeStartAnim { get; init; }

    public required ServeStartMoveParams ServeMoveLeft { get; init; }
    public required ServeStartMoveParams ServeMoveRight { get; init; }
    public required ServeStartMoveParams ServeGetUp { get; init; }
    public required ServeStartMoveParams ServeWait { get; init; }

    /// <summary>Of the hops that keys ask for.</summary>
    public required float AnimatorSpeed { get; init; }

    /// <summary>The fastest that a plan may ask a stroke to play. It decides how late a swipe may be.</summary>
    public required float MaxHitAnimatorSpeed { get; init; }

    public required float CrossFadeDuration { get; init; }
    public required bool UseIK { get; init; }

    /// <summary>How far to the side a stroke carries the player without a run.</summary>
    public required FloatRange XAdjustRange { get; init; }

    /// <summary>How far along the table a stroke carries the player without a run.</summary>
    public required FloatRange ZAdjustRange { get; init; }
}

/// <summary>A stroke of a hit list. Of those that reach a ball, the lowest group wins.</summary>
public sealed record HitAnimationParams(HitAnimationsStateEnum HitEnum, int Group, HitParamsDB.HitType Type);

public sealed record ServeStartMoveParams(ServeMoveAnimationsStateEnum StartServeEnum, float AnimationSpeed);
