/*
 * Asks for an account's name and password and hands the resulting token to whoever opened it. Open
 * stores the two callbacks and pushes the panel as a modal. LogIn and the button for a new account
 * both go through SignIn, which checks the input, sends one request at a time and leaves the reply
 * to OnAnswer. A token closes the panel and calls onSignedIn, a failure keeps it open for another
 * try, and going back calls onCancelled.
 */
namespace Vantaro;

/// <summary>Takes the name and password of an account on the named server, an old or a new one, and has the server check them.</summary>
public sealed class AccountPanel : UILayer
{
    private const string Warning = "Other players see this name.\nUse a password of its own here. A lost one can't be recovered.";

    private readonly Label server = new("", TextStyles.Body(24).Colored(Color.White)) { ObeysMarks = false };
    private readonly TextInput name = new() { Name = "account name", MaxLength = Credentials.MaxNameLength, IsDefault = true };
    private readonly TextInput password = new()
    {
        Name = "password",
        MaxLength = Credentials.MaxPasswordLength,
        IsSecret = true,
        ShownLength = 24,
        Forbidden = "",
    };

    private readonly StatusLine status = new();
    private Action<string, string>? onSignedIn;
    private Action? onCancelled;
    /// <summary>
    /// The request under way, or null. While it is set, SignIn refuses to start another, and
    /// OnAnswer accepts its reply alone.
    /// </summary>
    private SignInRequest? awaited;

    /// <param name="signedIn">Is given the account's name and the token for the login.</param>
    public void Open(Action<string, string> signedIn, Action cancelled)
    {
        (onSignedIn, onCancelled) = (signedIn, cancelled);
        Navigation.PushModal(this);
        server.Text = $"Your account on {Game.Server.Address?.DisplayName}";
        status.ShowHint(Warning);
    }

    protected override Widget Build()
    {
        // Submitting the name moves on to the password, and submitting that logs in, so the
        // keyboard is enough for an existing account.
        name.OnSubmit = password.Focus;
        password.OnSubmit = LogIn;
        return new Widget
        {
            new Veil(),
            new DialogFrame("Vantaro Account", OnBack).Sized(760, 500).With(new Column(12)
            {
                server.Sized(0, 36),
                Field("Name", name),
                Field("Password", password),
                status.Sized(0, 56),
                new Row(24)
                {
                    new Button("New account", () => SignIn(isNewAccount: true), icon: "plus").Sized(340, 80),
                    new Button("Log in", LogIn, ButtonKind.Orange, "person").Sized(340, 80),
                }.Growing(),
            }),
        };
    }

    protected override void OnBack()
    {
        Close();
        onCancelled?.Invoke();
    }

    /// <summary>
    /// Clears the password but leaves the name for the next opening. Forgetting the request makes a
    /// late answer be ignored, so it can't sign in after a cancel.
    /// </summary>
    protected override void OnDisable() => (password.Text, awaited) = ("", null);

    private static Row Field(string caption, TextInput input)
        => new Row(16) { new Label(caption, TextStyles.Display(26), Align.Start).Sized(140, 0), input.Sized(0, 72).Growing() }.Sized(0, 72);

    private void LogIn() => SignIn(isNewAccount: false);

    private void SignIn(bool isNewAccount)
    {
        if (awaited is not null)
            return;
        var credentials = new Credentials(name.Text, password.Text);
        // Faulty input is reported without asking the server, and awaited stays null, so the
        // player can correct it and press again.
        if (credentials.Fault is { } fault)
        {
            status.ShowFailure(fault);
            return;
        }

        status.ShowBusy(isNewAccount ? "Making your account…" : "Checking…");
        awaited = new SignInRequest(Game, credentials, isNewAccount);
        // The name is passed from the submitted credentials, as the field may have been edited by
        // the time the answer comes. Setting awaited first lets even an immediate answer match.
        Game.Backend.Run(awaited, request => OnAnswer(request, credentials.Name));
    }

    private void OnAnswer(SignInRequest request, string accountName)
    {
        if (request != awaited)
            return;
        awaited = null;
        if (request.Response is { } token)
        {
            Close();
            onSignedIn?.Invoke(accountName, token);
        }
        else if (request is { HttpStatus: not null, ErrorMessage: { Length: > 0 } refusal })
        {
            // The server did answer and gave its reason, so its own words are shown. Without a
            // status or a message, the text below is used.
            status.ShowFailure(refusal);
        }
        else
        {
            status.ShowFailure("The server can't be reached.", "wifi-off");
        }
    }
}
