/*
 * Lays out the looks screen and redraws it from the wardrobe. Build makes the widgets and ties
 * each button to a handler; the handlers change the Wardrobe or ActiveType and then call
 * UpdateCustomisationView, which reads everything back and keeps no state of its own. ShowWaysOut
 * then decides which exits the player sees, from the basket and the tutorial state.
 */
namespace Vantaro;

public sealed partial class CustomisationSelectLayer
{
    private readonly ScreenHeader header = new();
    private readonly Label count = new("", TextStyles.Display(28));
    private readonly ItemPriceDisplay itemPrice = new() { Style = Boxes.Gold.Rounded(22), Label = { Color = Palette.Navy } };
    private readonly Label playerName = new("", TextStyles.Display(24), Align.Start) { ObeysMarks = false };
    private readonly Sprite flag = new();
    /// <summary>
    /// This field and those below are null until Build has run, so UpdateCustomisationView must not
    /// be called before it.
    /// </summary>
    private List<CustomisationSetSelectButton> tabs = null!;
    private GenderCustomisationButton male = null!;
    private GenderCustomisationButton female = null!;
    private Card nameButton = null!;
    private Button undo = null!;
    private Button done = null!;
    private BasketPanel basketPanel = null!;

    protected override Widget Build()
    {
        // One tab for each type that has a camera view in the configuration, in the order of the
        // enum's values.
        tabs = [.. Views.Keys.Order().Select(type => new CustomisationSetSelectButton(type, OnSelectNewTab).Sized(196, 84))];
        male = new GenderCustomisationButton(Gender.Male, OnGenderSelect);
        female = new GenderCustomisationButton(Gender.Female, OnGenderSelect);
        nameButton = new Card(() => Game.Menu?.PushNameAndFlagMenu()).Named("player")
            .With(new Row(10) { flag.Sized(45, 30), playerName.Growing(), new Sprite("edit").Sized(28) }.Padded(16, 0));
        undo = Button.WithIcon("undo", OnCancelPurchases);
        done = new Button("DONE", OnNavigateAway, ButtonKind.Orange);
        basketPanel = new BasketPanel(OnBuyItems);
        return new Widget
        {
            header.With(undo.At(24, 20, 56, 54, Hang.TopLeft)),
            new Column(12, Align.Start).With(tabs).At(24, 112, 196, 480, Hang.Left),
            Button.WithIcon("back", () => SelectLook(-1)).Named("previous look").At(320, 372, 84, 84),
            Button.WithIcon("next", () => SelectLook(1)).Named("next look").At(876, 372, 84, 84),
            new Panel(32) { new Row(24) { count, itemPrice } }.At(470, 628, 340, 64, Hang.Bottom),
            new Row(12) { male.Growing(), female.Growing() }.At(984, 112, 272, 72, Hang.TopRight),
            nameButton.At(984, 200, 272, 72, Hang.TopRight),
            basketPanel.At(984, 396, 272, 300, Hang.BottomRight),
            done.At(984, 600, 272, 88, Hang.BottomRight),
        };
    }

    private void UpdateCustomisationView()
    {
        // Basket is built anew at each read, so it is read once here and the price, the panel and
        // the exits agree.
        var (persona, basket) = (Wardrobe.Persona, Wardrobe.Basket);
        Stage?.TryOn(persona);
        tabs.ForEach(tab => tab.ShowChosen(tab.MyType == ActiveType));
        male.DisplayEnabledStatusUpdate(persona);
        female.DisplayEnabledStatusUpdate(persona);

        // With nothing of the active type in the basket, the price falls back to 0 coins.
        var unowned = basket.Looks.FirstOrDefault(look => look.Type == ActiveType);
        itemPrice.UpdatePrice(unowned?.Price ?? 0, unowned?.Currency ?? CurrencyType.Coins);
        var tabName = CustomisationSetSelectButton.NameOf(ActiveType);
        // The position counts from 0: the third of eight looks reads "3/8". When no listed look is
        // worn, the position is -1 and the text starts with 0.
        count.Text = $"{tabName} {Wardrobe.PositionIn(ActiveType) + 1}/{Wardrobe.LooksOf(ActiveType).Count}";
        basketPanel.Show(basket);
        ShowWaysOut(basket);
    }

    private void ShowWaysOut(Basket basket)
    {
        header.Title = IsInTutorial ? "MAKE YOUR PLAYER" : "LOOKS";
        // Tried-on looks in the basket leave only undo here. With an empty basket, the tutorial
        // offers done and a later visit offers back.
        header.Back.IsVisible = basket.IsEmpty && !IsInTutorial;
        undo.IsVisible = !basket.IsEmpty;
        done.IsVisible = basket.IsEmpty && IsInTutorial;
        nameButton.IsVisible = !IsInTutorial;
        // Name and flag are read at each redraw, so a change made in the name menu shows on
        // return.
        playerName.Text = Game.PlayerSettings.GetName();
        GameConstants.SetFlag(flag, Game.PlayerSettings.Model.Flag);
    }
}
