namespace Vantaro;

/// <summary>
/// The guided training after a first loss: the coach leads through one training of attack and one of defence, and back to the career.
/// It only watches which screen is on top, so the screens know nothing of it but that a press ends a highlight.
/// </summary>
public sealed class TrainingTutorialManager : GameComponent
{
    /// <summary>Lies over the screens, under coach and highlight: a tap between two steps must not lead off the way.</summary>
    private readonly WidgetView shield = new(new Widget { IsModal = true }, UiDepth.Header);

    private bool shouldAdvanceTutorial;
    private bool hasBegun;

    private NavigationManager Navigation => Game.Navigation;
    private ProfileLayer Profile => Navigation.Layer<ProfileLayer>();
    private TrainingAspectLayer TrainingLayer => Navigation.Layer<TrainingAspectLayer>();

    // The keys of the lost rally may still be coming in the menu's first frame.
    protected override void OnCreate() => Add(shield);

    protected override void OnStart() => StartTask(DoShowTrainingTutorial());

    protected override void LateUpdate() => shield.IsEnabled = hasBegun && Navigation.TopLayer is not GameScreen;

    private IEnumerator<Wait> DoShowTrainingTutorial()
    {
        Game.Debug.Log("DoShowTrainingTutorial");
        yield return Wait.Until(() => Navigation.TopLayer is MainMenuLayer);
        Navigation.EnableEscape = false;
        hasBegun = true;
        Navigation.Push(Profile);

        yield return Say("To be successful, you must dedicate yourself 100% to your training!");
        yield return Wait.For(OfferStyle());
        // A running one would leave the script waiting for a step that can't be taken.
        Game.Training.CompleteTraining();
        yield return Wait.For(Train(SkillType.进攻, "Where do you begin? The possibility of victory lies in your Attack!"));
        yield return Say("Great Training! Time to train your Defense Now!");
        yield return Wait.For(Train(SkillType.防守, "If possibility of victory is in the attack, than Invincibility lies in the Defence!"));
        yield return Say("Training has made you stronger! Now go and face your opponent!");

        Profile.Close();
        Navigation.EnableEscape = true;
        Game.ScreenNavigation.TakeMenuParams();
        Game.Menu?.PushCareer();
        Game.PlayerSettings.Model.HasShownTrainingTutorial = true;
        Game.PlayerSettings.Save();
        Destroy();
    }

    /// <summary>The card's gift is for those without skill points, and the first training gives some.</summary>
    private IEnumerator<Wait> OfferStyle()
    {
        if (!CardProfile.IsOffered(Game))
            yield break;
        Navigation.Layer<CardProfile>().Show(onDone: Profile.Init);
        yield return Wait.Until(() => Profile.IsEntered);
    }

    private IEnumerator<Wait> Train(SkillType skill, string advice)
    {
        var card = Profile.ProfileSkillButtons.First(button => button.SkillType == skill);
        Game.Highlight.ShowHighlight(card, card.PlusSprite);
        yield return Wait.Until(() => TrainingLayer.IsEntered);
        yield return Say(advice);

        var row = TrainingLayer.TrainingButtons.First();
        if (!Game.Energy.HasEnoughEnergy(row.Training.EnergyCost))
            Game.Energy.SetEnergy(row.Training.EnergyCost);
        Game.Highlight.ShowHighlight(row, row.PlusButton);
        yield return Wait.Until(() => Navigation.TopLayer is GameScreen or ProfileLayer);

        // In the drill the back key only pauses.
        Navigation.EnableEscape = true;
        yield return Wait.Until(() => Navigation.TopLayer is not (GameScreen or PauseDialog));
        Navigation.EnableEscape = false;
        yield return Wait.Until(() => Profile.IsEntered);
    }

    private Wait Say(string text)
    {
        shouldAdvanceTutorial = false;
        Game.TrainerDialog.ShowOk(text, "OK", _ => AdvanceTutorial());
        return Wait.Until(() => shouldAdvanceTutorial);
    }

    private void AdvanceTutorial()
    {
        Game.TrainerDialog.Close();
        shouldAdvanceTutorial = true;
    }
}
