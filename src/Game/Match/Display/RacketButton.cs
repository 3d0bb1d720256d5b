/*
 * A press moves the racket index in the player's profile on by one, saves the profile and rewrites
 * the label, which the SteppingButton then shows for a moment.
 */
namespace Vantaro;

/// <summary>Steps through the rackets of racket mode. The profile keeps the choice.</summary>
public sealed class RacketButton : UiComponent
{
    private readonly SteppingButton button;

    public RacketButton() => button = new SteppingButton("racket", OnClick);

    private RacketSettings Settings => Game.Config.Get<RacketSettings>();

    public void OnClick()
    {
        var count = Settings.Rackets.Length;
        var profile = Game.PlayerSettings.Model;
        // Adding count lifts a negative remainder before the last wrap. With 3 rackets, a stored
        // 2, 5 or -1 becomes 0. The list must not be empty, as the remainder by zero throws.
        profile.UsedRacket = (profile.UsedRacket % count + count + 1) % count;
        Game.PlayerSettings.Save();
        UpdateLabel();
    }

    protected override Widget Build() => new Widget { button.At(1128, 20, 56, 56, Hang.TopRight) };

    protected override void OnCreate() => UpdateLabel();

    private void UpdateLabel() => UITools.ChangeText(button.Choice, Game.PlayerSettings.Model.UsedRacket);
}
