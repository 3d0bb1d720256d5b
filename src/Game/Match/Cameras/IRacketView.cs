namespace Vantaro;

/// <summary>The numbers of a view for a bare racket, which the cameras of both generations have.</summary>
public interface IRacketView
{
    /// <summary>Its z counts from the end of the table.</summary>
    Vector3 CameraDisplace { get; }

    /// <summary>It looks at a point so far above the table's top.</summary>
    float CamLookAtYDisplace { get; }

    /// <summary>How much of the coming ball's place the camera follows. Keep it low: a racket under a still hand moves too.</summary>
    float CamPosXFactor { get; }

    float CamPosZFactor { get; }

    /// <summary>How far it may step forwards, in half lengths of the table.</summary>
    FloatRange ZRange { get; }

    /// <summary>0 looks at the middle line, 1 straight along the table.</summary>
    float ViewDirectionFactor { get; }

    /// <summary>Metres that it backs away for each metre to a side.</summary>
    float Xtoz { get; }
}

public static class RacketViews
{
    /// <summary>Stepped towards the place where the coming ball will be played.</summary>
    public static (Vector3 Position, Quaternion Rotation) ReceivingPose(this IRacketView view, Vector3 focus, float side)
    {
        var forwards = view.ZRange.Clamp(view.CamPosZFactor * (side - focus.Z / Table.HalfLength)) * Table.HalfLength;
        var eye = view.Eye(focus.X * view.CamPosXFactor, forwards, side);
        return view.LookingAt(eye, view.ViewDirectionFactor * eye.X, view.Xtoz * MathF.Abs(eye.X) * side - forwards);
    }

    /// <summary>Behind the table at one x, looking at another on the net.</summary>
    public static (Vector3 Position, Quaternion Rotation) WaitingPose(this IRacketView view, float x, float lookX, float side)
        => view.LookingAt(view.Eye(x, forwards: 0, side), lookX, 0);

    private static Vector3 Eye(this IRacketView view, float followedX, float forwards, float side)
    {
        var x = followedX + view.CameraDisplace.X;
        return new(x, view.CameraDisplace.Y, (Table.HalfLength + view.CameraDisplace.Z + MathF.Abs(x) * view.Xtoz) * side - forwards);
    }

    private static (Vector3, Quaternion) LookingAt(this IRacketView view, Vector3 eye, float x, float z)
        => (eye, Transform.LookRotation(new Vector3(x, Table.TabletopY + view.CamLookAtYDisplace, z) - eye));
}
