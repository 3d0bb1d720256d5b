namespace Vantaro;

/// <summary>Gives a smash its weight: racket and ball are seen to stick for a moment, and then catch up with the rules.</summary>
public static class ContactHold
{
    private const float HoldSeconds = 2 / 60f;
    private const float CatchUpSpeed = 1.4f;

    /// <summary>The time after the contact that is shown.</summary>
    public static float Shown(float sinceContact) => Math.Clamp((sinceContact - HoldSeconds) * CatchUpSpeed, 0, sinceContact);
}
