namespace Vantaro;

public enum FaceMood { Calm, Playing, Proud, Joy, Sad, Dreamy, Amazed, Puzzled, Stern }

/// <summary>What moves in a face. Gaze (right, up), smile and brows run from -1 to 1, blink and mouth from 0 to 1.</summary>
public readonly record struct FaceExpression(
    Vector2 Gaze = default, float Blink = 0, float Smile = 0, float MouthOpen = 0, float BrowHeight = 0, float BrowSlope = 0)
{
    public static FaceExpression Lerp(in FaceExpression from, in FaceExpression to, float share) => new(
        Vector2.Lerp(from.Gaze, to.Gaze, share),
        float.Lerp(from.Blink, to.Blink, share),
        float.Lerp(from.Smile, to.Smile, share),
        float.Lerp(from.MouthOpen, to.MouthOpen, share),
        float.Lerp(from.BrowHeight, to.BrowHeight, share),
        float.Lerp(from.BrowSlope, to.BrowSlope, share));
}
