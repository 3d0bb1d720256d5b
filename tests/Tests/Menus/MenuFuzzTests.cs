/*
 * Sends seeded random input through the menus and checks that they stay in order and can be left
 * by keys. Roam is the loop behind both random tests: it prepares a round, follows the tour's way,
 * lets the monkey act and demands the way back to the main menu. It repeats this until each screen
 * the tour names has been seen, or fails when the rounds run out. A separate test compares the
 * tours with the UILayer types of the assembly, so that a new screen cannot be forgotten.
 */
namespace Vantaro.Tests;

public sealed class MenuFuzzTests
{
    private const int DeedsInARound = 40;
    /// <summary>
    /// A tour that has found everything in its first round still gets 3 rounds, that is 120 deeds.
    /// </summary>
    private const int FewestRounds = 3;
    /// <summary>
    /// Bounds the search at 200 rounds of 40 deeds. After that the test fails and names the screens
    /// still missing.
    /// </summary>
    private const int MostRounds = 200;

    /// <summary>
    /// Each tour runs with and without a pointer for each seed. The row carries the tour's name, by
    /// which the test looks it up again, so names must be unique.
    /// </summary>
    public static IEnumerable<object[]> Tours =>
        from seed in Seeds
        from tour in Tour.All
        from hasPointer in (bool[])[true, false]
        select new object[] { tour.Name, hasPointer, seed };

    /// <summary>These cost more, so each seed has the keys alone or the pointer too, in turn.</summary>
    public static IEnumerable<object[]> OnlineTours =>
        from seed in Seeds
        from tour in OnlineTour.All
        select new object[] { tour.Name, seed % 2 == 1, seed };

    /// <summary>VANTARO_FUZZ_SEEDS=20 ./test MenuFuzz searches further.</summary>
    private static IEnumerable<int> Seeds
        => Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("VANTARO_FUZZ_SEEDS") ?? "1"));

    [Theory]
    [MemberData(nameof(Tours))]
    public void Random_input_finds_every_screen_and_the_keys_always_lead_back(string name, bool hasPointer, int seed)
    {
        var tour = Tour.All.Single(each => each.Name == name);
        // Game and neighbour take their sockets from this one network under different machine
        // numbers, which lets them find each other.
        var network = new StagedDatagrams();
        using var game = new TestGame(seed, connect: options => options with { BindDatagramSocket = network.Machine(2) });
        using var neighbour = tour.NeighboursRole is { } role ? CreateNeighbour(game, network, role) : null;
        game.SupportMenu = new TestPlatform(game) { HasBrowser = false };
        TrainingMenu.ShortenDrills(game);
        // Preparation comes before the start, so that the game already starts with the state the
        // tour needs.
        tour.Prepare(game);
        game.Start();

        Roam(game, new Monkey(game, seed, hasPointer), tour.Way, tour.Finds);
    }

    [Theory]
    [MemberData(nameof(OnlineTours))]
    public void With_a_server_that_comes_and_goes_it_finds_the_other_screens_and_the_keys_lead_back(string name, bool hasPointer, int seed)
    {
        var tour = OnlineTour.All.Single(each => each.Name == name);
        using var world = new OnlineWorld(seed);

        Roam(world.Game, new Monkey(world.Game, seed, hasPointer), tour.Way, tour.Finds, BeforeRound, world.Disturb);

        void BeforeRound()
        {
            // Recovery comes first, as the tour's own step would otherwise meet whatever the
            // disturbances of the last round have left.
            world.Recover();
            tour.BeforeRound?.Invoke(world);
        }
    }

    [Fact]
    public void Every_screen_lies_on_a_tour_or_is_known_to_lie_elsewhere()
    {
        // Abstract layers are left out because they can never be on screen themselves.
        var screens = typeof(UILayer).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UILayer)) && !type.IsAbstract);
        var toured = Tour.All.SelectMany(tour => tour.Finds).Concat(OnlineTour.All.SelectMany(tour => tour.Finds));

        var forgotten = screens.Except(toured).Except(Tour.OnTheWorkbenchAlone);

        Assert.True(!forgotten.Any(), $"Name these in {nameof(Tour)}: {string.Join(", ", forgotten.Select(type => type.Name))}");
    }

    /// <summary>Rounds of the way, random input and the way back, until all has been found.</summary>
    private static void Roam(TestGame game, Monkey monkey, string[] way, Type[] finds, Action? beforeRound = null, Action? afterDeed = null)
    {
        var missing = finds.ToHashSet();
        // The set shrinks as screens are seen, wherever in a round that happens. The check also
        // hangs on scene loading, to catch what is active right then.
        monkey.Watch = () => missing.ExceptWith(ActiveTypes(game));
        game.OnSceneLoaded += _ => monkey.Watch();

        for (var round = 0; round < FewestRounds || missing.Count > 0; round++)
        {
            Assert.True(round < MostRounds, $"Never reached: {string.Join(", ", missing.Select(type => type.Name))}");
            beforeRound?.Invoke();
            Follow(way, game, monkey);
            for (var deed = 0; deed < DeedsInARound; deed++)
            {
                monkey.Act();
                // Checked after each single deed, and before the world is disturbed, so that a
                // failure points to the deed that caused it.
                AssertTopScreenIsInCharge(game);
                afterDeed?.Invoke();
            }
            AssertWayBackToMainMenu(game, monkey);
        }
    }

    /// <summary>A second device, which runs while the game is in the local network and joins whatever it finds there.</summary>
    private static TestGame CreateNeighbour(TestGame game, StagedDatagrams network, string role)
    {
        var neighbour = new TestGame(connect: options => options with { BindDatagramSocket = network.Machine(3) });
        neighbour.OpenScene(new ServerDetectionScene());
        Run.For(1, neighbour);
        neighbour.Tap(role);
        // The neighbour advances one frame with each frame of the game's detection scene and
        // stands still elsewhere. The handler must be in place before that scene loads.
        game.OnSceneLoaded += scene => (scene as ServerDetectionScene)?.Add(new EachFrame(Step));
        return neighbour;

        void Step()
        {
            Run.Frames(1, neighbour);
            // Joins the first row that is shown, or does nothing while the list is empty. Dialogs
            // are accepted, as they would otherwise block the neighbour for good.
            if (neighbour.Top is ServerDetectionLayer list)
                list.Root.Tree().OfType<ServerDisplayButton>().FirstOrDefault(row => row.IsShown)?.OnPress?.Invoke();
            else if (neighbour.Top is DialogLayer dialog)
                dialog.OnOk();
        }
    }

    /// <summary>
    /// Gives the concrete types, so a derived screen does not count as its base.
    /// </summary>
    private static IEnumerable<Type> ActiveTypes(TestGame game)
        => game.Scene.FindAll<Component>().Where(component => component.IsActive).Select(component => component.GetType());

    private static void Follow(string[] way, TestGame game, Monkey monkey)
    {
        // An empty way must not lead back to the main menu first: the step before the round may
        // have put the game elsewhere, such as into a match.
        if (way.Length == 0)
            return;
        AssertWayBackToMainMenu(game, monkey);
        // Earlier rounds may have used up energy, and too little of it could bar the way.
        game.Energy.SetEnergy(20);
        foreach (var text in way)
        {
            // Gives a text up to 8 times 30 frames to appear, and goes on as soon as it does.
            for (var waits = 0; waits < 8 && !game.Shows(text); waits++)
                monkey.Wait(frames: 30);
            // The way ends early where a prompt has come up unasked, or a gift has been taken.
            if (!game.Navigation.IsFree || !game.Shows(text))
                return;
            var button = game.Find(text);
            // The text may belong to a label within a button, but only a Control can take the
            // focus, so the nearest one above it is used.
            game.TabTo(button as Control ?? button.FindParent<Control>()!);
            game.Press(Key.Enter);
            monkey.Wait(frames: 45);
        }
    }

    private static void AssertTopScreenIsInCharge(TestGame game)
    {
        var navigation = game.Navigation;
        // Only outside the menus may there be no layer on top.
        if (game.Top is not UILayer top)
        {
            Assert.IsNotAssignableFrom<MenuNavigation>(navigation);
            return;
        }
        Assert.True(top is { IsEntered: true, IsActive: true }, $"{top} is on top, but not entered.");
        var screens = navigation.Children.OfType<UILayer>().Select(layer => layer.Root).ToHashSet();
        // The last root that belongs to a layer of this navigation must be the top screen's. Other
        // roots are passed over.
        Assert.Same(top.Root, game.Ui.Roots.Last(screens.Contains));
        // None is allowed, but two would mean that a covered screen has not been hidden.
        var shownScreens = navigation.Children.OfType<MenuScreen>()
            .Count(screen => screen is { IsActive: true, Root.Children: [{ IsVisible: true }] } and not GameScreen);
        Assert.True(shownScreens <= 1, $"Two screens show under {top}.");
    }

    private static void AssertWayBackToMainMenu(TestGame game, Monkey monkey)
    {
        // Random input may have left keys or the pointer held down, which would disturb the steps
        // back.
        game.Input.PostReleaseOfAll();
        for (var step = 0; step < 100 && !IsAtRest(game); step++)
            monkey.StepBack();

        Assert.True(IsAtRest(game), $"Stuck at {game.Top} in {game.Scene}: {string.Join(" | ", game.ShownTexts)}");
        // A history of 1 means that no screen is left over below the main menu.
        Assert.Equal((1, HeaderType.CoinsCashEnergy), (game.Menu!.HistorySize, game.Menu.GetActiveHeaderType()));
        Assert.Equal(game.Top, Assert.Single(game.Menu.Children, child => child is UILayer { IsActive: true }));
        Assert.True(game.Menu.EnableEscape);
        Assert.False(game.Clock.TimeScale.IsStopped);
    }

    /// <summary>
    /// The main menu on top is not enough: navigation may still be busy, or a training tutorial may
    /// be running over it.
    /// </summary>
    private static bool IsAtRest(TestGame game)
        => game.Top is MainMenuLayer && game.Navigation.IsFree && game.Scene.Find<TrainingTutorialManager>() is null;
}
