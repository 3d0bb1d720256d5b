namespace Vantaro;

/// <summary>Whoever acts out the speeches of one kind of actor.</summary>
public abstract class StoryActorBase : GameComponent
{
    /// <param name="actor">None for a speaker who has no entry among the actors.</param>
    /// <param name="changeActor">Somebody else has spoken last.</param>
    public abstract void OnActorSpeaking(DialogueSpeech speech, DialogueActor? actor, bool changeActor);

    public virtual void Hide()
    {
    }

    public virtual void OnClick()
    {
    }
}

/// <summary>Asks for name and country, with the speech as the screen's title. The conversation stays on beneath it.</summary>
public sealed class NameCountryActor(Action onNameChanged) : StoryActorBase
{
    public override void OnActorSpeaking(DialogueSpeech speech, DialogueActor? actor, bool changeActor)
    {
        var settings = Game.Navigation.Layer<PlayerSettingsLayer>();
        settings.SetTitle(speech.Text);
        settings.OnDone = () =>
        {
            settings.OnDone = null;
            settings.SetTitle(PlayerSettingsLayer.UsualTitle);
            onNameChanged();
            speech.Continue();
        };
        Game.Navigation.PushModal(settings);
    }
}
