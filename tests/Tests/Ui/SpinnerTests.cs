/*
 * Checks that a spinning reel comes to rest on the right flag or picture, and that received
 * pictures are refused when too large or broken. CannedNetwork stands in for the server and can
 * hold its answers back, which puts the arrival of a picture after the stop. The reel already
 * spins when a test begins.
 */
namespace Vantaro.Tests;

public sealed class SpinnerTests : IDisposable
{
    private const string Address = "pictures/3.png";

    private readonly CannedNetwork network = new();
    private readonly TestGame game;
    private readonly UISpinner reel;

    public SpinnerTests()
    {
        game = network.CreateGame().ShowPictures();
        reel = new UISpinner(game) { ChangeDuration = 0.2f };
        game.Scene.Add(new WidgetView(reel.Sized(190, 130)));
        reel.StartSpinning();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_reel_ends_its_step_takes_one_slow_step_and_stops_on_the_flag_when_pictures_are_off()
    {
        game.Config.Change<ConfigBase>(config => config with { UseProfilePictureInMultiplayer = false });
        Run.For(0.1f, game);

        // The index runs past the last country and wraps round to flag 12. The stop comes halfway
        // through a step of 0.2 seconds; the slow step that follows is still under way at 0.65 and
        // over at 0.8.
        reel.StopSpinWithSprite(GameConstants.Countries.Length + 12, Address);
        Assert.Null(reel.TextureRequest);
        Run.For(0.55f, game);
        Assert.True(reel.IsSpinning);
        Run.For(0.15f, game);

        Assert.Equal((false, GameConstants.CountryForFlag(12).SpriteName), (reel.IsSpinning, reel.Shown.SpriteName));
    }

    [Theory]
    [InlineData(1024, 100, true)]
    [InlineData(1025, 100, false)]
    [InlineData(64, TextureRequest.LargestBytes + 1, false)]
    [InlineData(64, 23, false)] // cut off in its header
    public void A_picture_that_comes_after_the_stop_replaces_the_flag_unless_it_is_too_large(int side, int length, bool isShown)
    {
        network.IsHolding = true;
        network.Answer = _ => CannedNetwork.Png(side, length);
        reel.StopSpinWithSprite(12, Address);
        // Long enough for the reel to stop on the flag while the answer is held.
        Run.For(1, game);

        network.Release();
        Run.Frames(2, game);

        Assert.Equal(isShown, reel.Shown.Texture is not null);
    }

    /// <summary>
    /// The height stands before the width: 00C8 is 200 and 012C is 300. In the second row the
    /// height 0401 is 1025, one above the limit.
    /// </summary>
    [Theory]
    [InlineData("FFD8 FFE00004AAAA FFC0001108 00C8 012C 03", 300)]
    [InlineData("FFD8 FFE00004AAAA FFC0001108 0401 012C 03", null)]
    [InlineData("FFD8 FFE0FFFFAAAA FFC0001108 00C8 012C 03", null)] // a length beyond the file's end
    public void A_jpegs_size_is_read_from_its_header(string hex, int? width)
        => Assert.Equal(width, ReceivedImage.From(Convert.FromHexString(hex.Replace(" ", "")))?.Width);
}
