/*
 * Moves, ends and draws the living particles. In each frame MoveParticles compares a particle's
 * end with the widget's own time and either recomputes it through Moved or drops it and raises
 * OnParticleEnd. Draw then only reads the stored position, rotation, scale and colour, measured
 * from the widget's middle.
 */
namespace Vantaro;

public sealed partial class Particle2D
{
    private const float DegreesPerSecondAtFullRate = 600;

    protected override void Draw(Canvas canvas)
    {
        foreach (var particle in particles)
        {
            var shape = particle.Sprite;
            // The longer side becomes SpriteSize: 128 by 64 with a SpriteSize of 32 gives 32 by
            // 16.
            var size = shape.Size * Settings.SpriteSize / Math.Max(shape.Size.X, shape.Size.Y);
            var half = size * particle.LocalScale / 2;
            // The half axes turn in space and then lose their depth, so a turn of 60 degrees about
            // Y halves the width.
            var across = Vector3.Transform(Vector3.UnitX * half.X, particle.LocalRotation).AsVector2();
            var down = Vector3.Transform(Vector3.UnitY * half.Y, particle.LocalRotation).AsVector2();
            var middle = Area.Center + particle.LocalPosition;
            ReadOnlySpan<Vector2> corners =
                [middle - across - down, middle + across - down, middle + across + down, middle - across + down];
            canvas.SpriteQuad(shape, size * Settings.Size.Max, corners, particle.Color);
        }
    }

    private static Quaternion Turn(Vector3 degrees)
    {
        var x = float.DegreesToRadians(degrees.X);
        var y = float.DegreesToRadians(degrees.Y);
        var z = float.DegreesToRadians(degrees.Z);
        return Quaternion.CreateFromYawPitchRoll(y, x, z);
    }

    /// <summary>
    /// Runs backwards, so that a removal doesn't shift those still to be visited. Handlers of
    /// OnParticleEnd run inside the loop and must not call Play, which empties the list.
    /// </summary>
    private void MoveParticles(float seconds)
    {
        for (var index = particles.Count - 1; index >= 0; index--)
        {
            if (particles[index].EndTime > time)
            {
                particles[index] = Moved(particles[index], seconds);
                continue;
            }
            particles.RemoveAt(index);
            OnParticleEnd?.Invoke();
        }
    }

    /// <summary>
    /// Position follows from age alone, so uneven frames don't bend the path; only rotation adds up
    /// frame by frame.
    /// </summary>
    private ParticleUnit Moved(ParticleUnit particle, float seconds)
    {
        var age = time - particle.StartTime;
        var life = age / particle.MaxLife;
        var spin = new Vector3(
            Settings.RotationRateX?.At(life) ?? 0, Settings.RotationRateY?.At(life) ?? 0, Settings.RotationRateZ?.At(life) ?? 0);
        // In world space the birth point on the screen is converted anew, so particles stay behind
        // when the widget moves.
        var start = particle.GeneratedPosition + (Settings.WorldSpace ? FromMiddle(particle.StartPoint) : Vector2.Zero);
        return particle with
        {
            LocalPosition = TravelTo is null
                ? start + particle.Velocity * (Settings.AccelerationRate?.At(life) ?? 1) * age + Settings.Force * age * age
                : OnTheWay(start, FromMiddle(TravelTo.ScreenRect.Center), particle.OrtoDistance, life),
            LocalRotation = particle.LocalRotation * Turn(spin * DegreesPerSecondAtFullRate * seconds),
            LocalScale = particle.Scale * (Settings.SizeRate is { } sizeRate ? particle.Scale * sizeRate.At(life) : 1),
            Color = Settings.GetColor(life),
        };
    }

    private Vector2 OnTheWay(Vector2 start, Vector2 target, float swing, float life)
    {
        // For a target at (30, 40) this is (0.8, -0.6), at right angles to the way. The lower
        // bound of 1 avoids a division by zero when the target lies on the middle.
        var across = new Vector2(target.Y, -target.X) / Math.Max(target.Length(), 1);
        var progress = MathEx.Clamp01(Settings.TravelRate?.At(life) ?? life);
        return Vector2.Lerp(start, target, progress) + across * swing * (Settings.OrtoRate?.At(life) ?? 0);
    }

    private Vector2 FromMiddle(Vector2 screenPoint) => ToLocal(screenPoint) - Area.Center;
}
