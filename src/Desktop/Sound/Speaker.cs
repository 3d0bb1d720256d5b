using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantaro.Desktop;

/// <summary>Plays one game's sounds on the machine's sound device.</summary>
public sealed unsafe class Speaker : IDisposable
{
    private const int Channels = 2;

    /// <summary>21 ms, and a device may hold two: a stroke is heard up to 43 ms late. With half of that, sound has gaps on a busy machine.</summary>
    private const int BlockFrames = 1024;

    private readonly App app;
    private readonly Mixer mixer;
    private readonly SDL_AudioStream* stream;
    private GCHandle mixerHandle;

    private Speaker(App app, SDL_AudioStream* stream)
    {
        this.app = app;
        this.stream = stream;
        mixer = new Mixer(new SoundBank(app.Audio.Catalog.All));
        mixerHandle = GCHandle.Alloc(mixer);
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(mixerHandle));
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>None on a machine without a sound device. No sound is ever synthesised there.</summary>
    public static Speaker? TryOpen(App app)
    {
        Alsa.SilenceComplaints();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{BlockFrames}");
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Sound.FullRate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0)
            : null;
        if (stream != null)
            return new Speaker(app, stream);
        app.Log.Info("There is no sound device, so the game plays without sound.");
        return null;
    }

    /// <summary>Takes over what the last frame played and changed.</summary>
    public void Update()
    {
        mixer.Follow(app.Audio);
        // A minimised game is muted and not paused: what it plays meanwhile would pile up, and burst out when it comes back.
        SDL_SetAudioStreamGain(stream, app.IsSuspended ? 0 : 1);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        mixerHandle.Free();
    }

    /// <summary>Runs on the device's thread whenever it needs more samples.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint mixerHandle, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        const int blockBytes = BlockFrames * Channels * sizeof(float);
        var mixer = (Mixer)GCHandle.FromIntPtr(mixerHandle).Target!;
        var block = stackalloc float[BlockFrames * Channels];
        for (; missingBytes > 0; missingBytes -= blockBytes)
        {
            mixer.Mix(new Span<float>(block, BlockFrames * Channels));
            SDL_PutAudioStreamData(stream, (nint)block, blockBytes);
        }
    }
}
