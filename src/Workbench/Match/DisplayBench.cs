/*
 * Starts a match whose game type only brings in two players, then writes scores, sets and messages
 * straight into the match's display. Build fills in the multiplayer details before StartMatch,
 * because the display belongs to the match which that call returns. Hit has the game's own
 * parameters judge a timing and shows the verdict in several places at once.
 */
namespace Vantaro.Workbench;

/// <summary>
/// The display as an online match has it, over two players who wait: level stars, the time to serve, every kind of message.
/// </summary>
public sealed class DisplayBench : Bench
{
    private const float ServeSeconds = 15;

    public override void Build(Game game)
    {
        var setUp = MatchParams.CreateAgainst(game, 1);
        var rival = new MultiplayerParams { OpponentName = "Maximiliane-Josephine Berg", OpponentFlag = 7, OpponentLevel = 27 };
        setUp.SetMultiplayer(rival, null, game.ConfigBase);
        setUp.GamesToWinMatch = 3;
        var match = game.Scene.Add(new TableTennisGameStartScript()).StartMatch(setUp, new Waiting());
        var ui = match.Ui;
        ui.SetScores(0, "10");
        ui.SetScores(1, "7");
        ui.UpdateSets(2, 1);
        ui.SetServer(match.GetPlayer(1));
        // The remainder is taken before the subtraction: at 4 seconds 11 are left, and at 15 the
        // count starts again from 15.
        game.Scene.Add(new EachFrame(
            () => ui.SetServeTime(match.GetPlayer(1), ServeSeconds - (float)game.Clock.Time % ServeSeconds, ServeSeconds)));

        // A second dial that isn't part of the match's display, so it needs a view of its own and
        // Hit has to set it separately.
        var dial = new QualityDisplayRot(game.Config.Get<HitParamsDB>());
        game.Scene.Add(new WidgetView(dial.At(80, 540, 160, 100, Hang.Left)));

        // Judging and drawing take the same seconds and the same ample time; with different ones
        // the mark on the dial and the colour of the verdict would disagree.
        void Hit(float seconds)
        {
            var band = game.Config.Get<HitParamsDB>().Judge(seconds, 0, QualityDisplay.AmpleTime).Band;
            ui.QualityLabel.SetQuality(band.Message, band.Color, Vector3.Zero);
            ui.GetPointsLabel(match.GetPlayer(0)).SetPoints(34, new Vector3(0.5f, 1, -1.5f), band.Color);
            ui.QualityDisplay.SetRanges(0, seconds, QualityDisplay.AmpleTime, showThumb: true);
            ui.QualityDisplay.StartThumbAnimation();
            dial.SetRanges(0, seconds, QualityDisplay.AmpleTime, showThumb: true);
        }

        // Same value as the slider's start, so both agree before anybody moves it.
        Hit(0.02f);
        Slider("Timing", -0.2f, 0.2f, 0.02f, Hit);
        Button("Game point", () => ui.TextMessagesDisplay.ShowScoreChange("", 10, 7, 0, "赛点 [FFFF00]MILO[-]", null));
        Button("Set won", () => ui.TextMessagesDisplay.ShowScoreChange("大比分 ", 2, 1, 0, "单轮内拿了 [00FF00]7[-] 分", null));
        Button("Message", () => ui.TextMessagesDisplay.ShowText("Too many disconnects! You forfeited the match.", null));
        Button("Demo", ui.TextMessagesDisplay.DemoShow);
        Button("Let", () => ui.UmpireCall.Show("Let: serve again"));
        Button("Pause", ui.ShowPauseMenu);
    }

    private sealed class Waiting : TableTennisGameTypeBase
    {
        public override void Init(TableTennisMatchController match)
        {
            base.Init(match);
            match.CreateHumanPlayer(-1, canAlwaysHit: false);
            match.CreateOpponentPlayer(1, canAlwaysHit: false);
        }
    }
}
