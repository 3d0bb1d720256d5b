namespace Vantaro.Workbench;

/// <summary>
/// Goes through the lessons and does as told: draws what the hand shows, or presses the keys for it, and leaves the free rallies
/// to a scripted player.
/// </summary>
public sealed class ScriptedPupil(ScriptedPlayer script) : GameComponent
{
    private const float ReadingSeconds = 1.5f;

    /// <summary>In layout units.</summary>
    private const float StrokeLength = 140;

    private TutorialGameType? lessons;
    private float watched;

    /// <summary>The ball that is to be played has had its prompt, and needs no second swipe.</summary>
    private bool isPrompted;

    /// <summary>False for a pupil who swipes up whatever the hand shows.</summary>
    public bool SwipesDown { get; set; } = true;

    protected override int Order => FrameOrder.Overlays;

    private ScriptedStroke Stroke => field ??= new(Game);

    protected override void OnCreate()
    {
        Add(script);
        Add(new TargetAim(script));
    }

    protected override void LateUpdate()
    {
        if (lessons is null or { IsDestroyed: true })
            lessons = Scene.Find<TutorialGameType>();
        Stroke.DrawOn();
        if (lessons is null)
            return;

        var (player, hand) = (lessons.HumanPlayer, lessons.Match.Ui.SwipePointer);
        if (isPrompted && player.Ball is null && Game.Input.IsHeld(Key.Down))
            Game.Input.Post(InputEvent.KeyUp(Key.Down));
        isPrompted = player.Ball is not null && (isPrompted || hand.IsEnabled);
        script.Returns = player.CanHitNow && !isPrompted;
        script.IsEnabled = !player.IsInServe;
        script.SwipesBack &= lessons.Match.Ui.TabletopHighlight.IsShown;

        watched = hand.IsEnabled ? watched + Game.Clock.RealDelta : 0;
        if (watched > ReadingSeconds)
            Follow(hand);
    }

    private void Follow(UIHand hand)
    {
        watched = 0;
        var way = hand.Direction.Y > 0 && !SwipesDown ? -hand.Direction : hand.Direction;
        if (!script.UsesKeys)
        {
            Stroke.Start(hand.Start * Game.Screen.Scale, (hand.Start + Vector2.Normalize(way) * StrokeLength) * Game.Screen.Scale, age: 0);
            return;
        }
        if (way.Y > 0)
            Game.Input.Post(InputEvent.KeyDown(Key.Down));
        Game.Input.PostKeyPress(Key.Space);
    }
}
