namespace Vantaro.Workbench;

public sealed class SoundsBench : Bench
{
    public override void Build(Game game)
    {
        var crowd = game.Scene.Add(new SoundLoop("murmur") { IsEnabled = false, Volume = 0.2f });
        Button("menu music", () => game.Audio.Music.Play("menu music"));
        Button("match music", () => game.Audio.Music.Play("match music"));
        Button("crowd", () => crowd.IsEnabled = !crowd.IsEnabled);
        foreach (var sound in game.Audio.Catalog.All.Where(sound => !sound.IsLoop))
            Button(sound.Name, () => game.Audio.Play(sound.Name));
    }
}
