/*
 * Plays one speech at a time: OnActorSpeaking fills the box and sets the clock, Update advances it
 * and has Typewriter tell how many letters are due, and OnClick either completes the line or lets
 * the conversation continue. The speech field is set only while a line is up and not yet passed,
 * so it gates both the clock and the taps. The portrait lives longer than a line: it is rebuilt
 * when a speaker with a figure takes over and stops being live in Hide.
 */
namespace Vantaro;

/// <summary>A speaker at one side of the screen, from the chest up, and the box in which the words tick in.</summary>
public sealed class StoryActor : StoryActorBase
{
    private const float UnfoldSeconds = 0.25f;
    private const float TurnDegrees = 16;
    private const float FaceSpeed = 22;

    private static readonly Vector2 FigureSize = new(700, 490);

    /// <summary>-1 at the left, 1 at the right.</summary>
    private readonly int side;

    private readonly Picture figure = new();
    private readonly SpeechBox box;
    private CharacterPortrait? portrait;
    private DialogueSpeech? speech;
    private float duration;

    /// <summary>The time since the typing began; below 0 while the box unfolds.</summary>
    private float time;

    public StoryActor(int side)
    {
        this.side = side;
        box = new SpeechBox(OnClick);
        figure.Around(640 + 290 * side, 325, FigureSize.X, FigureSize.Y, Hang.Bottom);
        View = new Widget { figure, box.At(64, 540, 1152, 144, Hang.Bottom) }.Hidden();
    }

    /// <summary>What is seen of it; the conversation's screen places it.</summary>
    public Widget View { get; }

    public bool SpeechDone => time >= duration;

    public override void OnActorSpeaking(DialogueSpeech speech, DialogueActor? actor, bool changeActor)
    {
        this.speech = speech;
        duration = Typewriter.DurationOf(speech.Text);
        // At -0.25 no letter is due and OnClick ignores taps until the box has unfolded; a further
        // line of the same speaker starts at 0.
        time = changeActor ? -UnfoldSeconds : 0;
        View.IsVisible = true;
        box.Begin(actor is { Setup.HideName: true } ? "" : speech.Actor, actor?.Color ?? Palette.Blue, speech.Text);
        if (!changeActor)
            return;
        box.Unfold(UnfoldSeconds);
        ShowFigure(actor);
    }

    public override void Hide()
    {
        speech = null;
        View.IsVisible = false;
        portrait?.IsLive = false;
    }

    /// <summary>The first tap completes the line, the next one goes on.</summary>
    public override void OnClick()
    {
        if (speech is not { } said || time < 0)
            return;
        if (!SpeechDone)
        {
            // At the full duration every letter is due, so Type shows the whole line and raises
            // the sign without a sound.
            time = duration;
            Type(said.Text);
            return;
        }
        // Cleared before Continue: should that bring the next speech at once, clearing afterwards
        // would wipe it.
        speech = null;
        box.IsWaiting = false;
        said.Continue();
    }

    protected override void Update()
    {
        if (speech is not null)
        {
            time += Game.Clock.Delta;
            Type(speech.Text);
        }
        if (portrait is { IsLive: true })
            MoveFace(portrait.Character.Motion);
    }

    protected override void LateUpdate() => portrait?.FitTo(FigureSize);

    private void Type(string text)
    {
        var letters = Typewriter.LettersAt(text, time);
        // Whole halves rise at every second letter: going from 1 to 2 clicks, from 2 to 3 does
        // not. The old count must still be in the box here.
        if (letters / 2 > box.ShownLetters / 2 && !SpeechDone)
            App.Audio.Play("letter");
        box.ShownLetters = letters;
        box.IsWaiting = SpeechDone;
    }

    /// <summary>The mouth opens with the vowels, and the brows go up at a question or a shout.</summary>
    private void MoveFace(StandingMotion motion)
    {
        // The letter shown last shapes the face; a blank stands in when none is shown, which also
        // keeps the index from -1.
        var letter = speech is null || SpeechDone || box.ShownLetters == 0 ? ' ' : char.ToLowerInvariant(speech.Text[box.ShownLetters - 1]);
        var mouth = letter is 'a' or 'e' or 'i' or 'o' or 'u' ? 0.75f : char.IsLetter(letter) ? 0.2f : 0;
        // An exponential share keeps the pace alike at any frame rate: at 60 frames a second it
        // covers about 31% of the gap each frame.
        var share = 1 - MathF.Exp(-FaceSpeed * Game.Clock.RealDelta);
        motion.MouthOpening = float.Lerp(motion.MouthOpening, mouth, share);
        motion.BrowLift = float.Lerp(motion.BrowLift, letter is '!' or '?' ? 0.7f : 0, share);
    }

    private void ShowFigure(DialogueActor? actor)
    {
        figure.IsVisible = actor is { Setup.SpriteName.Length: > 0 };
        if (actor is null || !figure.IsVisible)
            return;
        var outfit = Game.Outfits.EmptyHanded(Game.Outfits.Named(actor.Setup.SpriteName));
        portrait?.Destroy();
        portrait = Add(new CharacterPortrait(Game, outfit, PortraitFraming.Bust, (int)FigureSize.X, (int)FigureSize.Y, actor.Gesture));
        portrait.IsLive = true;
        portrait.Character.Motion.Mood = actor.Mood;
        portrait.Character.Transform.Rotation = QuaternionEx.AngleAxis(TurnDegrees * side, Vector3.UnitY);
        figure.Texture = portrait.Texture;
        figure.SlideIn(new Vector2(80 * side, 0), UnfoldSeconds);
    }
}
