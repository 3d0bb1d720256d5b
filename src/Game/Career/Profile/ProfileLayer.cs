/*
 * Shows the skill cards, attribute cards and special skills bar, and sends each press on to
 * training, a shop or another screen. Build creates the widgets once, and Init fills them from the
 * current stats. OnEnable calls Init, and the style card calls it again when it has changed the
 * skills. The skill cards are matched to skills by position alone, so both must keep the order of
 * DisplaySkills.
 */
namespace Vantaro;

/// <summary>How good the player is, and the ways to get better: each card leads to the training or the shop of what it shows.</summary>
public sealed class ProfileLayer() : MenuScreen("Profile")
{
    private const float FillSeconds = 0.4f;
    private const float FillDelay = 0.06f;

    private static readonly ImmutableArray<AttributeType> Attributes =
        [AttributeType.Strength, AttributeType.Speed, AttributeType.Popularity];

    private readonly ScreenHeader header = new();
    private SpecialSkillsFill specialSkills = null!;
    private Button style = null!;

    /// <summary>
    /// Default until Build assigns it, and enumerating a default ImmutableArray throws, so Init
    /// must not run earlier.
    /// </summary>
    public ImmutableArray<SkillDisplayButton> ProfileSkillButtons { get; private set; }

    public void Init()
    {
        header.Title = Game.PlayerSettings.GetName();
        foreach (var (index, card) in ProfileSkillButtons.Index())
        {
            card.Init(Game.Stats.DisplaySkills[index]);
            // Init has set the bar to its true value, which is noted before the bar is emptied;
            // swapping these steps would animate towards 0.
            var fill = card.Bar.Fill;
            card.Bar.Fill = 0;
            // Each bar starts 0.06 s after the one before it, the first after 0.12 s and the
            // fourth after 0.3 s.
            card.Bar.FillTo(fill, FillSeconds).After(FillDelay * (index + 2));
        }
        specialSkills.UpdateFill();
        // Asked anew on each Init, so the button goes away as soon as the gift is taken or a skill
        // has been trained.
        style.IsVisible = CardProfile.IsOffered(Game);
    }

    public void GoToMenu() => Game.ScreenNavigation.LoadMainMultiplayer(multiplayerPush: false);

    public void SeeDetectedServers() => Game.ScreenNavigation.LoadServerDetectionDemo();

    protected override Widget Build()
    {
        // Two columns filled row by row: index 3 lands at x 632 + 320 = 952 and y 104 + 152 = 256.
        ProfileSkillButtons = [.. Game.Stats.DisplaySkills.Select((_, index) => new SkillDisplayButton(Game, OnSkill)
            .Named(QVFormat.IndexName(index)).At(632 + index % 2 * 320, 104 + index / 2 * 152, 304, 136, Hang.Right))];
        // One row of cards 202 wide at steps of 211, which leaves gaps of 9; the third starts at
        // 632 + 422 = 1054.
        var attributes = Attributes.Select((attribute, index) => new AttributeInfo(Game, attribute, type => Game.Menu?.PushTraining(type))
            .At(632 + index * 211, 522, 202, 100, Hang.Right));
        specialSkills = new SpecialSkillsFill(Game);
        var special = new Button("Unlock Special Skills", () => Navigation.Push(Navigation.Layer<PlayerSkillsScreen>()), ButtonKind.Orange)
        {
            Icon = "topspin",
            TextSize = 34,
            Padding = new Edges(0, 0, 0, 12),
        };
        // Passing Init as the callback refreshes the bars and hides this button once the style has
        // been taken.
        style = new Button("YOUR STYLE", () => Navigation.Layer<CardProfile>().Show(onDone: Init), ButtonKind.Gold, "gift");

        return new Widget { Veil.FromRight(), Veil.FromTop(), header }
            .With(ProfileSkillButtons)
            .With(special.With(specialSkills.At(24, 67, 576, 10)).At(632, 410, 624, 88, Hang.Right))
            .With(attributes)
            .With(new Row(16)
            {
                new Button("BARE RACKET", GoToMenu, icon: "racket").Growing(),
                new Button("LOCAL NETWORK", SeeDetectedServers, icon: "wifi").Growing(),
                style.Growing(),
            }.At(632, 638, 624, 54, Hang.Right));
    }

    protected override void OnCreate() => Game.WinningsCaller.Activate();

    protected override void OnEnable()
    {
        Init();
        // Without a stage there is no character to wave, and the call is skipped.
        Stage?.Character.Motion.ActOnce(Gesture.Wave);
    }

    private void OnSkill(SkillDisplayButton card)
    {
        Game.Highlight.Hide();
        Game.Menu?.PushTraining(card.SkillType);
    }
}
