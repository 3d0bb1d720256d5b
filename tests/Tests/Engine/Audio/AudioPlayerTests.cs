/*
 * Plays sounds in a game and checks what the audio player reports: the variant, volume and pan it
 * chose, which handles still play, and what a pause or a new scene silences. The constructor hooks
 * `played` to the player's event before a test body runs, so the list holds the sounds in the
 * order they started. Time passes just where a test runs frames, so plays in a row fall on one
 * instant.
 */
namespace Vantaro.Tests;

public sealed class AudioPlayerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<PlayedSound> played = [];

    public AudioPlayerTests() => game.Audio.OnPlayed += played.Add;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_unknown_sound_is_a_bug_that_names_it()
        => Assert.Contains("raket", Assert.Throws<KeyNotFoundException>(() => game.Audio.Play("raket")).Message);

    [Fact]
    public void Every_variant_is_heard_but_none_twice_running()
    {
        for (var i = 0; i < 200; i++)
            game.Audio.Play("table");

        Assert.Equal(game.Audio.Catalog["table"].Variants, played.DistinctBy(sound => sound.Variant).Count());
        // Zipping the list with itself shifted by one pairs each sound with its successor.
        Assert.DoesNotContain(played.Zip(played.Skip(1)), pair => pair.First.Variant == pair.Second.Variant);
        Assert.All(played, sound => Assert.InRange(sound.Pitch, 0.97f, 1.03f));
    }

    [Fact]
    public void A_sound_lasts_its_length_without_a_device_and_its_handle_then_lets_go()
    {
        var call = game.Audio.Play("call");
        Run.For(1, game);
        Assert.True(call.IsPlaying);
        Run.For(0.5f, game);

        // The call ends between 1 and 1.5 seconds after its start. Its old handle is then turned
        // down and stopped, which must not touch the sound started after it.
        var next = game.Audio.Play("cheer");
        Assert.False(call.IsPlaying);
        call.Volume = 0;
        call.Stop();

        Assert.Equal((true, 1), (next.IsPlaying, next.Volume));
    }

    [Fact]
    public void A_busy_kind_cuts_off_its_own_oldest_and_nothing_else()
    {
        var crowd = game.Audio.Play("murmur");
        // Three cheers may sound at once, so the fourth ends the first. No frame runs here, so
        // none can have ended by its length.
        var cheers = Enumerable.Range(0, 4).Select(_ => game.Audio.Play("cheer")).ToArray();
        for (var i = 0; i < 50; i++)
            game.Audio.Play("table");

        Assert.Equal([false, true, true, true], cheers.Select(cheer => cheer.IsPlaying));
        Assert.True(crowd.IsPlaying);
    }

    [Fact]
    public void A_pause_stops_the_effects_and_a_scene_change_the_crowd_while_the_music_goes_on()
    {
        game.Audio.Music.Play("match music");
        game.Scene.Add(new SoundLoop("murmur"));
        game.Audio.Play("net");

        game.Clock.TimeScale.IsPaused = true;
        Run.Frames(1, game);
        Assert.Equal((false, true), (game.Audio.IsPlaying("net"), game.Audio.IsPlaying("murmur")));

        game.OpenScene(new Scene());
        Assert.Equal((false, true), (game.Audio.IsPlaying("murmur"), game.Audio.IsPlaying("match music")));
    }

    [Theory]
    [InlineData(0, 1, 1, 0)]
    [InlineData(1, 0, 1, -0.25f)]   // seen from the far end, the world's right is the listener's left
    [InlineData(-5, 0, 1, 0.4f)]    // never all the way to one side
    [InlineData(0, -12.8f, 0.5f, 0)]
    public void A_placed_sound_is_heard_from_the_camera(float x, float z, float volume, float pan)
    {
        // Looking down -Z puts world +X on the listener's left: x = 1 gives pan -0.25. In
        // proportion x = -5 would give 1.25, but the pan stops at 0.4.
        game.Scene.Camera.Place(Vector3.Zero, target: -Vector3.UnitZ, fieldOfViewDegrees: 35);

        game.Audio.PlayAt("table", new Vector3(x, 0, z));

        Assert.Equal(volume, played[0].Volume, 0.001f);
        Assert.Equal(pan, played[0].Pan, 0.001f);
    }
}
