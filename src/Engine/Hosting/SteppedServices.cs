namespace Vantaro.Engine;

/// <summary>A service that acts by itself, in whatever scene the game is.</summary>
public interface ISteppedService
{
    void Step();
}

/// <summary>The services that take a step at the start of each frame, in the order in which they came.</summary>
public sealed class SteppedServices : IDisposable
{
    private readonly List<ISteppedService> services = [];

    /// <summary>For the rest of the game. One that is <see cref="IDisposable"/> is disposed with it.</summary>
    public T Add<T>(T service) where T : ISteppedService
    {
        services.Add(service);
        return service;
    }

    public void Dispose()
    {
        foreach (var service in services.OfType<IDisposable>().Reverse().ToArray())
            service.Dispose();
        services.Clear();
    }

    /// <summary>By index, since a step may bring another service to life.</summary>
    internal void Step()
    {
        for (var index = 0; index < services.Count; index++)
            services[index].Step();
    }
}
