/*
 * Runs the career screen around the map. Build creates the portraits, the map and what stands on
 * it once; Init then reads the career at every enabling and after the debug actions. Init ends in
 * one of two ways: StandAtCurrentStage places the figure at once, or the task WalkTo leads it
 * there from the stage before and then calls StandAtCurrentStage itself. A press on a stage comes
 * back through Open, which picks the dialog to show. PlayEntrance leaves a flag for the next Init
 * that decides whether the map scrolls.
 */
namespace Vantaro;

/// <summary>A wish for the team screen.</summary>
public sealed record MyTeamRequest : ScreenRequest;

/// <summary>The career screen: the map with the player's figure at the current stage, the level, and the next match.</summary>
public sealed class PlayerCareerLayer() : MenuScreen("Career")
{
    private const int CoinsAfterReset = 25;
    private const float SecondsBeforeWalk = 0.5f;
    private const float HeaderHeight = 84;
    private const float TurnRadians = 0.35f;

    private readonly StarRankControl rank = new();
    /// <summary>
    /// Empty until Build has run; Init and the methods after it rely on these.
    /// </summary>
    private CharacterPortrait player = null!;
    private CharacterPortrait coach = null!;
    private NextMatchDisplay nextMatch = null!;
    private Button lessons = null!;
    /// <summary>
    /// Written by PlayEntrance and used up by Init, so it holds for one Init only.
    /// </summary>
    private bool keepsScrollPosition;

    public CareerMap Map { get; private set; } = null!;
    public MapFigure Figure { get; private set; } = null!;
    public CoachMessageBoard CoachBoard { get; private set; } = null!;

    /// <summary>Set at the end of the first visit, for a player who came in through a promotion.</summary>
    public bool ShouldShowFreeAppWelcome { get; set; }

    /// <summary>Reads the career anew. When a win has just opened a stage, the figure goes there.</summary>
    public void Init()
    {
        // A walk that is still under way would go on moving the figure and fight with the placing
        // below.
        StopTasks();
        App.Clock.TimeScale.Reset();
        rank.UpdateDisplay();
        nextMatch.Init();
        nextMatch.IsVisible = !Game.Career.IsComplete;
        // The first win opens them as a side stage. Who has skipped them may need them before that.
        lessons.IsVisible = Game.Career.MaxStageReached == 0;
        player.Dress(Game.Outfits.Player);
        Figure.PlayerName = Game.PlayerSettings.GetName();
        // A player who returns finds the map where it was left; otherwise it jumps to the current
        // stage.
        if (!keepsScrollPosition)
            Map.ScrollTo(Map.Current, Align.Center, atOnce: true);
        keepsScrollPosition = false;

        var current = Game.Career.CurrentStage.Index;
        // TakeOpenedStage is called whatever the current stage is. The walk starts from the stage
        // before, so stage 0 can't have one.
        if (Game.Stages.TakeOpenedStage() == current && current > 0)
            StartTask(WalkTo(current));
        else
            StandAtCurrentStage();
    }

    public void StartTutorial()
    {
        var navigation = Game.ScreenNavigation;
        var setUp = MatchParams.CreateTutorialParams(Game);
        // Has to be set before the match loads, so that the tutorial leads back to the career
        // screen.
        setUp.WayOut = () => navigation.LoadMain(MenuParams.ShowScreen.Career);
        navigation.LoadMatch(setUp);
    }

    protected override Widget Build()
    {
        // The portraits come first because the figure and the coach's board are built from their
        // textures.
        player = Add(new CharacterPortrait(Game, Game.Outfits.Player, PortraitFraming.Whole, 170, 214, Gesture.RacketUp));
        coach = Add(new CharacterPortrait(Game, Game.Outfits.Coach, PortraitFraming.Head, 88, 88));
        coach.Character.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -TurnRadians);
        Figure = new MapFigure(player.Texture);
        CoachBoard = new CoachMessageBoard(Game, coach.Texture);
        Map = new CareerMap(Game, Open);
        // These lie on the map's board, so they share the coordinates that FeetAt and the buttons'
        // frames use.
        Map.Board.With(Add(new FriendProfileDisplayController(Map)).Markers, Figure, CoachBoard);
        nextMatch = new NextMatchDisplay(Game);
        lessons = new Button("Lessons", StartTutorial, ButtonKind.Navy, "help") { TextSize = 26 };
        // The map comes first, so that the veils and the header lie over its upper edge. The first
        // veil is 1 taller than the header to overlap the fading one below it.
        return new Widget
        {
            Map.At(0, HeaderHeight, 1280, 720 - HeaderHeight, Hang.Wide | Hang.Tall),
            new Veil(1).At(0, 0, 1280, HeaderHeight + 1, Hang.Top | Hang.Wide),
            new Veil(new BoxStyle(Palette.Night, Color.Clear)).At(0, HeaderHeight, 1280, 64, Hang.Top | Hang.Wide),
            new ScreenHeader(),
            Add(rank).Plate.At(96, 16, 318, 64, Hang.TopLeft),
            nextMatch.At(430, 16, 276, 64, Hang.TopLeft),
            lessons.At(1090, 660, 166, 48, Hang.BottomRight),
            Game.ConfigBase.Debug ? DebugButtons() : new Widget(),
        };
    }

    protected override void OnEnable() => Init();

    protected override void OnEnter()
    {
        // The player's portrait is live only between OnEnter and OnLeave.
        player.IsLive = true;
        // Read before the flag is cleared. The flag goes even when there is no message, so the
        // welcome can't turn up at a later visit.
        var welcomes = ShouldShowFreeAppWelcome && Game.ConfigBase.PromotionMessage.Length > 0;
        ShouldShowFreeAppWelcome = false;
        if (welcomes)
            Game.Dialog.ShowOk("欢迎!", Game.ConfigBase.PromotionMessage, "Ok");
    }

    protected override void OnLeave() => player.IsLive = false;

    protected override void LateUpdate()
    {
        player.FitTo(MapFigure.PortraitSize);
        coach.FitTo(CoachMessageBoard.PortraitSize);
    }

    /// <summary>The map itself is there at once, since no hall stands behind it.</summary>
    protected internal override void PlayEntrance(Arrival arrival)
    {
        // Must come before the Init it is meant for, which clears it again.
        keepsScrollPosition = arrival == Arrival.Returned;
        Map.Board.SlideIn(new Vector2(0, 24));
        rank.Plate.SlideIn(new Vector2(0, -24));
        nextMatch.SlideIn(new Vector2(0, -24), delay: 0.04f);
    }

    private void Open(StageDefinition stage)
    {
        // Comes before the other cases, so a cup without a team asks for one as well instead of
        // opening.
        if (Game.FriendProfiles.LacksTeamFor(stage))
            AskForTeam();
        else if (stage.HasSubStages)
            Navigation.Layer<TournamentLayer>().Show(stage);
        else
            Navigation.Layer<PlayerCareerDialog>().Show(stage, () => Game.Stages.Play(stage));
    }

    private void AskForTeam()
        => Game.Dialog.ShowYesNo("Get Team Mates!", "You need team mates to unlock this event! Create a team?", "My Team", "Later", yes =>
        {
            // Closes for either answer, and before the team screen is asked for.
            Game.Dialog.Close();
            if (yes)
                Navigation.Open(new MyTeamRequest());
        });

    /// <summary>
    /// The resting state of the screen, reached directly from Init or at the end of a walk. It
    /// refreshes the map without holding the current stage back, so a newly opened one now shows
    /// its open face.
    /// </summary>
    private void StandAtCurrentStage()
    {
        var stage = Game.Career.CurrentStage;
        var feet = Map.FeetAt(stage.Index);
        Map.Refresh();
        Figure.StandAt(feet);
        // Turns the figure from its feet towards the middle of the stage's button.
        TurnTowards(Map.Current.Frame.Center.X - feet.X);
        player.Character.Motion.Act(Game.Career.IsComplete ? Gesture.Triumph : Gesture.RacketUp);
        // A completed career replaces the coach's words for the stage. An empty text hides the
        // board.
        var message = Game.Career.IsComplete ? WordToChampion() : stage.CoachSays;
        if (message.Length > 0)
            CoachBoard.Show(message, Map.Current.Frame.Center);
        else
            CoachBoard.Hide();
    }

    private string WordToChampion()
    {
        // Adds up what is lacking from a full row over the map's stages and the challenge skills.
        // One stage lacking 1 star and one skill lacking 2 make 3.
        var missing = Map.Buttons.Sum(button => StarRow.Length - Game.Career.StarsOf(button.Stage))
            + Game.Challenges.Tree.Skills.Sum(item => StarRow.Length - Game.Challenges.RunOf(item).Stars);
        return missing > 0
            ? $"You are world champion, [name]! Stars still to win: {missing}."
            : "World champion with every star, [name]! I am proud of you.";
    }

    /// <summary>
    /// Needs a stage of at least 1. Up to the first wait it sets the scene as it was before the
    /// win: new stage held back, map and figure at the previous one. Then it walks, lighting the
    /// way in step with the figure.
    /// </summary>
    private IEnumerator<Wait> WalkTo(int stage)
    {
        var (from, to) = (Map.FeetAt(stage - 1), Map.FeetAt(stage));
        Map.Refresh(holdsCurrentBack: true);
        Map.ScrollTo(Map.Buttons[stage - 1], Align.Center, atOnce: true);
        CoachBoard.Hide();
        Figure.StandAt(from);
        TurnTowards(to.X - from.X);
        player.Character.Motion.Act(Gesture.Cheer);
        // The task may start before the screen has fully come in, and the walk would then be
        // partly missed.
        yield return Wait.Until(() => IsEntered);
        yield return Wait.RealSeconds(SecondsBeforeWalk);

        Map.ScrollTo(Map.Current, Align.Center);
        // Distance over speed: 240 units at a speed of 120 take 2 seconds.
        var seconds = Vector2.Distance(from, to) / Game.Config.Get<CareerMapConfig>().WalkSpeed;
        // Counts real time, so the clock's time scale doesn't change the walk. The loop ends
        // without drawing a share of 1; StandAtCurrentStage below sets the exact end.
        for (var share = 0f; share < 1; share += App.Clock.RealDelta / seconds)
        {
            Figure.Hop(from, to, share);
            Map.LightWay(stage, share);
            yield return Wait.NextFrame;
        }

        StandAtCurrentStage();
        // Follows the refresh in StandAtCurrentStage, so it is the open face that pops up.
        Map.Current.Pop(0.55f, 0.4f);
        App.Audio.Play("unlock");
    }

    /// <summary>
    /// Only the sign of the distance counts: any positive side turns by -0.35 radians, about 20
    /// degrees, any negative one by as much the other way, and 0 faces forward.
    /// </summary>
    private void TurnTowards(float side)
        => player.Character.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -Math.Sign(side) * TurnRadians);

    private Row DebugButtons() => new Row(12, Align.End)
    {
        new Button("Pass stage", PassStage, ButtonKind.Navy).Sized(0, 52),
        new Button("Reset career", ResetCareer, ButtonKind.Red).Sized(0, 52),
    }.At(676, 656, 400, 56, Hang.BottomRight);

    private void PassStage()
    {
        if (Game.Career.IsComplete)
            return;
        // The upper bound is excluded, so this gives 1 or 2 stars.
        Game.Career.GetStageScore(Game.Career.CurrentStage.StageId).Stars = Game.Random.Next(1, 3);
        Game.Career.ScoreDAO.MaxStageReached++;
        // Redraws the screen from the changed career.
        Init();
    }

    private void ResetCareer()
    {
        // Level, scores and running cups are emptied together before the save, so no old stars or
        // half-played runs remain beside a level of 0.
        Game.Career.ScoreDAO.MaxStageReached = 0;
        Game.Career.ScoreDAO.StageScores.Clear();
        Game.Career.ProgressDAO.StageProgress.Clear();
        Game.Career.Save();
        // Coins belong to the player's settings and need a save of their own.
        Game.PlayerSettings.Model.Coins = CoinsAfterReset;
        Game.PlayerSettings.Save();
        Init();
    }
}
