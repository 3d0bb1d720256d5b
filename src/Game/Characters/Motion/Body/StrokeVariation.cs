/*
 * Draw picks two random pose offsets and keeps them until the next Draw; Apply adds them to the
 * pose by phase, one before the contact and one after. Before the first Draw both are default
 * poses.
 */
namespace Vantaro;

/// <summary>Makes each stroke a little different in its backswing and follow-through. The contact stays as it is.</summary>
public sealed class StrokeVariation(Random random)
{
    private const float FollowThroughPeak = 0.2f;

    private Pose backswing, followThrough;

    public void Draw() => (backswing, followThrough) = (Offsets(0.7f), Offsets(1));

    public void Apply(ref Pose pose, Stroke stroke, float phase)
    {
        var peak = stroke.Contact + FollowThroughPeak;
        // Both spans share stroke.Contact as a border: the backswing offset belongs to 0 up to it,
        // the follow-through offset to the time from it to stroke.Length.
        pose.Add(backswing, MathEx.Hill(phase, 0, stroke.Loaded, stroke.Contact));
        pose.Add(followThrough, MathEx.Hill(phase, stroke.Contact, peak, stroke.Length));
    }

    private Pose Offsets(float size)
    {
        // Drawn once and used twice, so that hips and chest turn the same way, the hips by half as
        // much.
        var twist = Spread(6 * size);
        return new()
        {
            Hips = Spread(new Vector3(0.02f, 0.012f, 0.015f) * size),
            HipTurn = new(0, twist / 2, 0),
            ChestTurn = new(Spread(3 * size), twist, Spread(2 * size)),
            HeadTilt = new(0, 0, Spread(3 * size)),
            HandR = Spread(new Vector3(0.04f, 0.045f, 0.025f) * size),
            Wrist = Spread(new Vector3(0.1f * size)),
            HandL = Spread(new Vector3(0.035f, 0.06f, 0.04f) * size),
        };
    }

    private Vector3 Spread(Vector3 most) => new(Spread(most.X), Spread(most.Y), Spread(most.Z));

    /// <summary>
    /// NextSingle gives 0 up to but not 1, so a most of 6 yields -6 up to just under 6.
    /// </summary>
    private float Spread(float most) => (2 * random.NextSingle() - 1) * most;
}
