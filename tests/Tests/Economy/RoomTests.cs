/*
 * Looks up the K factor for a rating and a number of matches: several ranges may fit, and then
 * priority decides.
 */
namespace Vantaro.Tests;

public sealed class RoomTests
{
    [Theory]
    [InlineData(1200, 9, 48)]
    [InlineData(2500, 0, 48)]    // the higher priority wins
    [InlineData(1200, 10, 24)]
    [InlineData(2000, 10, 16)]
    [InlineData(20000, 10, 24)]  // nothing fits: the default
    public void Ratings_move_fast_at_first_and_slowly_at_the_top(float rating, int matches, float k)
    {
        using var game = new TestGame();
        Assert.Equal(k, game.Config.Get<MultiplayerRooms>().GetKFactorRange(rating, matches)?.K);
    }
}
