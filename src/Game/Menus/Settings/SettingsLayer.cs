/*
 * Lays out the settings once in Build, and fills the player row and the server button from the
 * profile and the login state in OnEnter. The sound rows are components as well as widgets: each
 * is added to the screen, and its Row is what gets placed. Only the music row is kept in a field,
 * because LateUpdate reads its slider in each frame to move the character. The remaining buttons
 * lead to other layers.
 */
namespace Vantaro;

/// <summary>Volumes, notifications and the swiping hand, and the ways to name, support, server and credits.</summary>
public sealed class SettingsLayer() : MenuScreen("Settings")
{
    private readonly MusicToggleManager music = new();
    private readonly Label name = new("", TextStyles.Display(30), Align.Start) { ObeysMarks = false };
    private readonly Sprite flag = new();
    private readonly Label country = new("", TextStyles.Body(20), Align.Start);

    /// <summary>
    /// Made on first use, because a field initializer can't refer to the instance method
    /// OpenServer. Build and OnEnter get the same button from it, so the icon set later lands on
    /// the one that is shown.
    /// </summary>
    private Button Server => field ??= new("SERVER", OpenServer, ButtonKind.Navy);

    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(900),
        new ScreenHeader("SETTINGS"),
        Add(music).Row.At(24, 112, 712, 92, Hang.Left),
        Add(new SfxToggleManager()).Row.At(24, 216, 712, 92, Hang.Left),
        new Panel { new NotificationsToggleManager(Game).At(20, 22, 308, 74) }.At(24, 320, 348, 124, Hang.Left),
        new Panel
        {
            new Label("Swipe hand", TextStyles.Body(20)).At(20, 10, 308, 30),
            new HandednessControl(Game).At(20, 48, 308, 56),
        }.At(388, 320, 348, 124, Hang.Left),
        BuildPlayerRow().At(24, 468, 712, 104, Hang.Left),
        new Button("SUPPORT", Open<SupportLayer>, ButtonKind.Navy, "help").At(24, 604, 228, 72, Hang.Left),
        Server.At(266, 604, 228, 72, Hang.Left),
        new Button("CREDITS", Open<CreditsLayer>, ButtonKind.Navy, "star").At(508, 604, 228, 72, Hang.Left),
    };

    protected override void OnCreate() => music.Slider.IsDefault = true;

    protected override void OnEnter()
    {
        // The flag is saved as a code. The lookup turns it into the country, which gives both the
        // picture and the name beside it.
        var home = GameConstants.CountryForFlag(Game.PlayerSettings.Model.Flag);
        name.Text = Game.PlayerSettings.GetName();
        flag.SpriteName = home.SpriteName;
        country.Text = home.CountryName;
        Server.Icon = Game.Server.IsLoggedIn ? "cloud" : "cloud-off";
        // Three cases: logged in, named but not logged in, and neither, which leaves the detail
        // empty.
        Server.Detail = Game.Server.IsLoggedIn ? "Logged in" : Game.Server.IsNamed ? "Not logged in" : "";
    }

    /// <summary>The character nods with the music, faster as it gets louder, and stands still without it.</summary>
    protected override void LateUpdate()
    {
        var loudness = music.Slider.Value;
        Stage?.Character.Motion.Act(loudness < 0.01f ? Gesture.Calm : Gesture.Listen);
        // Above the threshold the tempo runs from about 0.5 up to 1, so a slider at 0.5 gives
        // 0.75. Below it the tempo goes back to 1, so that the calm pose isn't slowed down.
        Stage?.Character.Motion.Tempo = loudness < 0.01f ? 1 : float.Lerp(0.5f, 1, loudness);
    }

    /// <summary>The keys stop on the whole row, so that they find it from both columns.</summary>
    private Card BuildPlayerRow() => new(ChangeName, Boxes.Glass.Rounded(22))
    {
        Add(new PlayerFace(Game)).Tile.At(18, 20, 64, 64),
        name.At(100, 16, 380, 38),
        flag.At(100, 58, 39, 26),
        country.At(150, 56, 330, 30),
        new Button("CHANGE", ChangeName, icon: "edit") { IsFocusable = false }.At(500, 18, 192, 62),
    };

    /// <summary>
    /// Both the card and its CHANGE button call this. Without a menu the press does nothing.
    /// </summary>
    private void ChangeName() => Game.Menu?.PushNameAndFlagMenu();

    private void OpenServer() => Navigation.Layer<ServerDialog>().ShowSettings();

    /// <summary>
    /// The layer's type is the only difference between the support and credits buttons, so
    /// Open&lt;SupportLayer&gt; can itself be the callback.
    /// </summary>
    private void Open<T>() where T : Component, new() => Navigation.Push(Navigation.Layer<T>());
}
