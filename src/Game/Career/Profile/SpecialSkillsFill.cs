namespace Vantaro;

/// <summary>How far the player has come through the skill challenges.</summary>
public sealed class SpecialSkillsFill(Game game) : Bar(Boxes.GoldFill)
{
    public void UpdateFill() => Fill = game.Challenges.PercentPassed();
}
