namespace Vantaro;

/// <summary>What a won match has brought. All of it is granted and saved already.</summary>
/// <param name="ActiveStars">Earned this time: in the match, or with a tournament's last match in the whole run.</param>
/// <param name="NewStars">By how many the stage's best has risen.</param>
public readonly record struct StageReward(int ActiveStars, int NewStars, int Coins);
