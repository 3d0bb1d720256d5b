/*
 * Builds the screen that lists the configured players in a scrolling grid, with a button that
 * resets the user's own progress. Each row is a card that carries its player's index, and a press
 * on it loads a match made from that index. The bench at the end shows the layer over a hall.
 */
namespace Vantaro.Workbench;

/// <summary>The whole roster. A row starts one set against its player, which counts for no career.</summary>
public sealed class PlayerListLayer : UILayer
{
    protected override Widget Build()
    {
        // The index is what later picks the opponent, so sort or filter only after it has been
        // taken here.
        var rows = Game.Config.Get<PlayerDB>().Players.Select((player, index) => new PlayerListItem(Game, player, index));
        return new Widget
        {
            new Veil(),
            new Label("PLAYERS", TextStyles.Title, Align.Start).At(24, 20, 600, 58, Hang.TopLeft),
            new ResetStatsButton(Game).At(724, 20, 300, 56, Hang.TopRight),
            new ScrollView(new Grid(3, 12).Padded(12, 12).With(rows)).At(12, 92, 1024, 616, Hang.Tall),
        };
    }
}

public sealed class PlayerListItem : Card
{
    /// <summary>
    /// The press is handed to the base as a closure over the index, and runs only when the card is
    /// used.
    /// </summary>
    public PlayerListItem(Game game, TournamentPlayer player, int index)
        : base(() => game.ScreenNavigation.LoadMatch(MatchParams.CreateAgainst(game, index)))
    {
        var flag = new Sprite().Sized(48, 34);
        GameConstants.SetFlag(flag, player.Flag);
        Size = new(0, 64);
        Add(new Row(14)
        {
            new Label($"{index}", TextStyles.Body()).Sized(32, 0),
            flag,
            new Label(player.PlayerName, TextStyles.Display(28), Align.Start).Growing(),
        }.Padded(16, 0));
    }
}

/// <summary>Wipes coins, skills and attributes, without a question.</summary>
public sealed class ResetStatsButton(Game game) : Button("Reset my stats", kind: ButtonKind.Red)
{
    /// <summary>
    /// Coins and stats are kept in two places, so both are cleared before the base handles the
    /// press.
    /// </summary>
    protected override void OnPressed()
    {
        game.PlayerSettings.Model.Coins = 0;
        game.Stats.ResetAllStats();
        base.OnPressed();
    }
}

public sealed class PlayerListBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        game.Scene.Add(new NavigationManager(new PlayerListLayer()));
    }
}
