namespace Vantaro.Tests;

public sealed class FeelingsTests
{
    [Fact]
    public void Both_feelings_last_as_long_as_the_banner_and_the_faces_show_above_it()
    {
        using var match = new DisplayedMatch();
        var camera = match.Game.Scene.Camera;
        match.GivePointTo(0);

        Run.For(match.Ui.TextMessagesDisplay.ScoreSeconds - 0.1f, match.Game);

        Assert.All([match.Match.GetAvatar(0).Body, match.Match.GetAvatar(1).Body], body =>
        {
            Assert.True(body.Motion.Clip?.Peak?.IsIncluding(body.Motion.Phase));
            Assert.InRange(camera.WorldToScreen(body.Head, match.Game.Ui.Size).Y, 100, 400);
            Assert.True(Vector3.Dot(body.Motion.Travel.DirectionToWorld(Vector3.UnitZ), (camera.Position - body.Head).Normalized()) > 0.5f);
        });
    }

    [Fact]
    public void The_winner_has_a_second_after_the_last_banner()
    {
        using var match = new DisplayedMatch(points: 1);
        Run.Until(() => match.Match.Result is not null, match.Game, limit: 300);
        Run.Until(() => !match.Ui.TextMessagesDisplay.IsShowing, match.Game);

        Run.For(0.9f, match.Game);
        Assert.False(match.Match.GameDone);
        Run.For(0.2f, match.Game);
        Assert.True(match.Match.GameDone);
    }
}
