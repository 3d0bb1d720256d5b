/*
 * Checks how bodies, camera, hall and match end react to points. The tests drive either two
 * computer players, where a point can be handed to a side, or a scripted human, and compare the
 * reactions with the time that the score banner is shown.
 */
namespace Vantaro.Tests;

public sealed class FeelingsTests
{
    [Fact]
    public void Both_feelings_last_as_long_as_the_banner_and_the_faces_show_above_it()
    {
        using var match = new DisplayedMatch();
        var camera = match.Game.Scene.Camera;
        match.GivePointTo(0);

        // Stops 0.1 seconds before the banner goes, when both clips must still be at their peak.
        Run.For(match.Ui.TextMessagesDisplay.ScoreSeconds - 0.1f, match.Game);

        Assert.All([match.Match.GetAvatar(0).Body, match.Match.GetAvatar(1).Body], body =>
        {
            Assert.True(body.Motion.Clip?.Peak?.IsIncluding(body.Motion.Phase));
            Assert.InRange(camera.WorldToScreen(body.Head, match.Game.Ui.Size).Y, 100, 400);
            // A dot product above 0.5 means that the body is turned less than 60 degrees away from
            // the camera.
            Assert.True(Vector3.Dot(body.Motion.Travel.DirectionToWorld(Vector3.UnitZ), (camera.Position - body.Head).Normalized()) > 0.5f);
        });
    }

    [Fact]
    public void The_hall_cheers_a_winner_already_on_its_way_but_a_fault_only_when_the_point_is_over()
    {
        using var match = new HumanMatch();
        (match.Script.TimingSpread, match.Script.AimsAway) = (0.08f, true);
        var cheers = 0;
        // A set, so any number of equal points leaves one entry. The final comparison therefore
        // demands that each own winner had two cheers and each own fault one.
        var ownShots = new SortedSet<(bool IsFault, int Cheers)>();
        match.Game.Audio.OnPlayed += sound => cheers += sound.Name == "cheer" ? 1 : 0;
        match.Rules.OnPoint += _ =>
        {
            if (match.Player.Match.Ball.PlayerThatHitBall == match.Player)
                ownShots.Add((match.Rules.Fault != ShotFault.None, cheers));
            // Reset after the opponent's points too, otherwise their cheers would be added to the
            // next own shot.
            cheers = 0;
        };

        Run.Until(() => match.Rules.IsGameWon, match.Game, limit: 600);

        Assert.Equal([(false, 2), (true, 1)], ownShots);
    }

    [Fact]
    public void The_winner_has_a_second_after_the_last_banner()
    {
        using var match = new DisplayedMatch(points: 1);
        Run.Until(() => match.Match.Result is not null, match.Game, limit: 300);
        Run.Until(() => !match.Ui.TextMessagesDisplay.IsShowing, match.Game);

        // 0.9 and then 0.2 seconds enclose the full second: not done at 0.9, done at 1.1.
        Run.For(0.9f, match.Game);
        Assert.False(match.Match.GameDone);
        Run.For(0.2f, match.Game);
        Assert.True(match.Match.GameDone);
    }
}
