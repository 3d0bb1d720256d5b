/*
 * Sets up three scenes of the older game for trying out by hand. The ladder bench plays results
 * into the career before it adds the menu, so that the layers open on a ladder already climbed.
 * The meters bench feeds sliders and pointer input straight into the displays, with no match
 * behind them. The cameras bench gives orders to one rig, and hands its camera to a drag component
 * when asked.
 */
namespace Vantaro.Workbench;

/// <summary>The second menu of somebody who is half-way through the second group.</summary>
public sealed class OlderLadderBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Wallet.CollectDailyCoins();
        var ladder = game.OlderLadder;
        // Zip pairs the opponents, in ladder order, with the leads and stops at the shorter list:
        // the first gets 7, the second 6, and nobody after the sixth gets a result.
        foreach (var (opponent, lead) in ladder.Groups.SelectMany(group => group.Opponents).Zip([7, 6, 4, 1, 3, 2]))
            ladder.UpdateCareerWithGame(opponent, lead);
        var menu = game.Scene.Add(new MainNavigationManager());
        Button("Groups", () => menu.Push(menu.Layer<CareerLayer>()));
        Button("Opponents", () => menu.Layer<CareerGroupLayer>().ShowWithGroup(ladder.Groups[1]));
    }
}

/// <summary>The meters and the thumb pad. Drag anywhere for the pad.</summary>
public sealed class MetersBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        var serve = new ServeDisplay(game.Config.Get<HitParamsDB>());
        var fire = game.Scene.Add(new FireShotUI());
        var pad = game.Scene.Add(new ThumbController());
        game.Scene.Add(new WidgetView(serve.At(440, 660, 400, 28, Hang.Bottom)));
        game.Scene.Add(new PadDriver(pad));
        serve.Show(0.5f);
        pad.ShowOnPosition(game.Screen.Size * 0.7f, game.Screen.Size * 0.67f);
        Slider("Serve", 0, 1, 0.5f, serve.Show);
        Button("Hide the serve meter", serve.Hide);
        Slider("Fire", 0, 1, 0, fire.SetFireAmount);
    }

    private sealed class PadDriver(ThumbController pad) : GameComponent
    {
        private readonly InputTracker input = new(InputTracker.WholeScreen);

        /// <summary>
        /// A frame without a tracked touch hides the pad only if it has events. With no input at
        /// all the pad stays as it was, which keeps the one that Build has shown on screen until
        /// the pointer is first used.
        /// </summary>
        protected override void Update()
        {
            input.Poll(Game);
            if (input.TrackingTouch)
                pad.ShowOnPosition(input.FirstTouchPosition, input.MousePosition);
            else if (!input.Events.IsEmpty)
                pad.Hide();
        }
    }
}

/// <summary>All that the first generation's camera rig can do beside the player's view.</summary>
public sealed class OlderCamerasBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        var rig = game.Scene.Add(new CameraController());
        var ball = game.Scene.Add(new Ball());
        var drag = game.Scene.Add(new MoveCamera(rig.Camera) { IsEnabled = false });
        var places = game.Scene.Add(new CameraPositioningController());
        game.Scene.Add(new OlderBallLook(ball));
        places.SetPositionInfo(hitPosition: new(0.4f, 1, -1.5f), playerPositionWhenHit: new(-0.3f, 0, -2.2f));
        // Taken before an order can move the rig, so both ways home and the start of the ball shot
        // return to the same view.
        var home = rig.SavePosition(rig.Initial);

        Button("Look at the hit", () => Run(() => rig.SetCameraBehaviour(ViewOf(places), instant: false)));
        Button("Glide home", () => Run(() => rig.SetTarget(home)));
        Button("Cut home", () => Run(() => rig.SetTargetInstant(home)));
        Button("Follow a ball", () => Run(() =>
        {
            ball.Position = places.HitPosition;
            ball.Fire(new(-0.3f, 2.5f, 4), spin: default, useMotorPhysic: true);
            // The cut comes before the following, so each press starts from home wherever the last
            // order left the camera.
            rig.SetTargetInstant(home);
            rig.StartFollowing(ball.Transform, distance: 3.5f, targetFov: 45, maxDistanceFromStart: 4, delay: 0.3f);
        }));
        Button("Drag the camera", () => (rig.IsEnabled, drag.IsEnabled) = (false, true));

        // The rig and the drag component work on the same camera, so one is enabled as the other
        // is disabled. Every order to the rig goes through here and thereby takes the camera back
        // after a drag.
        void Run(Action order)
        {
            (rig.IsEnabled, drag.IsEnabled) = (true, false);
            order();
        }
    }

    /// <summary>
    /// With the positions set in Build, the first point is (-0.3, 1.7, -3.2), which is 1.7 above
    /// the player and 1 behind, and the second is the hit at (0.4, 1, -1.5).
    /// </summary>
    private static LookAtCamera ViewOf(CameraPositioningController places)
        => new(places.PlayerPositionWhenHit + new Vector3(0, 1.7f, -1), places.HitPosition) { MoveSpeed = 3, RotSpeed = 3 };
}
