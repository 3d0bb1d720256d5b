namespace Vantaro;

/// <summary>Steps through the rackets of racket mode. The profile keeps the choice.</summary>
public sealed class RacketButton : UiComponent
{
    private readonly Label label = new("", TextStyles.Outlined(20));

    private RacketSettings Settings => Game.Config.Get<RacketSettings>();

    public void OnClick()
    {
        var count = Settings.Rackets.Length;
        var profile = Game.PlayerSettings.Model;
        profile.UsedRacket = (profile.UsedRacket % count + count + 1) % count;
        Game.PlayerSettings.Save();
        UpdateLabel();
    }

    protected override Widget Build()
    {
        var button = Button.WithIcon("racket", OnClick);
        button.IsFocusable = false;
        return new Widget { button.At(1128, 20, 56, 56, Hang.TopRight), label.At(1108, 84, 96, 24, Hang.TopRight) };
    }

    protected override void OnCreate() => UpdateLabel();

    private void UpdateLabel() => UITools.ChangeText(label, Game.PlayerSettings.Model.UsedRacket);
}
