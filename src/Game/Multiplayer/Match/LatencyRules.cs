namespace Vantaro;

/// <summary>
/// The speeds of play that hide the network's delay. A shot flies slower at its hitter and a little faster at its receiver,
/// so that the answer is back just as the hitter's ball gets to the rival's racket.
/// </summary>
/// <param name="LocalPing">Round trips to the relay, in milliseconds.</param>
/// <param name="FramerateRatio">The rival's frame-rate scale over the own.</param>
/// <param name="EngineScale">The base speed of the world.</param>
public readonly record struct LatencyRules(int LocalPing, int RemotePing, float FramerateRatio, float EngineScale)
{
    /// <summary>So much of its own ping a receiver makes up for; the hitter waits out the rest.</summary>
    private const int ReceiversShareOfPing = 50;

    private const float FastestScale = 3;

    /// <summary>A swipe just before the contact slows the stroke, to tell the rival in time; but too little to be felt.</summary>
    public static float AfterOwnSwipe(float scale, float flightTimeToHit, RemotePlayerConfig tuning)
    {
        var seconds = flightTimeToHit / scale;
        var slowest = Math.Min(scale, tuning.SlowestStroke);
        return seconds < tuning.MinTimeToHit ? Math.Max(Sound(seconds / tuning.MinTimeToHit), slowest) : scale;
    }

    public float AfterRemoteToss(float shareOfPing, int serversPing) => Sound(1 / (1 + shareOfPing * Seconds(serversPing)));

    /// <summary>The own ball takes as long to the contact as the rival's had left, and so meets the message of the hit there.</summary>
    public float AfterRemoteSwipe(in MStartSwipe swipe, float localFlightTime)
    {
        var remoteSecondsLeft = (swipe.Swipe.TimeOfHit - swipe.CurrentBallFlightTime) / swipe.GameTimescale;
        var ratio = (swipe.Swipe.TimeOfHit - localFlightTime) / remoteSecondsLeft;
        return Sound((float.IsFinite(ratio) ? ratio : 1) * FramerateRatio);
    }

    public float AfterOwnHit(float timeToBounce)
        => Sound(timeToBounce * FramerateRatio / (timeToBounce + Seconds(LocalPing + Math.Max(0, RemotePing - ReceiversShareOfPing))));

    public float AfterRemoteHit(float timeToBounce) => Sound(1 + Seconds(Math.Min(LocalPing, ReceiversShareOfPing)) / timeToBounce);

    private static float Sound(float scale) => float.IsFinite(scale) ? Math.Min(scale, FastestScale) : 1;

    private float Seconds(int milliseconds) => milliseconds * 0.001f / EngineScale;
}
