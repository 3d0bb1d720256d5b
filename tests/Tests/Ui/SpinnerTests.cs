using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantaro.Tests;

public sealed class SpinnerTests : IDisposable
{
    private readonly TestGame game = new(connect: options => options with { HttpHandler = new SocketsHttpHandler() });
    private readonly TcpListener server = new(IPAddress.Loopback, 0);
    private readonly UISpinner reel;

    public SpinnerTests()
    {
        server.Start();
        reel = new UISpinner(game) { ChangeDuration = 0.2f };
        game.Scene.Add(new WidgetView(reel.Sized(190, 130)));
        reel.StartSpinning();
    }

    private string Address => $"http://{server.LocalEndpoint}/face.png";

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Fact]
    public void The_reel_ends_its_step_takes_one_slow_step_and_stops_on_the_flag_when_pictures_are_off()
    {
        game.Config.Change<ConfigBase>(config => config with { UseProfilePictureInMultiplayer = false });
        Run.For(0.1f, game);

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
    [InlineData(64, PictureDownload.LargestBytes + 1, false)]
    [InlineData(64, 23, false)] // cut off in its header
    public async Task A_picture_that_comes_after_the_stop_replaces_the_flag_unless_it_is_too_large(int side, int length, bool isShown)
    {
        reel.StopSpinWithSprite(12, Address);
        var request = reel.TextureRequest!;
        Run.For(1, game);

        await Serve(Png(side, length), request);
        Run.Frames(1, game);

        Assert.Equal(isShown, reel.Shown.Texture is not null);
    }

    [Fact]
    public async Task No_address_reaches_a_file_of_this_machine()
    {
        var file = Path.Combine(game.DataFolder, "face.png");
        await File.WriteAllBytesAsync(file, Png(64, 100));

        foreach (var address in new[] { file, new Uri(file).AbsoluteUri, "ftp://localhost/face.png", "no address" })
            Assert.Null(await PictureDownload.FetchAsync(game.Options.HttpHandler, address));
    }

    [Theory]
    [InlineData("FFD8 FFE00004AAAA FFC0001108 00C8 012C 03", 300)]
    [InlineData("FFD8 FFE00004AAAA FFC0001108 0401 012C 03", null)]
    [InlineData("FFD8 FFE0FFFFAAAA FFC0001108 00C8 012C 03", null)] // a length beyond the file's end
    public void A_jpegs_size_is_read_from_its_header(string hex, int? width)
        => Assert.Equal(width, ReceivedImage.From(Convert.FromHexString(hex.Replace(" ", "")))?.Width);

    private static byte[] Png(int side, int length)
    {
        var file = new byte[Math.Max(length, 24)];
        Convert.FromHexString("89504E470D0A1A0A0000000D49484452").CopyTo(file, 0);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), side);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), side);
        return file[..length];
    }

    /// <summary>Names no length, so the limit must hold while the file is read.</summary>
    private async Task Serve(byte[] file, Task request)
    {
        using var client = await server.AcceptSocketAsync();
        await client.ReceiveAsync(new byte[4096]);
        try
        {
            await client.SendAsync((byte[])[.. Encoding.ASCII.GetBytes("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n"), .. file]);
            client.Shutdown(SocketShutdown.Send);
        }
        catch (SocketException)
        {
            // The game hangs up on a file that is too long.
        }
        await request;
    }
}
