namespace Vantaro;

/// <summary>A drill against the ball machine: how it shoots, and the targets for the returns.</summary>
public sealed record HitTargetsDefinition
{
    /// <summary>Where the machine aims across the table, in half widths.</summary>
    public FloatRange XRange { get; init; }

    /// <summary>Where it aims along the table, in half lengths. This only turns the shot; height and strength decide its depth.</summary>
    public FloatRange ZRange { get; init; }

    /// <summary>Takes the aims of <see cref="XList"/> in turn, in place of <see cref="XRange"/>.</summary>
    public bool ChooseXFromList { get; init; }

    public ImmutableArray<float> XList { get; init; } = [];
    public float HeightAboveNet { get; init; } = 0.5f;

    /// <summary>From 0 for the slowest shot that lands to 1 for the fastest.</summary>
    public float Strength { get; init; } = 0.75f;

    /// <summary>Between two balls.</summary>
    public float Delay { get; init; } = 1.5f;

    /// <summary>Negative for no end.</summary>
    public int BallsAvailable { get; init; }

    public float AttackPoints { get; init; } = -0.5f;

    /// <summary>Adds the player's defence to <see cref="AttackPoints"/>, so that the drill stays as hard at every level.</summary>
    public bool IsAttackPointsRelative { get; init; } = true;

    /// <summary>The return that is trained. Only a smash changes anything: the player prepares for it.</summary>
    public HitParamsDB.HitType HitType { get; init; }

    public bool UseMinQuality { get; init; }
    public float MinQuality { get; init; }

    /// <summary>In the order of their use; the last one stays.</summary>
    public ImmutableArray<TargetDefinition> Targets { get; init; } = [];

    /// <summary>Where the machine aims the ball of a turn, in half widths.</summary>
    public float DrawAim(int turn, Random random) => ChooseXFromList && !XList.IsEmpty ? XList[turn % XList.Length] : XRange.Random(random);
}

/// <summary>One kind of target. Sizes and places are drawn anew for each, in half widths across and half lengths along.</summary>
public sealed record TargetDefinition
{
    public FloatRange Width { get; init; } = new(0.25f, 0.25f);
    public FloatRange Height { get; init; } = new(1, 1);
    public FloatRange X { get; init; }
    public FloatRange Y { get; init; }

    /// <summary>Draws the centre from <see cref="XList"/>, in place of <see cref="X"/>.</summary>
    public bool ChooseXFromList { get; init; }

    public ImmutableArray<float> XList { get; init; } = [];
    public int HitsBeforeContinue { get; init; } = 20;
    public string Text { get; init; } = "";

    // Sliding: speeds are in metres a second, the limits across in metres, those along in half lengths.
    public bool ShouldMove { get; init; }
    public FloatRange XSpeedRange { get; init; }
    public FloatRange YSpeedRange { get; init; }
    public FloatRange XMovementRange { get; init; }
    public FloatRange YMovementRange { get; init; }

    /// <summary>Changes between a long target at the end line (top) and a short one at the net (bottom).</summary>
    public bool AlternateTopBackSpin { get; init; }

    public float ChanceForBackspin { get; init; }
    public FloatRange TopHeight { get; init; }
    public FloatRange BottomHeight { get; init; }
}
