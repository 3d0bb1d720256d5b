/*
 * Draws floats, signs and points from the caller's generator, so a seeded one repeats its results.
 */
namespace Vantaro;

public static class RandomEx
{
    public static float Range(this Random random, float min, float max) => min + (max - min) * random.NextSingle();

    public static int Sign(this Random random) => random.NextSingle() < 0.5f ? -1 : 1;

    public static Vector3 InsideUnitSphere(this Random random)
    {
        // Redrawing points outside the sphere keeps the spread even throughout its volume.
        Vector3 point;
        do
        {
            point = new(random.Range(-1, 1), random.Range(-1, 1), random.Range(-1, 1));
        }
        while (point.LengthSquared() > 1);
        return point;
    }
}
