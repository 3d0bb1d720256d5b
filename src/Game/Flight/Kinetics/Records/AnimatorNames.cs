namespace Vantaro;

/// <summary>The names in a player's animator besides those of the records.</summary>
public static class AnimatorNames
{
    public const string Idle = "Idle";

    /// <summary>The walk to the character's own right, in metres a second.</summary>
    public const string SpeedX = "SpeedX";

    /// <summary>The walk towards the net, in metres a second.</summary>
    public const string SpeedY = "SpeedY";

    public const string ServeCrouch = "ServeCrouch";

    /// <summary>A curve of every hit: 1 as long as the swing may wait for the ball.</summary>
    public const string AdjustSpeedWeight = "AdjustSpeedWeight";
}

public enum MoveAnimationsStateEnum { HopLeftShort, HopRightShort, HopLeft, HopRight, HopLeftFar, HopRightFar, HopForward, HopBack }

public enum HitAnimationsStateEnum
{
    BackhandTopspin1Hit1, BackhandTopspin1Hit2, BackhandTopspin2, BackhandTopspin3Hit1,
    ForehandTopspin1, ForehandTopspin2, ForehandTopspin3,
    BackhandBackspin1, BackhandBackspin2, BackhandBackspin3, ForehandBackspin1, ForehandBackspin2, BackhandPush, ForehandDrive2,
    ForehandTopspin11, Smash, ForehandPush,
}

public enum ServeMoveAnimationsStateEnum { ServeMoveLeft, ServeMoveRight, ServePrepareDown, ServePrepareUp, ServeCrouch }

public enum ServeHitAnimationsStateEnum { ServeToss, ServeHit }

/// <summary>The states of all four kinds.</summary>
public enum KineticAnimationsStateEnum
{
    HopLeftShort, HopRightShort, HopLeft, HopRight, HopLeftFar, HopRightFar, HopForward, HopBack,
    BackhandTopspin1Hit1, BackhandTopspin1Hit2, BackhandTopspin2, BackhandTopspin3Hit1,
    ForehandTopspin1, ForehandTopspin2, ForehandTopspin3,
    BackhandBackspin1, BackhandBackspin2, BackhandBackspin3, ForehandBackspin1, ForehandBackspin2, BackhandPush, ForehandDrive2,
    ForehandTopspin11, Smash, ForehandPush,
    ServeMoveLeft, ServeMoveRight, ServePrepareDown, ServePrepareUp, ServeCrouch,
    ServeToss, ServeHit,
}
