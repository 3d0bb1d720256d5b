/*
 * Checks the order in which dialogs open, answer and close. Dialogs are layers of game.Navigation,
 * so HistorySize tells how many are open and 0 means that all have closed. A test shows one or
 * more dialogs, taps their buttons by text and compares what the callbacks heard. The waits of 0.3
 * seconds let a dialog come up before it is used.
 */
namespace Vantaro.Tests;

public sealed class DialogTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<bool> answers = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_callback_is_told_once_and_the_next_tap_closes_a_dialog_that_it_left_open()
    {
        game.Dialog.ShowYesNo(null, "Sure?", "Yes", "No", answers.Add);

        // Escape gives no answer here. The tap on No does, and as the callback closes nothing the
        // dialog stays; the tap on Yes then closes it without a second call.
        game.Press(Key.Escape);
        game.Tap("No");
        Assert.True(game.Shows("Sure?"));
        game.Tap("Yes");

        Assert.Equal([false], answers);
        Assert.Equal(0, game.Navigation.HistorySize);
    }

    [Fact]
    public void A_second_question_waits_for_the_first_and_both_are_answered()
    {
        game.Dialog.ShowYesNo(null, "First?", "Yes", "No", Hear);
        game.Dialog.ShowOk(null, "A notice", "Ok");
        game.Dialog.ShowYesNo(null, "Second?", "Yes", "No", Hear);

        foreach (var (text, button) in new[] { ("First?", "No"), ("A notice", "Ok"), ("Second?", "Yes") })
        {
            Run.For(0.3f, game);
            Assert.True(game.Shows(text));
            game.Tap(button);
        }

        Assert.Equal([false, true], answers);
        Assert.Equal(0, game.Navigation.HistorySize);

        void Hear(bool answer)
        {
            // Closing comes from the callback itself, and the next dialog in the queue must still
            // appear. The notice has no callback and closes on its tap.
            game.Dialog.Close();
            answers.Add(answer);
        }
    }

    [Fact]
    public void What_arrives_unasked_waits_until_no_dialog_is_open_and_comes_one_by_one()
    {
        game.UIDialog.ShowOk("", "Open", "Ok");
        game.Navigation.WhenFree(() => game.Dialog.ShowOk("", "A prize", "Ok"));
        game.Navigation.WhenFree(() => game.TrainerDialog.ShowOk("A reply", "Ok"));

        foreach (var text in new[] { "Open", "A prize", "A reply" })
        {
            Run.For(0.3f, game);
            // A history of 1 shows that the waiting dialogs are not stacked under the open one.
            Assert.Equal((true, 1), (game.Shows(text), game.Navigation.HistorySize));
            game.Tap("Ok");
        }
    }

    [Fact]
    public void The_back_key_answers_nothing_but_leaves_Enter_on_the_way_out()
    {
        game.Dialog.ShowYesNo(null, "Pay?", "Yes", "No", answers.Add);
        Run.For(0.3f, game);

        game.Press(Key.Escape);
        Assert.Empty(answers);
        game.Press(Key.Enter);

        Assert.Equal([false], answers);
    }

    [Theory]
    [InlineData("Yes")]
    [InlineData("No")]
    public void The_second_half_of_the_double_click_that_has_opened_a_question_answers_nothing(string answer)
    {
        game.Dialog.ShowYesNo(null, "Throw the gift away?", "Yes", "No", answers.Add);
        Run.For(0.15f, game);

        // Posted directly, in pixels, so that it lands 0.15 seconds after the opening, too early
        // to count. The same button tapped later does answer.
        game.Input.PostTap(game.Find(answer).ScreenRect.Center * game.Ui.PixelsPerUnit);
        Run.Frames(1, game);
        Assert.Empty(answers);

        game.Tap(answer);
        Assert.Equal([answer == "Yes"], answers);
    }

    [Fact]
    public void A_callback_can_ask_the_next_question()
    {
        game.UIDialog.ShowOk("", "First", "Ok", _ => game.UIDialog.ShowYesNo("", "Second", "Yes", "No", answers.Add));

        game.Tap("Ok");
        game.Tap("No");
        // The callback leaves the second question open, so this tap is heard as another No. That
        // differs from Dialog, whose callback is told once.
        game.Tap("No");

        Assert.Equal([false, false], answers);
    }

    [Theory]
    [InlineData("Rate", true)]
    [InlineData("Later", false)]
    public void The_rate_prompt_closes_before_its_caller_hears_the_answer(string button, bool answer)
    {
        var heard = new List<(bool, int)>();
        // The history size is taken inside the callback; 0 proves that the prompt was gone by
        // then.
        game.UIDialog.ShowRate(rates => heard.Add((rates, game.Navigation.HistorySize)));

        game.Tap(button);

        Assert.Equal([(answer, 0)], heard);
    }

    [Theory]
    [InlineData("Stay", false)]
    [InlineData("Exit", true)]
    public void The_back_key_on_the_last_screen_asks_before_the_game_quits(string button, bool quits)
    {
        game.Navigation.Push(new TopLayerEscape());

        game.Press(Key.Escape);
        game.Tap(button);
        Run.For(1, game);

        Assert.Equal((quits, 1), (game.HasQuit, game.Navigation.HistorySize));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void Short_and_long_texts_fit_the_dialog_and_the_coachs_bubble(int sentences)
    {
        var text = string.Concat(Enumerable.Repeat("Play more matches to earn more coins. ", sentences));

        game.Dialog.ShowYesNo("Not Enough Coins", text, "Get more coins now", "以后再说");
        Run.For(0.5f, game);
        game.AssertTextsFit();

        // The coach's dialog opens over the open one instead of queueing behind it, so Enter
        // closes it and uncovers game.Dialog.
        game.TrainerDialog.ShowOk("Welcome", text, "Ok");
        Run.For(0.5f, game);
        game.AssertTextsFit();

        game.Press(Key.Enter);
        Assert.Same(game.Dialog, game.Navigation.TopLayer);
    }
}
