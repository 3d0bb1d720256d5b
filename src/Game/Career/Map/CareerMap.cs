namespace Vantaro;

/// <summary>The ladder as a map that scrolls up and down: lands, the way through them, and a button for each stage.</summary>
public sealed class CareerMap : ScrollView
{
    private const float FeetAboveLine = 54;
    private const float FeetBesideStage = 36;

    private readonly Game game;
    private readonly MapLayout layout;
    private readonly List<PlayerCareerButton> buttons = [];
    private readonly List<StageGroupLine> groupLines = [];
    private readonly List<MapLand> lands = [];

    /// <summary>For each button, the lines that lead to it from the stage before.</summary>
    private readonly List<MapLine[]> ways = [];

    private readonly StageMarker marker;
    private float shownHeight;

    public CareerMap(Game game, Action<StageDefinition> onOpen) : base(new Widget())
    {
        this.game = game;
        var config = game.Config.Get<CareerMapConfig>();
        layout = new MapLayout(Ladder, config);
        marker = new StageMarker(config);

        for (var group = 0; group < Ladder.StageGroups.Length; group++)
            AddGroup(group, config);
        foreach (var stage in Ladder.Stages.Concat(Ladder.OptionalStages))
            AddStage(stage, onOpen);

        Board.Sized(MapLayout.BoardWidth, layout.Height).With(ways.SelectMany(way => way)).With(groupLines).With(marker).With(buttons);
        Content.Sized(0, layout.Height).With(new Column(0).With(Enumerable.Reverse(lands)), Board);
    }

    /// <summary>Holds all that has a place on the map.</summary>
    public Widget Board { get; } = new();

    /// <summary>Those of the ladder in their order, then those of the side stages.</summary>
    public IReadOnlyList<PlayerCareerButton> Buttons => buttons;

    public PlayerCareerButton Current => buttons[game.Career.CurrentStage.Index];

    protected override Edges ClipFade => default;

    private PlayerCareerStages Ladder => game.Career.Ladder;

    /// <summary>Reads the career anew.</summary>
    /// <param name="holdsCurrentBack">The current stage and the way to it still look closed.</param>
    public void Refresh(bool holdsCurrentBack = false)
    {
        for (var index = 0; index < buttons.Count; index++)
        {
            var isHeldBack = holdsCurrentBack && buttons[index] == Current;
            buttons[index].Init(isHeldBack);
            ShowWay(index, buttons[index].IsEnabled && !isHeldBack);
        }
        marker.Place = new Place(Current.Footprint.Grown(10));
        marker.IsVisible = !holdsCurrentBack && game.Career.IsCurrent(Current.Stage);
    }

    /// <summary>Opens a share of the way that leads to a stage of the ladder.</summary>
    public void LightWay(int stage, float share)
    {
        var way = ways[stage];
        for (var index = 0; index < way.Length; index++)
            way[index].Lit = Math.Clamp(share * way.Length - index, 0, 1);
    }

    /// <summary>Where the player stands at a stage of the ladder: on its group's ground, on the side that the way comes from.</summary>
    public Vector2 FeetAt(int stage)
    {
        var frame = buttons[stage].Frame;
        var side = ways[stage] is [.., var last] && last.From.X > last.To.X ? 1 : -1;
        var group = Ladder.StageGroups.LastOrDefault(group => group.Position.Y <= Ladder.Stages[stage].Position.Y, Ladder.StageGroups[0]);
        return new Vector2(frame.Center.X + side * (frame.Width / 2 + FeetBesideStage), layout.ToBoard(group.Position).Y - FeetAboveLine);
    }

    /// <summary>A window of another shape shows more or less of the map. The current stage must not slip out of it.</summary>
    protected override void Update(float seconds)
    {
        base.Update(seconds);
        if (shownHeight > 0 && Math.Abs(shownHeight - Bounds.Height) > 1)
            ScrollTo(Current, Align.Center, atOnce: true);
        shownHeight = Bounds.Height;
    }

    private void AddGroup(int index, CareerMapConfig config)
    {
        var groups = Ladder.StageGroups;
        var line = layout.ToBoard(groups[index].Position).Y;
        var isLast = index == groups.Length - 1;
        var height = isLast ? line : line - layout.ToBoard(groups[index + 1].Position).Y;
        groupLines.Add(new StageGroupLine(groups[index], layout, isLast ? 0 : height));
        lands.Add(new MapLand(config.Lands.AtClamped(index), height, index == 0 ? config.RoomBelow : 0));
    }

    private void AddStage(StageDefinition stage, Action<StageDefinition> onOpen)
    {
        var before = stage.IsOptional ? ButtonOf(Ladder.GetStage(stage.PrevStage)) : buttons.LastOrDefault();
        var entrance = Ladder.GetGroup(stage.PrevGroup);
        var color = (stage.IsOptional ? null : entrance?.Color) ?? before?.ButtonActiveColor ?? Palette.Blue;
        var center = layout.ToBoard(stage.Position);

        var way = new List<MapLine>();
        if (before is not null && !stage.IsOptional && Ladder.GetGroup(before.Stage.NextGroup) is { } exit)
            way.Add(new MapLine(before.Frame.Center, layout.ToBoard(exit.Position), before.ButtonActiveColor));
        if ((entrance is null ? before?.Frame.Center : layout.ToBoard(entrance.Position)) is { } start)
            way.Add(new MapLine(start, center, color));

        ways.Add([.. way]);
        buttons.Add(new PlayerCareerButton(game, stage, center, color, onOpen));
    }

    private PlayerCareerButton? ButtonOf(StageDefinition stage) => buttons.Find(button => button.Stage.StageId == stage.StageId);

    private void ShowWay(int index, bool isOpen)
    {
        LightWay(index, isOpen ? 1 : 0);
        if (buttons[index].Stage is not { IsOptional: false, PrevGroup: >= 0 and var group })
            return;
        groupLines[group].SetOpen(isOpen);
        lands[group].IsOpen = isOpen;
    }
}
