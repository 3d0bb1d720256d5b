/*
 * Performs the single steps of the results screen. PlayAll runs Play once for each step and waits
 * for it, so a step may start animations and then only has to last as long as they do. All steps
 * read the results from shown and change the cards and panels that Show has filled.
 */
namespace Vantaro;

public sealed partial class MultiplayerGameDone
{
    private const int FlyingTokens = 8;

    private ResultsCard WinnersCard => cards[shown.WinnerIndex == 0 ? 0 : 1];

    /// <summary>
    /// A step without a case, such as GameComplete, only waits.
    /// </summary>
    private IEnumerator<Wait> Play(ResultsCutscene cutscene, float seconds)
    {
        switch (cutscene)
        {
            case ResultsCutscene.PronounceWinner:
                Game.Audio.Play(shown.WinnerIndex == 0 ? "win" : "lose");
                // The plate comes when the cards are in their places.
                yield return Wait.RealSeconds(seconds / 3);
                WinnersCard.Pronounce();
                // Takes off the third already waited, so the whole step keeps its configured
                // length.
                seconds -= seconds / 3;
                break;
            case ResultsCutscene.AddCoins:
                WinnersCard.Token.SpriteName = shown.Currency.SpriteName;
                WinnersCard.ShowWinnings(0);
                for (var number = 1; number <= FlyingTokens; number++)
                    FlyToken(number, seconds / 2);
                break;
            case ResultsCutscene.MissionAnim:
                mission.Bar.FillTo(shown.CurMissionProgress, seconds, Ease.InOut);
                break;
            case ResultsCutscene.MissionPassedAnim:
                mission.Note.Text = "Done!";
                Praise(mission, "achievement");
                break;
            case ResultsCutscene.MissionExitAnim:
                // The level panel shares the mission's area and must be there before the mission
                // has faded.
                level.IsVisible = true;
                mission.FadeTo(0, seconds).Then(() => mission.IsVisible = false);
                break;
            case ResultsCutscene.AddSkill:
                // Measured from the old level's start: from 3.4 to 3.7 the bar fills to 0.7.
                level.Bar.FillTo(shown.CurrentLevel - (int)shown.PrevLevel, seconds, Ease.InOut);
                break;
            case ResultsCutscene.NewSkillLevel:
                level.Fill(shown.NewLevelName, LevelText(shown.CurrentLevel), 1);
                Praise(level, "level up");
                break;
            case ResultsCutscene.ExitSkillLevel when shown.IsNextLevelReached:
                // Starts the new level's bar from empty; at 4.2 it then fills to 0.2.
                level.Bar.Fill = 0;
                level.Bar.FillTo(shown.CurrentLevel % 1, seconds);
                break;
        }
        yield return Wait.RealSeconds(seconds);
    }

    private void Praise(ProgressPanel panel, string sound)
    {
        Game.Audio.Play(sound);
        panel.Pop(from: 1.12f, 0.4f);
        panel.Note.Pop(from: 1.8f, 0.5f);
    }

    /// <summary>From the middle of the screen in an arc to the winner's plate, whose number counts up with each that arrives.</summary>
    private void FlyToken(int number, float seconds)
    {
        var token = new Sprite(shown.Currency.SpriteName) { Alpha = 0 }.Sized(54);
        pots.Add(token);
        // Tokens leave an eighth of the flight time apart. In a step of 2 s a flight takes 1 s,
        // and the last token leaves at 0.875 s and lands at 1.875 s, before the step ends.
        token.Animate(nameof(FlyToken), seconds, Fly, Ease.InOut).After(seconds * (number - 1) / FlyingTokens).Then(Arrive);

        void Fly(float share)
        {
            // The sine is 0 at both ends, so only the path between them bends. The remainder gives
            // peaks of 60, 100 or 140.
            var lift = new Vector2(0, -(60 + 40 * (number % 3)) * MathF.Sin(share * MathF.PI));
            token.Alpha = 6 * share;
            token.MoveToScreenPoint(Vector2.Lerp(pots.ScreenRect.Center, WinnersCard.Token.ScreenRect.Center, share) + lift);
        }

        void Arrive()
        {
            token.Remove();
            Game.Audio.Play("coin");
            // Multiplied as long, since 300,000,000 times 8 overflows an int. Dividing last makes
            // the eighth token show the exact sum.
            WinnersCard.ShowWinnings((int)((long)shown.Winnings * number / FlyingTokens));
            WinnersCard.Token.Pop(from: 1.25f);
        }
    }
}
