/*
 * Leads a new player from a lost first match through the guided attack and defence trainings and
 * back to the career, once by taps and once by keys. The steps form one chain, each needing the
 * screen that the one before it left. The local Press waits for a text, sends an Escape that must
 * not lead out of the guide, and then makes the choice together with a stray tap.
 */
using static Vantaro.SkillType;

namespace Vantaro.Tests;

public sealed class GuidedTrainingTests : IDisposable
{
    private readonly CareerWalker player = new();

    private TestGame Game => player.Game;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_first_loss_leads_through_two_trainings_back_to_the_career_whatever_stands_in_the_way(bool byKeys)
    {
        TrainingMenu.ShortenDrills(Game);
        Game.KeepFirstLooks().TapAndWait("DONE");
        player.Enter(Game.Career.CurrentStage);
        player.PlayMatch(tries: false);
        Game.Training.StartTraining(Game.Config.Get<TrainingConfig>().AttributeTrainings[0]);
        // A training already under way and just 3 energy are two of the obstacles: neither may
        // stop the guide.
        Game.Energy.SetEnergy(3);

        Press("即刻训练");
        // One more key for the rally that was lost, in the menu's very first frame.
        Run.Until(() => Game.Scene is MenuScene, Game);
        Game.Press(Key.Space);
        player.See("OK");
        // This notice waits until the navigation is free. It must not cut into the guide, and is
        // answered with "Fine" after both trainings.
        Game.Navigation.WhenFree(() => Game.Dialog.ShowOk("News", "Unasked", "Fine"));
        Press("OK");
        player.See("TAKE IT");
        Game.Press(Key.Enter);
        Game.Press(Key.Enter);
        Assert.False(CardProfile.IsOffered(Game));

        foreach (var skill in (SkillType[])[进攻, 防守])
        {
            var before = Game.Stats.GetSkillValue(skill);
            Press($"{skill}", "OK", "00001", "开始训练");
            // The OK of the result is not active from the start, so an Enter sent at once could be
            // lost.
            Run.Until(() => Game.Top is TrainingCompleteDialog { IsOkActive: true }, Game);
            Game.Press(Key.Enter);
            Assert.True(Game.Stats.GetSkillValue(skill) > before);
            Press("OK");
        }
        Press("Fine");

        Run.For(0.5f, Game);
        Assert.IsType<PlayerCareerLayer>(Game.Top);
        Game.Press(Key.Escape);
        Assert.IsType<MainMenuLayer>(Game.Top);
        Assert.False(Game.ScreenNavigation.MenuParams.ShowTrainingTutorial);
        // The flag is read after a crash, so it must have been saved by then and not at an orderly
        // exit.
        player.Crash();
        Assert.True(Game.PlayerSettings.Model.HasShownTrainingTutorial);

        void Press(params string[] textsOrNames)
        {
            foreach (var textOrName in textsOrNames)
            {
                player.See(textOrName);
                Game.Press(Key.Escape);
                if (byKeys)
                    Game.Input.PostKeyPress(Key.Enter);
                else
                    Game.Input.PostTap(Game.Find(textOrName).ScreenRect.Center);
                // In the same frame, a stray tap at the special skills or at a locked row.
                if (textOrName != "Fine")
                    Game.Input.PostTap(new Vector2(700, 490));
                // The choice and the stray tap were only posted, so this one frame has to deal
                // with both.
                Run.Frames(1, Game);
            }
        }
    }
}
