/*
 * Opens the feedback form when there is a network. Offline the button can still be pressed, and a
 * dialog explains what is missing.
 */
namespace Vantaro;

public sealed class FeedbackButton(Game game) : Button("FEEDBACK", icon: "chat")
{
    private const string OfflineText =
        "You need to be connected to the internet to send feedback. Please check your internet connection and try again!";

    protected override void OnPressed()
    {
        if (game.SupportMenu.IsNetworkConnected())
            SupportForms.OpenFeedback(game);
        else
            game.Dialog.ShowOk("Connect to internet", OfflineText, "Ok");
    }
}
