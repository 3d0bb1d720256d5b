namespace Vantaro;

// What the display has for bare rackets. Each part is made when a player of the running match first asks for it.
public sealed partial class MatchUI
{
    private MatchParams boundSetUp = null!;
    private Component? racketParts;
    private CameraButton? cameraButton;
    private AiTestButton? aiTestButton;

    public CameraButton CameraButton => cameraButton ??= RacketParts.Add(new CameraButton());

    /// <summary>It chooses how the computer's racket plays, so only the debug switch shows it.</summary>
    public AiTestButton AiTestButton => aiTestButton ??= CreateAiTestButton();

    /// <summary>Holds them, and what an older match adds. It is hidden with the display and goes with the match.</summary>
    public Component RacketParts => racketParts ??= Add(new Component());

    /// <summary>A bare racket has no timing to be told, so the meter makes way.</summary>
    public void ShowRacketButtons()
    {
        // Online the corner belongs to the connection's bars.
        var offset = new Vector2(0, boundSetUp.MatchType == MatchType.MultiPlayer ? 96 : 0);
        RacketParts.Add(new RacketButton()).Root.Children[0].Offset = offset;
        CameraButton.Root.Children[0].Offset = offset;
        QualityDisplay.IsVisible = false;
    }

    private AiTestButton CreateAiTestButton()
    {
        var button = new AiTestButton(Game.Config.Get<AiPlayerDefinitions>(), boundSetUp);
        RacketParts.Add(new DebugOnlyActive()).Add(new WidgetView(button.At(1200, 120, 56, 56, Hang.TopRight)));
        return button;
    }

    private void RemoveRacketParts()
    {
        racketParts?.Destroy();
        racketParts = null;
        cameraButton = null;
        aiTestButton = null;
    }
}
