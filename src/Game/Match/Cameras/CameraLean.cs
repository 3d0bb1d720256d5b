namespace Vantaro;

public sealed record CameraLeanConfig
{
    /// <summary>From the feet of the player on the near side, like the point that is looked at.</summary>
    public required Vector3 Position { get; init; }

    public required Vector3 LookAt { get; init; }
    public required float Fov { get; init; }
    public required float SecondsIn { get; init; }
    public required float SecondsOut { get; init; }

    /// <summary>How far that player turns towards the camera.</summary>
    public required float TurnDegrees { get; init; }
}

/// <summary>After a point the camera leans down and aside from any view, so that both faces show above the banner.</summary>
public sealed class CameraLean(CameraLeanConfig config)
{
    private PlayerBody? body;
    private bool isLeaning;
    private float progress;

    public void Start(PlayerBody nearBody)
    {
        (body, isLeaning) = (nearBody, true);
        body.TurnAside(config.TurnDegrees);
    }

    public void End()
    {
        isLeaning = false;
        body?.TurnAside(0);
    }

    /// <summary>Ends it without a way back.</summary>
    public void Cut()
    {
        End();
        progress = 0;
    }

    public void Update(float seconds)
        => progress = MathEx.Clamp01(progress + seconds / (isLeaning ? config.SecondsIn : -config.SecondsOut));

    public void Apply(Camera view)
    {
        if (body is null || progress == 0)
            return;
        var share = MathEx.Hermite(progress);
        view.EasePosition(body.Motion.Travel.Place + config.Position, share);
        view.EaseRotation(Transform.LookRotation(config.LookAt - config.Position), share);
        view.EaseFieldOfView(config.Fov, share);
    }
}
