namespace Vantaro.Workbench;

/// <summary>A scripted person with some skill and equipment plays points against a player of the roster, with nothing to be seen.</summary>
/// <param name="Spread">Of the timing, in seconds.</param>
/// <param name="Skill">The level of attack and of defence.</param>
/// <param name="Items">The number of the racket and of the shoes, from 1.</param>
public sealed record Trial(string Opponent, float Spread, int Skill, int Items)
{
    private const float FrameSecondsBetweenPoints = 0.1f;

    /// <summary>A point that takes this long will never end.</summary>
    private const float StuckSeconds = 600;

    public float FrameSeconds { get; init; } = ScratchGame.FrameSeconds;

    /// <summary>Changes the person's habits, or anything else of the game, before the first serve.</summary>
    public Action<ScriptedPlayer>? Prepare { get; init; }

    /// <summary>With the skills and equipment that are usual in a group of the career, counted from 1.</summary>
    public static Trial InKit(int group, string opponent, float spread) => new(opponent, spread, 2 * (group - 1), group);

    public TrialCount Play(int points, int seed = 1)
    {
        using var game = new ScratchGame(seed);
        var match = Open(game, seed);
        var count = game.Scene.Add(new TrialCount(match));
        while (count.Points < points)
        {
            game.Frame(match.Ui.TextMessagesDisplay.IsShowing ? FrameSecondsBetweenPoints : FrameSeconds);
            if (game.Clock.RealTime - count.LastPointTime > StuckSeconds)
                throw new InvalidOperationException($"The match stands still after {count.Points} points.");
        }
        return count;
    }

    private TableTennisMatchController Open(Game game, int seed)
    {
        Equip(game);
        var roster = game.Config.Get<PlayerDB>().Players;
        var setUp = MatchParams.CreateAgainst(game, roster.IndexOf(roster.First(player => player.PlayerName == Opponent)));
        (setUp.GamesToWinMatch, setUp.SkipsIntro) = (int.MaxValue, true);
        var script = game.Scene.Add(new ScriptedPlayer(seed) { TimingSpread = Spread });
        Prepare?.Invoke(script);

        var match = game.Scene.Add(new TableTennisGameStartScript(loadArena: false)).StartMatch(setUp);
        game.Frame(FrameSeconds);
        match.GetAvatar(0).Body.IsEnabled = match.GetAvatar(1).Body.IsEnabled = false;
        match.Ui.IsShown = false;
        return match;
    }

    private void Equip(Game game)
    {
        game.PlayerSettings.SetUsedItem(ItemType.Racket, $"paddle{Items}");
        game.PlayerSettings.SetUsedItem(ItemType.Shoe, $"shoe{Items}");
        foreach (var skill in (SkillType[])[SkillType.进攻, SkillType.防守])
        {
            while (game.Stats.GetSkillValue(skill) < Skill)
                game.Stats.UpdateSkill(1, skill);
        }
    }
}
