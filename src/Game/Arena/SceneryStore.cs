namespace Vantaro;

/// <summary>The meshes and pictures of the hall. Each is made once, when first asked for, and serves all scenes of a game.</summary>
public sealed class SceneryStore(Game game)
{
    private readonly Dictionary<string, object> made = [];

    public T Get<T>(string name, Func<T> make) where T : class
    {
        if (!made.TryGetValue(name, out var thing))
            made[name] = thing = make();
        return (T)thing;
    }

    /// <summary>The lettering of boards or ribbons that the hall's config has under this name.</summary>
    public Texture? FindTexture(string name)
    {
        var config = game.Config.Get<HallConfig>();
        if (config.Boards.TryGetValue(name, out var words))
            return Get(name, () => Stencils.Boards(words));
        return config.Ribbons.TryGetValue(name, out words) ? Get(name, () => Stencils.Ribbon(words)) : null;
    }
}

/// <summary>A part of the hall that shows meshes of the store.</summary>
public abstract class Scenery : GameComponent
{
    protected HallConfig Config => Game.Config.Get<HallConfig>();

    protected MeshRenderer Show(string name, Func<Mesh> build, Material material)
        => Add(new MeshRenderer(() => Game.Scenery.Get(name, build), material));
}
