/*
 * Sets up swings to be tried by hand: a shooter at the far side sends a ball towards a character,
 * and the PlayerControl rig lets the user answer it. Values flow out through lambdas that poll the
 * rig for the readout and the power bar, and flow in through controls that write straight to the
 * rig or the shooter.
 */
namespace Vantaro.Workbench;

public sealed class PlayerControlBench : ToolBench
{
    protected override void SetUp()
    {
        var ball = AddBall();
        var shooter = Scene.Add(new BallShooter(ball));
        shooter.Transform.Position = new(0, 1, 1.8f);
        var rig = Scene.Add(new PlayerControl(AddCharacter(), ball, shooter));
        var powerBar = new Bar(Boxes.GoldFill);
        Scene.Add(new WidgetView(new Widget { powerBar.At(440, 672, 400, 24, Hang.Bottom) }));
        Scene.Add(new EachFrame(() => powerBar.Fill = rig.DesiredPower));
        // Positive timing is late, so a swipe 0.05 s after the bounce reads "+50 ms".
        Readout(() => $"Timing {rig.Timing * 1000:+0;-0} ms\nPower {rig.DesiredPower:0.00}\nReaction {rig.ReactionTime:0.00}\n"
            + "Drag as the ball bounces. WASD hop.");

        Button("Hit", rig.HitButtonPressed);
        Switch("The game's tables", rig.UseHitFromDB, isOn => rig.UseHitFromDB = isOn);
        Switch("Power by swipe", rig.UsePowerControl, isOn => rig.UsePowerControl = isOn);
        Switch("Time is power", rig.TimeIsPower, isOn => rig.TimeIsPower = isOn);
        Switch("Power as it comes", rig.UpdatePowerContiually, isOn => rig.UpdatePowerContiually = isOn);
        Switch("Height by timing", rig.UseHeightMinMax, isOn => rig.UseHeightMinMax = isOn);
        Switch("Arrow at once", rig.AlwaysShowArrow, isOn => rig.AlwaysShowArrow = isOn);
        Switch("Bend to the ball", rig.UseIK, isOn => rig.UseIK = isOn);
        // Only Max moves, the height at the best timing, from 0.7 here and 0.3 below; Min, for the
        // worst timing, stays as the rig has it.
        Slider("Early height", 0.2f, 1.5f, rig.HeightMin.Max, height => rig.HeightMin = rig.HeightMin with { Max = height });
        Slider("Late height", 0.2f, 1.5f, rig.HeightMax.Max, height => rig.HeightMax = rig.HeightMax with { Max = height });
        Slider("Fastest swing", 1, 10, rig.MaxHitAnimatorSpeed, speed => rig.MaxHitAnimatorSpeed = speed);
        Slider("Spread", 0, 1, shooter.XRange, share => shooter.XRange = share);
        // Each of these range sliders replaces the whole range, and starts at the fixed lower end
        // so that the top can't fall beneath it.
        Slider("Highest ball", 0.45f, 2, shooter.HeightAboveNetRange.Max, top => shooter.HeightAboveNetRange = new(0.45f, top));
        Slider("Hardest ball", 0.3f, 1, shooter.StrengthRange.Max, top => shooter.StrengthRange = new(0.3f, top));
        Slider("Most spin", -10, 50, shooter.SpinRange.Max, top => shooter.SpinRange = new(-10, top));
        Slider("Seconds between", 1.2f, 4, shooter.DurationTillShot, seconds => shooter.DurationTillShot = seconds);
        TimeScaleSlider(0.8f);
    }
}
