using System.Diagnostics;
using System.Net.NetworkInformation;

namespace Vantaro.Desktop;

/// <summary>Whether the machine has a network. Finding out is slow, so the last finding is told while the next is made.</summary>
public sealed class NetworkWatch
{
    private const double FreshSeconds = 2;

    private volatile bool isAvailable = true;
    private long askedAt;

    public bool IsAvailable()
    {
        if (Stopwatch.GetElapsedTime(askedAt).TotalSeconds > FreshSeconds)
        {
            askedAt = Stopwatch.GetTimestamp();
            Task.Run(() => isAvailable = AskSystem());
        }
        return isAvailable;
    }

    /// <summary>A system that won't tell is given the benefit of the doubt.</summary>
    private static bool AskSystem()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            return true;
        }
    }
}
