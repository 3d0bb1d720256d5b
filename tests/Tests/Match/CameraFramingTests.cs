/*
 * Plays long rallies and checks frame by frame what the match camera shows. After each step of the
 * game, world points are projected into a 1280 by 720 picture, and those that fall outside are
 * noted by name as faults. The first test limits the sum of these faults, the second the share of
 * frames in which the word of a hit covers the player or the table. WhatMustBeSeen extends the
 * shorter list of Bodies, which alone applies once a point is decided.
 */
namespace Vantaro.Tests;

/// <summary>Watches whole rallies through the camera. The 16:9 picture is enough: every other window shows all of it, and more.</summary>
public sealed class CameraFramingTests
{
    private const float HeadRadius = 0.2f;

    /// <summary>A heel may touch the edge for a blink in a lunge.</summary>
    private const int FramesForgiven = 5;

    private static readonly Vector2 Picture = new(1280, 720);
    private static readonly Rect BelowScoreBoards = Rect.Between(new(0, 94), Picture);

    [Theory]
    [InlineData(0, "topspin")]
    [InlineData(1, "topspin")]
    [InlineData(2, "topspin")]
    [InlineData(0, "lobs")]
    [InlineData(2, "lobs")]
    [InlineData(0, "computer")]
    public void Feet_racket_table_and_ball_stay_in_a_steady_picture(int view, string play)
    {
        using var game = new TestGame(3);
        game.PlayerSettings.Model.UsedCameraView = view;
        var setUp = play == "computer" ? BotMatch.SetUp(game, 12, 12) : MatchParams.CreateAgainst(game, 12);
        setUp.PointsToWinGame = 99;
        var match = game.OpenMatch(setUp);
        game.Scene.Add(new ScriptedPlayer { TimingSpread = 0.07f, SwipesBack = play == "lobs" });
        var (camera, player) = (game.Scene.Camera, match.GetAvatar(0));
        var faults = new List<string>();
        var isDecided = false;
        var (lastPosition, lastStep) = (camera.Position, Vector3.Zero);

        for (var frame = 0; frame < 150 * 60; frame++)
        {
            Run.Frames(1, game);
            // Stays true from the moment the look-at-ball view takes over until the ball leaves
            // play, even if the view changes again in between.
            isDecided = match.Ball.IsBallInGame && (isDecided || match.CameraController.CameraBehaviour is TTCameraBehaviourLookAtBall);
            // && binds before ||, so the full list holds in an undecided rally and during the
            // player's own serve.
            if (match.Ball.IsBallInGame && !isDecided || player.IsInServe)
                faults.AddRange(WhatMustBeSeen(player).Where(part => !IsSeen(camera, part.Place)).Select(part => part.Name));
            else
                faults.AddRange(Bodies(player).Where(part => !IsSeen(camera, part.Place)).Select(part => $"{part.Name} after the point"));
            var isTossed = player.IsInServe && match.Ball.Position.Y > player.Body.Head.Y + 0.1f;
            if (isTossed && IsBehind(camera.Position, player.Body.Head, match.Ball.Position))
                faults.Add("toss");
            // Compares this frame's movement with the last one's, so a fast but even glide passes:
            // steps of 0.05 and 0.05 differ by 0, while 0.05 and then 0.08 differ by 0.03 and
            // count.
            var step = camera.Position - lastPosition;
            if ((step - lastStep).Length() > 0.02f)
                faults.Add("jerk");
            (lastPosition, lastStep) = (camera.Position, step);
        }

        // The limit covers the whole run and all kinds of fault together: one frame with two parts
        // out of view uses up two of the five.
        Assert.True(faults.Count <= FramesForgiven, string.Join(", ", faults.CountBy(name => name)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_word_of_a_hit_lies_on_neither_player_nor_table(int view)
    {
        using var game = new TestGame(3);
        game.PlayerSettings.Model.UsedCameraView = view;
        var match = game.OpenMatch(MatchParams.CreateAgainst(game, 12));
        game.Scene.Add(new ScriptedPlayer { TimingSpread = 0.07f });
        var (camera, word) = (game.Scene.Camera, match.Ui.QualityLabel.Label);
        var (shown, covering) = (0, 0);

        for (var frame = 0; frame < 60 * 60; frame++)
        {
            Run.Frames(1, game);
            if (!word.IsShown || word.Text.Length == 0)
                continue;
            var hips = camera.WorldToScreen(match.GetAvatar(0).Body.Motion.OnJoint(Joint.Hips, Skeleton.Rest(Joint.Hips)), Picture);
            var behindWord = camera.ScreenToPlane(word.ScreenRect.Center, Picture, Table.TablePlane)!.Value;
            var letters = Rect.Around(word.ScreenRect.Center, word.Layout.Size);
            shown++;
            if (Table.IsPosOnTable(behindWord) || letters.Grown(30).Contains(new Vector2(hips.X, hips.Y)))
                covering++;
        }

        // The division drops the remainder: 649 shown frames give 12, so at most 11 may cover. The
        // lower bound keeps the test from passing when hardly any word appeared.
        Assert.True(shown > 600 && covering < shown / 50, $"In the way in {covering} of {shown} frames.");
    }

    private static IEnumerable<(string Name, Vector3 Place)> Bodies(TableTennisAvatarPlayer player)
    {
        yield return ("left foot", player.Body.Motion.OnJoint(Joint.FootL, Skeleton.Rest(Joint.FootL)));
        yield return ("right foot", player.Body.Motion.OnJoint(Joint.FootR, Skeleton.Rest(Joint.FootR)));
        yield return ("rival", player.Match.GetAvatar(1).Body.Head + Vector3.UnitY * HeadRadius);
    }

    private static IEnumerable<(string Name, Vector3 Place)> WhatMustBeSeen(TableTennisAvatarPlayer player)
    {
        foreach (var part in Bodies(player))
            yield return part;
        yield return ("racket", player.Body.Rubber);
        yield return ("far left corner", new(-Table.HalfWidth, Table.TabletopY, Table.HalfLength));
        yield return ("far right corner", new(Table.HalfWidth, Table.TabletopY, Table.HalfLength));
        // A ball that has dropped below the tabletop or passed the player need not be seen.
        var ball = player.Match.Ball.Position;
        if (ball.Y > Table.TabletopY && ball.Z > player.PlayerPosition.Z)
            yield return ("ball", ball);
    }

    private static bool IsSeen(Camera camera, Vector3 place)
    {
        // A point behind the camera can still project to coordinates inside the picture, so its
        // depth has to be positive too.
        var seen = camera.WorldToScreen(place, Picture);
        return seen.Z > 0 && BelowScoreBoards.Contains(new Vector2(seen.X, seen.Y));
    }

    /// <summary>
    /// The cross product with a unit vector is the head's distance from the line of sight. A head
    /// 0.1 beside that line gives 0.1, less than 0.2, so it hides the ball.
    /// </summary>
    private static bool IsBehind(Vector3 eye, Vector3 head, Vector3 ball)
        => Vector3.Cross(head - eye, Vector3.Normalize(ball - eye)).Length() < HeadRadius;
}
