/*
 * Opens the places where a player spends money or changes looks, each with buttons and sliders for
 * what is otherwise slow to reach. ShopsBench drives the whole main menu, while the others build
 * one display each with its own camera. RacketShopBench draws its rackets through RacketRing,
 * which hangs under the display that the shop is given. DartBench applies designs and single looks
 * to one and the same dart.
 */
namespace Vantaro.Workbench;

/// <summary>The main menu with a way to each place where money is spent or got.</summary>
public sealed class ShopsBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        // Paid in before the menu is made, so the menu starts with the money there.
        game.Wallet.AddCurrency(CurrencyType.QVDollars, 1265);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        Button("Rackets", () => menu.PushEquipmentShop(ItemType.Racket));
        Button("Shoes", () => menu.PushEquipmentShop(ItemType.Shoe));
        Button("Food", () => menu.PushItemShop(ItemType.Food));
        Button("Looks", menu.PushCustomisation);
        Button("Spin", () => menu.Push(menu.Layer<DailySpinLayer>()));
        Button("Daily prize", () => menu.Push(menu.Layer<DailyPrizeLayer>()));
        Button("Older shop", () =>
        {
            // The tab is chosen before the push, so the layer already has its content when it
            // appears.
            menu.Layer<ShopLayer>().ShowShopTab();
            menu.Push(menu.Layer<ShopLayer>());
        });
        Button("Store over a stage", () =>
        {
            var stage = menu.Layer<PlayerCareerDialog>();
            // The order builds the stack: the career first, then the stage over it, then the
            // notice of missing coins on top.
            menu.PushCareer();
            stage.Show(game.Career.CurrentStage, stage.Close);
            game.Dialog.ShowNotEnoughCoins(1);
        });
        foreach (var currency in Enum.GetValues<CurrencyType>())
            Button($"Store: {currency}", () => menu.PushCurrencyStore(currency));
        Button("Name a server", () => game.Server.Name(ServerAddress.Parse("localhost:8470")));
        Button("Coupon", () => menu.PushModal(menu.Layer<CouponLayer>()));
        // The price is the largest int, 2,147,483,647, so a wallet with fewer coins can't pay it.
        Button("No money", () => game.Wallet.BuyItemCoins(int.MaxValue));
        Button("A day later", () => game.Clock.ShiftCalendar(TimeSpan.FromDays(1)));
    }
}

/// <summary>The shop's rackets on a turning display.</summary>
public sealed class RacketShopBench : Bench
{
    public override void Build(Game game)
    {
        var hall = game.Scene.Add(new Hall());
        var display = game.Scene.Add(new Component());
        display.Add(new Studio());
        // The ring is a child of the display and multiplies its own matrix into each racket's
        // place, so it turns along with the display.
        display.Add(new RacketRing(game));
        game.Scene.Camera.Place(new Vector3(0, 1.3f, 1.5f), new Vector3(0, 1, 0), 30);
        var shop = new RacketShop([hall], display);
        game.Scene.Add(new NavigationManager(new TopLayerEscape())).Push(shop);
        Slider("Degrees a second", 0, 180, shop.RotSpeedDegrees, speed => shop.RotSpeedDegrees = speed);
        Button("Open", () => game.Navigation.Push(shop));
    }

    private sealed class RacketRing(Game game) : Component, IVisual
    {
        /// <summary>
        /// The figures are made and dressed once, when the ring is created. Later changes to the
        /// catalogue don't reach them.
        /// </summary>
        private readonly List<RacketFigure> rackets = [.. game.Store.Catalogue.GetItemsForType(ItemType.Racket).Select(item =>
        {
            var figure = new RacketFigure(game);
            figure.Dress(game.Outfits.Opponent(null, item.Id));
            return figure;
        })];

        public void Submit(RenderQueue queue)
        {
            for (var index = 0; index < rackets.Count; index++)
            {
                // The racket is first moved out by 0.36 and then turned about the Y axis, which
                // spreads the rackets over a circle. The other way round they would all stand at
                // one spot. Of four rackets, index 1 stands at 90 degrees. With no rackets the
                // loop doesn't run, so there is no division by zero.
                var place = Matrix4x4.CreateTranslation(0, 1.05f, 0.36f) * Matrix4x4.CreateRotationY(MathF.Tau * index / rackets.Count);
                rackets[index].Submit(queue, place * Transform.Matrix);
            }
        }
    }
}

/// <summary>The plainer panel for looks, beside its model.</summary>
public sealed class LookPanelBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Scene.Add(new Studio());
        // Position and target share x = -1.05, so the view is moved sideways without being turned,
        // which leaves room beside the model.
        game.Scene.Camera.Place(new Vector3(-1.05f, 1.2f, 4), new Vector3(-1.05f, 0.95f, 0), 31);
        var model = game.Scene.Add(new CustomizationPlayerLoader(game)).Model;
        // Each inner array is one tab, so eyes and hair share the first.
        LookSetType[][] tabs = [[LookSetType.Eyes, LookSetType.Hair], [LookSetType.Shirt], [LookSetType.Pants]];
        var panel = game.Scene.Add(new CustomisationLayer(model, tabs));
        Button("Woman", () => panel.OnGenderSelect(Gender.Female));
        Button("Save", panel.SaveSelection);
    }
}

/// <summary>
/// A dart built from parts. The buttons apply a whole design and the sliders change the look of a
/// single part.
/// </summary>
public sealed class DartBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Studio()).Transform.LocalPosition = new Vector3(0, -0.4f, 0);
        game.Scene.Camera.Place(new Vector3(2.1f, 0.5f, 0.5f), Vector3.Zero, 30);
        var config = game.Config.Get<DartModelConfig>();
        // Add returns what was added, so spin is the rotation, not the design around it. The dart
        // is added under spin and turns with it.
        var spin = game.Scene.Add(new DartDesign()).Add(new DartRotation());
        var dart = spin.Add(new DartAssembler());
        var darts = game.Config.Get<SinglePlayerDartConfig>().Darts;
        Assemble(darts[0]);

        foreach (var (index, design) in darts.Index())
            Button($"Dart {index + 1}", () => Assemble(design));
        // The slider gives fractions, which are rounded to an index: 1.4 becomes 1 and 1.6 becomes
        // 2. The range ends at Length - 1, so the index stays within the looks.
        foreach (var part in config.DartModels)
            Slider($"{part.Type}", 0, part.Look.Length - 1, 0, look => part.ApplyLook(dart, (int)MathF.Round(look)));
        Slider("Alpha", 0, 1, 1, dart.SetAlpha);
        Slider("Degrees a second", 0, 720, spin.DegreesPerSecond, speed => spin.DegreesPerSecond = speed);
        Button("Delete", () => config.DeleteDart(dart));

        // A part whose type the config doesn't know is skipped, and parts that the design doesn't
        // list keep the look they had.
        void Assemble(SinglePlayerDartConfig.SingleplayerDart design)
        {
            foreach (var (type, lookIndex) in design.Parts)
                config.GetDartPart((int)type)?.ApplyLook(dart, lookIndex);
        }
    }
}
