using System.Buffers.Text;

namespace Vantaro;

/// <summary>A store of texts by name, with a local and a cloud side. On a desktop both sides lie in memory.</summary>
public sealed class QVAmazonGameCircle(Game game) : ISteppedService
{
    private readonly Dictionary<string, string> local = [];
    private readonly Dictionary<string, string> cloud = [];
    private readonly HashSet<string> unsent = [];
    private readonly HashSet<string> conflicts = [];
    private bool hasNewData;

    public bool WsIsSet(string name) => local.ContainsKey(name);
    public bool WsIsInConflict(string name) => conflicts.Contains(name);

    public string WsGetString(string name) => local.GetValueOrDefault(name, "");
    public string WsGetCloudString(string name) => cloud.GetValueOrDefault(name, "");
    public byte[]? WsGetBytes(string name) => GetBytes(WsGetString(name));
    public byte[]? WsGetCloudBytes(string name) => GetBytes(WsGetCloudString(name));

    public void WsSetString(string name, string data, bool markResolved)
    {
        local[name] = data;
        unsent.Add(name);
        if (markResolved)
            conflicts.Remove(name);
    }

    public void WsSetBytes(string name, ReadOnlySpan<byte> bytes, bool markResolved)
    {
        if (!bytes.IsEmpty)
            WsSetString(name, Convert.ToBase64String(bytes), markResolved);
    }

    /// <summary>Sends the local changes, except those in conflict.</summary>
    public void WsSynchronize()
    {
        foreach (var name in unsent.Except(conflicts))
            cloud[name] = local[name];
        unsent.IntersectWith(conflicts);
    }

    /// <summary>Another device has written. Its value is taken, unless there is a different one here that was never sent.</summary>
    public void OnCloudChanged(string name, string data)
    {
        cloud[name] = data;
        if (unsent.Contains(name) && local[name] != data)
        {
            conflicts.Add(name);
        }
        else
        {
            local[name] = data;
            conflicts.Remove(name);
        }
        hasNewData = true;
    }

    public void Step()
    {
        if (!hasNewData)
            return;
        hasNewData = false;
        game.NotificationCenter.Broadcast(NotificationNames.NewCloudData);
    }

    /// <summary>None for an empty text and for one that isn't Base64.</summary>
    public static byte[]? GetBytes(string text) => text.Length > 0 && Base64.IsValid(text) ? Convert.FromBase64String(text) : null;
}
