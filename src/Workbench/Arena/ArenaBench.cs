/*
 * Sets up the hall with two standing players and gives buttons for views, arena looks and the
 * crowd. The local functions Show and Dress work on the one hall that Build has added. AddPlayers
 * needs only a game, and BallLookBench calls it to fill its own hall.
 */
namespace Vantaro.Workbench;

/// <summary>The hall with two players in it: every arena, from every side, with a crowd that can be stirred.</summary>
public sealed class ArenaBench : Bench
{
    public override void Build(Game game)
    {
        var hall = game.Scene.Add(new Hall { Score = new("Milo", 9, "Ayo", 7, "SET 2") });
        var lights = game.Config.Get<LightingPresets>();
        AddPlayers(game);

        Button("Match", () => Show(new(0.12f, 3.3f, -5.9f), new(0.03f, 0.5f, -0.15f), 40, lights.Match));
        Button("Wide", () => Show(new(-3.7f, 2.7f, -7.1f), new(0, 2.5f, 0), 62, lights.Match));
        Button("Low", () => Show(new(2.6f, 1.25f, -3.1f), new(-0.5f, 0.8f, 0), 38, lights.Match));
        Button("Lobby", () => Show(new(-0.35f, 1.42f, 6.15f), new(0.02f, 1.04f, 0.5f), 31, lights.Menu));
        // The buttons come from the config, so an arena that is added there gets one without a
        // change here.
        foreach (var arena in game.Config.Get<ArenaCustomizations>().Arenas)
            Button(arena.LookName, () => Dress(arena.LookName));
        Button("Cheer", () => hall.Crowd.Cheer());
        Button("Confetti", () => hall.Celebrate(-Vector3.UnitZ));
        Button("Follow the file", () => hall.Customizer.ApplyContinuously ^= true);
        Slider("Mood", 0, 1, hall.Crowd.Mood, mood => hall.Crowd.Mood = mood);

        void Dress(string name)
        {
            hall.Customizer.ArenaName = name;
            hall.ShowArena(name);
        }

        // Sets the camera and the light together, since the lobby view needs the menu's light and
        // the others the match's.
        void Show(Vector3 eye, Vector3 target, float fieldOfViewDegrees, Lighting light)
        {
            game.Scene.Camera.Place(eye, target, fieldOfViewDegrees);
            hall.Preset = light;
        }
    }

    public static void AddPlayers(Game game)
    {
        var near = game.Scene.Add(
            new StandingCharacter(game, game.Outfits.Player with { Name = "Milo" }, Gesture.RacketUp, BodyDetail.Match));
        var far = game.Scene.Add(new StandingCharacter(game, game.Outfits.Opponent("Ana"), Gesture.Cool, BodyDetail.Match));
        near.Transform.Position = new(-0.5f, 0, -2.2f);
        far.Transform.Position = new(0.3f, 0, 2.2f);
        // Comes after the position is set, because the direction to the centre depends on it. The
        // near player keeps the default heading.
        far.Transform.LookAt(Vector3.Zero);
    }
}
