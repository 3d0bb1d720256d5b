/*
 * Lays out the sound catalogue as keys, grouped by kind, with level sliders for effects and music.
 * Key decides how a sound is operated: a button for one that ends by itself, a shared player for
 * music, and a separate loop for the rest. Rally plays strokes and bounces at places on the table,
 * so the levels can be set while it runs.
 */
namespace Vantaro.Workbench;

/// <summary>The sound board: a key for every sound, a switch for every loop, and a rally to judge the mix by.</summary>
public sealed class SoundsBench : Bench
{
    private const float KeyHeight = 48;

    public override void Build(Game game)
    {
        var board = game.Scene.Add(new WidgetView(new Widget
        {
            WidgetsBench.Backdrop(),
            new Column(14, Align.Start)
            {
                Keys(game, SoundKind.Effect, ButtonKind.Blue),
                Keys(game, SoundKind.Interface, ButtonKind.Violet),
                Keys(game, SoundKind.Crowd, ButtonKind.Teal),
                Keys(game, SoundKind.Music, ButtonKind.Gold),
                new Row(40) { LevelSlider(game, SoundGroup.Effects), LevelSlider(game, SoundGroup.Music) },
            }.Padded(32, 20),
        }));
        // Each press starts one more task, so rallies can overlap.
        Button("A rally", () => board.StartTask(Rally(game.Audio)));
    }

    /// <summary>
    /// Filled from the catalogue, so a new sound of this kind gets its key without a change here.
    /// </summary>
    private static Column Keys(Game game, SoundKind kind, ButtonKind look) => new(6, Align.Start)
    {
        Caption($"{kind}"),
        new Grid(7, 14).With(game.Audio.Catalog.All
            .Where(sound => sound.Kind == kind)
            .Select(sound => Key(game, sound, look).Sized(0, KeyHeight))),
    };

    private static Button Key(Game game, SoundDefinition sound, ButtonKind look)
    {
        // This check comes first, so music that doesn't loop is a plain button too. Sound is null
        // so that the key's own click doesn't mix with what is being judged.
        if (!sound.IsLoop)
            return new Button(sound.Name, () => game.Audio.Play(sound.Name), look) { Sound = null };
        if (sound.Kind == SoundKind.Music)
            return MusicSwitch(game, sound.Name);

        // Added switched off, so it stays silent until its toggle enables it. Each loop has its
        // own component, so several can sound together.
        var loop = game.Scene.Add(new SoundLoop(sound.Name) { IsEnabled = false, Volume = 0.5f });
        return new Toggle(sound.Name, onChange: isOn => loop.IsEnabled = isOn) { Sound = null };
    }

    private static Toggle MusicSwitch(Game game, string name)
    {
        var music = game.Audio.Music;
        var toggle = new Toggle(name, onChange: Switch) { Sound = null };
        // There is one current track, and another switch or the rally may change it. Reading it in
        // every frame turns this toggle off when its track is replaced.
        game.Scene.Add(new EachFrame(() => toggle.IsOn = music.Current == name));
        return toggle;

        void Switch(bool isOn)
        {
            if (isOn)
                music.Play(name);
            else
                music.Stop();
        }
    }

    /// <summary>
    /// The slider's share from 0 to 1 becomes decibels in a straight line: 0.5 gives -20 dB, and 1
    /// gives 0 dB.
    /// </summary>
    private static Column LevelSlider(Game game, SoundGroup group) => new Column(0)
    {
        Caption($"{group}, -40 to 0 dB"),
        new Slider(1, share => game.Audio.SetLevel(group, float.Lerp(-40, 0, share))),
    }.Growing();

    private static Label Caption(string text) => new(text, TextStyles.Body(20), Align.Start);

    private static IEnumerator<Wait> Rally(AudioPlayer audio)
    {
        audio.Music.Play("match music");
        string[] strokes = ["racket drive", "racket push", "racket loop", "racket drive", "racket edge", "racket smash"];
        foreach (var (index, stroke) in strokes.Index())
        {
            // Even strokes come from the end at negative z, odd ones from the other. The bounce
            // uses the opposite signs, so a stroke at z = -1.9 lands at z = 0.9, over the net.
            var side = index % 2 == 0 ? -1 : 1;
            audio.PlayAt(stroke, new Vector3(0.6f * side, 1, 1.9f * side));
            // A stroke and its bounce take 0.8 s, so the six of them last 4.8 s before the ball
            // falls to the floor.
            yield return Wait.Seconds(0.5f);
            audio.PlayAt("table", new Vector3(-0.4f * side, 0.76f, -0.9f * side));
            yield return Wait.Seconds(0.3f);
        }
        audio.Play("floor");
        audio.Play("cheer", volume: 0.5f);
    }
}
