/*
 * Lays the store's tabs over the current screen and tells the caller when the player leaves. Show
 * selects a tab, pushes the layer and sets the header; GoBack closes it and then calls back. The
 * menu's header is only borrowed: OnEnable notes its type, ShowCounter sets it to the currency of
 * the selected tab, and OnDisable puts the noted type back. The figure is a portrait drawn into a
 * texture, live only from OnEnter to OnLeave.
 */
namespace Vantaro;

/// <summary>The currency store. It lies over the screen that needed the money, and the header shows the currency of its tab.</summary>
public sealed class CurrencyPurchaseLayer : UILayer
{
    private static readonly Vector2 FigureSize = new(620, 540);

    private readonly Lift brightHeader = new() { TakesInput = false };
    private readonly Picture figure = new();
    private Button coupon = null!;

    /// <summary>In the order of <see cref="CurrencyType"/>.</summary>
    private ImmutableArray<UITabButton> currencyTabs;
    /// <summary>
    /// Filled by Build. Show uses it before pushing the layer, so Build must have run by then.
    /// </summary>
    private UITabController tabs = null!;
    private CharacterPortrait player = null!;
    private Action<bool>? onComplete;
    private HeaderType headerBefore;

    /// <param name="whenLeft">Told once, with false. A video's reward doesn't close the store.</param>
    public void Show(CurrencyType currencyType, Action<bool>? whenLeft = null)
    {
        onComplete = whenLeft;
        // The enum's number serves as the tab's index. A currency without a tab of its own relies
        // on AtClamped to land on an existing one.
        tabs.SelectTab(currencyTabs.AtClamped((int)currencyType));
        Navigation.PushModal(this);
        // Called here as well as on a change of tab, so that the header fits even if the wanted
        // tab was already selected.
        ShowCounter();
    }

    public void GoBack()
    {
        // The field is emptied before the call, so the callback is told only once, and one that
        // opens the store again with a new callback doesn't have it wiped. It runs after Close,
        // when this layer has been told to go.
        var callback = onComplete;
        onComplete = null;
        Close();
        callback?.Invoke(false);
    }

    protected override Widget Build()
    {
        // Show turns a currency into an index and ShowCounter turns the index back, so moving a
        // tab without its enum value would open the wrong page and show the wrong counter.
        currencyTabs =
        [
            new(new Tab("Coins"), new CurrencyPurchaseTab(Game, PurchaseType.Coins)),
            new(new Tab("QVDollars"), new CurrencyPurchaseTab(Game, PurchaseType.QVDollars)),
            new(new Tab("Tokens"), CreateTokenPage()),
        ];
        tabs = new UITabController(currencyTabs);
        tabs.OnChange += _ => ShowCounter();
        coupon = new Button("Coupon", () => Navigation.PushModal(Navigation.Layer<CouponLayer>())) { TextSize = 24 };
        var frame = new DialogFrame("GET MORE", GoBack)
            .With(tabs.At(30, 94, 660, 64))
            .With(currencyTabs.Select(tab => tab.Layer.At(30, 176, 660, 312)));
        return new Widget { new Veil(0.92f), brightHeader, frame.At(340, 122, 720, 506), CreateFigure(), coupon.At(370, 526, 130, 58) };
    }

    protected override void OnEnable()
    {
        player.Dress(Game.Outfits.EmptyHanded(Game.Outfits.Player));
        // Coupons are redeemed with the named server, so without one the button is hidden.
        coupon.IsVisible = Game.Server.IsNamed;
        // The store can also open without a menu. Then there is no header to lift, and None is
        // noted.
        brightHeader.Target = Game.Menu?.Header.Root.Children[0];
        headerBefore = Game.Menu?.GetActiveHeaderType() ?? HeaderType.None;
    }

    protected override void OnDisable() => Game.Menu?.SetHeader(headerBefore);

    protected override void OnEnter() => player.IsLive = true;

    protected override void OnLeave() => player.IsLive = false;

    protected override void OnBack() => GoBack();

    protected override void LateUpdate() => player.FitTo(FigureSize);

    private void ShowCounter() => Game.Menu?.SetHeader(((CurrencyType)tabs.Selected).Header);

    private Picture CreateFigure()
    {
        var (width, height) = ((int)FigureSize.X, (int)FigureSize.Y);
        player = Add(new CharacterPortrait(Game, Game.Outfits.Player, PortraitFraming.KneesUp, width, height, Gesture.Present));
        player.Character.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.45f);
        figure.Texture = player.Texture;
        // With a height of 540 the picture starts at 180 and ends at 720. A change to FigureSize
        // thus keeps the feet on the same line.
        return figure.At(-150, 720 - height, width, height, Hang.Bottom);
    }

    private Widget CreateTokenPage()
    {
        // The component is added to the layer, while only its button is placed in the page.
        var free = Add(new FreeCoinsButton()).Button;
        free.IsDefault = true;
        var words = new Column(0)
        {
            new Label("Free tokens", TextStyles.Outlined(48)),
            new Label($"{Game.Wallet.FreeCoins} every {WalletManager.DurationForFreeCoins.TotalHours} hours", TextStyles.Outlined(30)),
        };
        return new Widget
        {
            new Box(PackCard.PlateOf(PurchaseType.Tokens)).At(0, 0, 660, 194)
                .With(new Sprite("tokens").Around(170, 97, 170, 170), words.At(310, 10, 330, 174)),
            free.At(150, 216, 360, 80),
        };
    }
}
