using System.Runtime.InteropServices;

namespace Vantaro;

/// <summary>Keeps a widget to some platforms, or from them.</summary>
public sealed class UIPlatformSpecific(params ImmutableArray<OSPlatform> platforms)
{
    public bool EverythingExcept { get; init; }

    /// <summary>With it a platform counts only in a game that is set up for this provider.</summary>
    public SocialProvider? SocialProvider { get; init; }

    public T ApplyTo<T>(T widget, ConfigBase config) where T : Widget
    {
        var matches = platforms.Any(RuntimeInformation.IsOSPlatform) && (SocialProvider is null || SocialProvider == config.SocialProvider);
        widget.IsVisible = matches != EverythingExcept;
        return widget;
    }
}
