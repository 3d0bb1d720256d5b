/*
 * Takes 120 random steps with two devices of one account, then lets both sync undisturbed and
 * compares them. Act carries out a step and Answer settles the question which version goes on. The
 * set owed is the test's own record of what must survive: Act adds to it, Answer strikes off what
 * a choice gives up. A seed fixes the test's own choices, so a failing run can be repeated.
 */
namespace Vantaro.Tests;

/// <summary>Two devices play, are closed or killed, lose replies and their server, and choose at random.</summary>
public sealed class CloudFuzzTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly Device[] devices;

    /// <summary>Every deed that was done, less those of a version that the player turned down.</summary>
    private readonly HashSet<string> owed = [];

    /// <summary>
    /// Changed by SwitchServer alone, which thereby never stops or starts the server twice in a
    /// row.
    /// </summary>
    private bool isServerDown;

    public CloudFuzzTests()
    {
        // The order matters: the first device creates the account that the second one joins.
        devices = [new Device(server).LogIn(isNew: true), new Device(server, seed: 2).LogIn(choice: "Cloud")];
    }

    public void Dispose()
    {
        Array.ForEach(devices, device => device.Dispose());
        server.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_progress_is_lost_but_what_the_player_turns_down_and_both_end_equal(int seed)
    {
        var random = new Random(seed);
        for (var step = 0; step < 120; step++)
            Act(devices[random.Next(2)], random, $"deed {step}");

        SwitchServer(isDown: false);
        // One round is not enough: what the second device sends in it reaches the first at its
        // next start.
        for (var round = 0; round < 2; round++)
        {
            foreach (var device in devices)
            {
                device.Http.Fault = NetworkFault.None;
                device.Start();
                Answer(device, random);
            }
        }

        Assert.Equal(devices[0].Deeds, devices[1].Deeds);
        // The devices may hold more than is owed, but nothing owed may be missing.
        Assert.Empty(owed.Except(devices[0].Deeds));
    }

    private void Act(Device device, Random random, string deed)
    {
        // A device that is being asked cannot play, so for it the draws 0 to 3 fall through to the
        // next case and answer the question.
        switch (random.Next(16))
        {
            case < 4 when !device.IsAsked:
                device.Play(deed);
                owed.Add(deed);
                break;
            case < 7:
                Answer(device, random);
                device.Wait(32);
                break;
            case < 10:
                // Starting without Quit stands for a program that was killed.
                if (random.Next(2) == 0)
                    device.Quit();
                device.Start();
                break;
            case < 12:
                device.Game.SetSuspended(!device.Game.IsSuspended);
                device.Wait(1);
                break;
            case < 15:
                NetworkFault[] faults = [NetworkFault.None, NetworkFault.None, NetworkFault.LoseReply, NetworkFault.CutReply];
                device.Http.Fault = faults[random.Next(faults.Length)];
                device.Http.FaultPath = random.Next(2) == 0 ? ServerPaths.UpdateSave : null;
                break;
            default:
                // A server that is down comes back at the next such step; one that runs is stopped
                // half the time.
                SwitchServer(!isServerDown && random.Next(2) == 0);
                break;
        }
    }

    private void Answer(Device device, Random random)
    {
        if (device.Game.Shows("Continue"))
            device.Choose("Continue");
        if (!device.IsAsked)
            return;

        // Both versions must be read before the choice, which replaces one of them. With a and b
        // here and a and c in the cloud, keeping the local one strikes off c, keeping the cloud's
        // strikes off b, and a stays owed.
        var local = device.Deeds;
        var offered = ((QVSnapshotCloudSync)device.Game.CloudSync).Conflict!.Decode<OwnedItemsDAO>(SavedFiles.Inventory);
        var cloud = offered.OwnedItems.Select(item => item.Name!).ToArray();
        var keepsLocal = random.Next(2) == 0;
        owed.ExceptWith(keepsLocal ? cloud.Except(local) : local.Except(cloud));
        device.Choose(keepsLocal ? "Local" : "Cloud");
    }

    private void SwitchServer(bool isDown)
    {
        if (isDown == isServerDown)
            return;
        isServerDown = isDown;
        if (isDown)
            server.Stop();
        else
            server.Start();
    }
}
