namespace Vantaro;

/// <summary>What the player can train, and the ball-machine drills that go with it.</summary>
public sealed record TrainingConfig
{
    public required ImmutableArray<Training> SkillTrainings { get; init; }
    public required ImmutableArray<Training> AttributeTrainings { get; init; }
    public required ImmutableArray<TrainingGameDefinition> TrainingGameDefinitions { get; init; }

    public ImmutableArray<Training> GetTrainingsForSkill(SkillType skill)
        => [.. SkillTrainings.Where(training => training.Raises(skill))];

    /// <summary>An unknown name gives the first drill.</summary>
    public TrainingGameDefinition GetTrainingGameDefinition(string name)
        => TrainingGameDefinitions.FindBy(drill => drill.Name, name) ?? TrainingGameDefinitions[0];

    public TimeSpan GetLongestDuration()
        => SkillTrainings.Concat(AttributeTrainings).Select(training => training.GetTrainingDuration()).DefaultIfEmpty().Max();

    public sealed record Training
    {
        public required string TrainingName { get; init; }
        public int LevelRequired { get; init; }
        public ImmutableArray<AttributePrerequisite> AttrPrerequisites { get; init; } = [];
        public int Price { get; init; }

        /// <summary>Coins or QVDollars; a price in tokens is not charged.</summary>
        public CurrencyType CurrencyType { get; init; }

        public float EnergyCost { get; init; } = 10;

        /// <summary>The raises come when it is over, and no other training starts until then.</summary>
        public int DurationInMinutes { get; init; }

        public required ImmutableArray<StatUpdateInfo> StatUpdateInfo { get; init; }

        /// <summary>The names of its drills.</summary>
        public ImmutableArray<string> AvailableTrainings { get; init; } = [];

        public bool HasDrill => !AvailableTrainings.IsEmpty;
        public int ChargedPrice => CurrencyType is CurrencyType.Coins or CurrencyType.QVDollars ? Math.Max(0, Price) : 0;

        /// <summary>The skill that its drill's bonus goes to.</summary>
        public SkillType Skill => StatUpdateInfo.LastOrDefault()?.SkillType ?? default;

        public bool Raises(TrainedStat stat) => StatUpdateInfo.Any(update => update.Stat == stat);

        /// <summary>In points, without the trainer.</summary>
        public float BoostFor(TrainedStat stat) => StatUpdateInfo.Where(update => update.Stat == stat).Sum(update => update.Boost);

        public TimeSpan GetTrainingDuration() => TimeSpan.FromMinutes(Math.Max(0, DurationInMinutes));

        public int GetAttrPrereq(AttributeType attribute) => AttrPrerequisites.FindBy(needed => needed.AttrType, attribute)?.AttrVal ?? 0;
    }
}

/// <summary>The least level of an attribute that unlocks a training.</summary>
public sealed record AttributePrerequisite
{
    public required AttributeType AttrType { get; init; }
    public required int AttrVal { get; init; }
}

/// <summary>One raise that a training gives: to the attribute or to the skill, as its type says.</summary>
public sealed record StatUpdateInfo
{
    public required TrainingType TrainingType { get; init; }
    public AttributeType AttrType { get; init; }
    public SkillType SkillType { get; init; }

    /// <summary>In points, without the trainer.</summary>
    public required float Boost { get; init; }

    public TrainedStat Stat => TrainingType == TrainingType.Attribute ? AttrType : SkillType;

    public string GetStatName() => Stat.Name;
}

/// <summary>A drill that trainings refer to by its name.</summary>
public sealed record TrainingGameDefinition
{
    public required string Name { get; init; }
    public required string Title { get; init; }

    /// <summary>What the coach says before it.</summary>
    public required string Description { get; init; }

    public required GameParameters GameParameters { get; init; }
}
