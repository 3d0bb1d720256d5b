/*
 * Sends a typed coupon code to the backend and pays the amount in the reply into the wallet.
 * RedeemCoupon stores the new request in the running field and starts a time-out beside it.
 * Whichever of OnReply and TimeOut comes first clears that field; the other then sees, by
 * comparing references, that its request is no longer the running one. While the field is set, a
 * second redeem and leaving are both refused with a message.
 */
using System.Globalization;

namespace Vantaro;

/// <summary>Redeems a coupon's code with the named server. It can't be left before the answer or the time-out.</summary>
public sealed class CouponLayer : UILayer
{
    public const string ErrorText = "Error with the request, please check your internet connection or try again later";

    /// <summary>
    /// The limit itself still counts as short: "qd1234" has six characters and is sent whole for
    /// coins, while "qd12345" is sent as "12345" for QVDollars. The length test also keeps the
    /// two-letter slice from throwing on shorter text.
    /// </summary>
    private const int LongestCodeWithoutPrefix = 6;
    private const float TimeoutSeconds = 15;

    private readonly TextInput input = new() { MaxLength = 32 };
    private readonly StatusLine status = new();
    /// <summary>
    /// Compared by reference, so a late reply or time-out of an earlier request can't end a later
    /// one.
    /// </summary>
    private CouponRequest? running;

    public bool InRequest => running is not null;

    /// <summary>A long code may begin with two letters that choose its currency. They aren't sent.</summary>
    public static (string Code, CurrencyType Currency) Read(string typed) => typed.Length <= LongestCodeWithoutPrefix
        ? (typed, CurrencyType.Coins)
        : typed[..2] switch
        {
            "qd" => (typed[2..], CurrencyType.QVDollars),
            "di" => (typed[2..], CurrencyType.Diamonds),
            _ => (typed, CurrencyType.Coins),
        };

    public void RedeemCoupon()
    {
        if (InRequest)
        {
            status.ShowBusy("Currently Checking coupon...");
            return;
        }
        if (!Game.SupportMenu.IsNetworkConnected())
        {
            status.ShowFailure("No internet connection, please check your internet connection and try again", "wifi-off");
            return;
        }

        // Spaces are trimmed before the length is measured, since they could push a short code
        // over the limit. The currency is settled here and handed on to OnReply, because the reply
        // holds only a number.
        var (code, currency) = Read(input.Text.Trim());
        var request = running = new CouponRequest(Game, code);
        status.ShowBusy("Checking coupon...");
        StartTask(TimeOut(request));
        Game.Backend.Run(request, _ => OnReply(request, currency));
    }

    public void OnDone()
    {
        // The back key and both ways of closing the dialog come through here, so this one test
        // holds the player until the answer or the time-out.
        if (InRequest)
            Game.UIDialog.ShowOk("In Request", "Please wait till the coupon is checked", "OK");
        else
            Close();
    }

    protected override Widget Build()
    {
        Add(new BannerHider());
        input.OnSubmit = RedeemCoupon;
        return new Widget
        {
            new Veil(),
            new DialogFrame("COUPON", OnDone).At(320, 166, 640, 400).With(
                input.Named("code").At(32, 104, 576, 80),
                status.At(32, 196, 576, 72),
                new Button("Done", OnDone).At(32, 284, 276, 80),
                new Button("Redeem", RedeemCoupon, ButtonKind.Orange, "ticket").At(332, 284, 276, 80)),
        };
    }

    protected override void OnEnable()
    {
        // Without this, a request left from an earlier showing would block redeeming and leaving.
        // Its reply can still pay, as OnReply doesn't need the field for that.
        running = null;
        input.Text = "";
        input.Focus();
        status.ShowHint("Type the code of your coupon.");
    }

    protected override void OnBack() => OnDone();

    /// <summary>The player's id may have to be fetched first, and the two calls must not take twice as long as one.</summary>
    private IEnumerator<Wait> TimeOut(CouponRequest request)
    {
        yield return Wait.RealSeconds(TimeoutSeconds);
        // The reply has already cleared the field, or a newer request has taken it. In both cases
        // this time-out has nothing to end.
        if (running != request)
            yield break;
        running = null;
        status.ShowFailure(ErrorText, "wifi-off");
    }

    /// <summary>A reply that comes after the time-out is still paid: the server has spent the coupon.</summary>
    private void OnReply(CouponRequest request, CurrencyType currency)
    {
        // "50" pays 50, and "0" counts as a success that adds nothing. "-5", a missing reply or a
        // word is no amount and is sorted out by the messages below.
        var isAmount = int.TryParse(request.Response, NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount) && amount >= 0;
        if (isAmount)
            Game.Wallet.ReceiveCurrency(currency, amount);
        // A late reply without an amount stays silent, since its time-out has already been
        // reported. A late amount is still announced, as the wallet has just grown.
        if (running == request)
            running = null;
        else if (!isAmount)
            return;

        if (isAmount)
            status.ShowSuccess($"Coupon redeemed, added {amount} {Game.SettingsUI.GetString($"{currency}")}");
        else if (request.Response == "redeemed")
            status.ShowFailure("Coupon already redeemed");
        else if (request.Response == "no")
            status.ShowFailure("Wrong coupon code, please check and try again");
        else
            status.ShowFailure(ErrorText, "wifi-off");
    }
}
