/*
 * Runs matches against a chosen opponent while buttons and sliders change the scripted person, the
 * player's tuning or the simulated ping. SetUp builds the direction pad first, because Face hands
 * it to the player of each match it starts, together with the one timing log that all matches
 * share. Tuning changes go through Tune, which replaces the player's record with a changed copy.
 */
namespace Vantaro.Workbench;

/// <summary>Endless rallies against each player of the roster, with the switches and tools for tuning the controls.</summary>
public sealed class PracticeBench : PlayBench
{
    private const float PadButtonSize = 72;
    private const float TestPingMilliseconds = 150;

    private readonly TimingLog timings = new();
    private WidgetView padView = null!;
    private DirectionPad pad = null!;
    private int opponent;

    protected override void SetUp()
    {
        AddPad();
        Face(0);
        // The slider gives fractions, so 2.4 and 1.8 both mean place 2.
        Slider("Opponent", 0, Game.Config.Get<PlayerDB>().Players.Length - 1, 0, place => FaceIfOther((int)MathF.Round(place)));
        Slider("Lateness", -0.3f, 0.3f, 0, seconds => Script.Lateness = seconds);
        Button("Topspin / backspin", () => Script.SwipesBack = !Script.SwipesBack);
        Button("Aim wide", () => Script.AimX = Script.AimX is null ? Table.Length : null);
        // Swaps the chance with its complement, so 0 becomes 100 and then 0 again.
        Button("Loops", () => Player.LoopParams = new() { ChanceToUse = 100 - Player.LoopParams.ChanceToUse });
        Button("Aim arrow", () => Tune(tuning => tuning with { ShowArrow = !tuning.ShowArrow }));
        Button("Pad on the screen", () => padView.IsEnabled = !padView.IsEnabled);
        Button("Steer by hand", () => Tune(tuning => tuning with { AutoMove = !tuning.AutoMove }));
        Button("Power by swipe", () => Tune(tuning => tuning with
        {
            Power = tuning.Power with { UsePowerControl = !tuning.Power.UsePowerControl },
        }));
        Button("Autopilot", () => Tune(tuning => tuning with { AutoPilot = !tuning.AutoPilot }));
        Button("Ping", TogglePing);
        Button("Log the timings", () => Game.Log.Info(timings.TakeResult()));
    }

    /// <summary>
    /// A button without a direction becomes the key 1 control. The cells are 80 apart: column 2,
    /// row 1 lies at 1180, 540.
    /// </summary>
    private static DirectionControl PadButton(string icon, float column, float row, Vector3 direction = default)
        => new DirectionControl { DesiredDirection = direction, IsKey1 = direction == default }
            .At(1020 + column * (PadButtonSize + 8), 460 + row * (PadButtonSize + 8), PadButtonSize, PadButtonSize, Hang.BottomRight)
            .With(new Box(Boxes.Glass), new Sprite(icon).Sized(PadButtonSize / 2));

    private void AddPad()
    {
        ImmutableArray<DirectionControl> buttons =
        [
            PadButton("back", 0, 1, -Vector3.UnitX),
            PadButton("next", 2, 1, Vector3.UnitX),
            PadButton("up", 1, 0, Vector3.UnitZ),
            PadButton("down", 1, 2, -Vector3.UnitZ),
            PadButton("racket", 1, 1),
        ];
        pad = Game.Scene.Add(new DirectionPad(buttons));
        // Hidden until its button is pressed, though the pad itself is in the scene from the
        // start.
        padView = Game.Scene.Add(new WidgetView(new Widget().With(buttons)) { IsEnabled = false });
    }

    private void FaceIfOther(int place)
    {
        // Keeps a small move of the slider, which rounds to the same place, from starting the
        // match anew.
        if (place != opponent)
            Face(place);
    }

    private void Face(int place)
    {
        // Player is looked up through the current match, so pad and log can be attached only after
        // Start.
        Start(opponent = place);
        (Player.Pad, Player.HitValues) = (pad, timings);
    }

    private void TogglePing()
    {
        // Goes from 0 to 150 and back to 0, while TestPing stays on. The rival gets its value from
        // the player's tuning, so that has to change first.
        Tune(tuning => tuning with { TestPing = true, PingTime = TestPingMilliseconds - tuning.PingTime });
        var rival = (TableTennisAIPlayer)Match.GetPlayer(1);
        (rival.TestPing, rival.PingTime) = (true, Player.Tuning.PingTime);
    }

    private void Tune(Func<HumanPlayerConfig, HumanPlayerConfig> change) => Player.Tuning = change(Player.Tuning);
}
