/*
 * Builds the texts for a stage's aims from its rules and the stars concerned. Of describes the
 * next step from the stars the player has now, while TermsFor describes a given star whether or
 * not it is won. Both draw their numbers from NextThreshold, and nothing is stored.
 */
namespace Vantaro;

/// <summary>Puts into words what a stage asks for next.</summary>
public static class StageGoal
{
    public static string Of(Game game, StageDefinition stage)
    {
        var rules = stage.GameParams;
        var stars = game.Career.StarsOf(stage);
        // Only the last arm looks up an opponent; tutorials and drills do without one.
        return stage.Type switch
        {
            StageType.Tutorial => game.SettingsUI.GetString("Career.Dialog.TutorialTitle") ?? "",
            StageType.HitTargets => HitTargets(rules, stars),
            StageType.ReturnBalls => ReturnBalls(rules, stars),
            _ => Challenge(rules, stars, rules.GetOpponent(game).PlayerName),
        };
    }

    /// <summary>What it takes to earn so many stars, in a few words.</summary>
    public static string TermsFor(StageDefinition stage, int stars)
    {
        // NextThreshold counts stars already held, hence the minus one: for the second star it
        // gets 1 and returns PointDifferenceTwoStars.
        var threshold = NextThreshold(stage.GameParams, stars - 1);
        // Sub-stages are tested first, so a tournament gets its own wording whatever its type.
        return stage switch
        {
            { HasSubStages: true } => stars == 1 ? "Win the final" : $"Earn {threshold} in all rounds",
            { Type: StageType.HitTargets } => $"Hit {threshold} targets",
            { Type: StageType.ReturnBalls } => $"A rally of {threshold} hits",
            _ => stars == 1 ? "Win the match" : $"Win by {threshold} points",
        };
    }

    /// <summary>
    /// Takes the stars held, not the star sought. From 2 upwards it stays at the last threshold, so
    /// callers with 3 stars need their own text.
    /// </summary>
    private static int NextThreshold(GameParameters rules, int stars) => stars switch
    {
        0 => rules.PointDifferenceOneStars,
        1 => rules.PointDifferenceTwoStars,
        _ => rules.PointDifferenceTreeStars,
    };

    private static string HitTargets(GameParameters rules, int stars)
        => stars < 3 ? $"获得 {NextThreshold(rules, stars)}个星星以完成关卡!" : "主宰比赛!";

    private static string ReturnBalls(GameParameters rules, int stars) => stars switch
    {
        0 => $"Return the ball at least {NextThreshold(rules, stars)} times to complete this level!",
        1 => $"Return the ball at least {NextThreshold(rules, stars)} times for two stars!",
        2 => $"Return the ball at least {NextThreshold(rules, stars)} times for tree stars!",
        _ => "Ball Returns Dominated!",
    };

    private static string Challenge(GameParameters rules, int stars, string opponent) => stars switch
    {
        0 => $"击败 {opponent} 以获胜!",
        1 or 2 => $"击败 {opponent} 并获得 {NextThreshold(rules, stars)} 颗星星以获胜!",
        _ => $"{opponent} 主宰比赛了!",
    };
}
