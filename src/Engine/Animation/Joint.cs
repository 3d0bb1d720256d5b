namespace Vantaro.Engine;

/// <summary>The joints of a person. Their numbers index the skinning matrices; each limb runs from the trunk outwards.</summary>
public enum Joint
{
    Hips, Spine, Chest, Neck, Head,
    ClavL, ArmL, ForeL, HandL,
    ClavR, ArmR, ForeR, HandR,
    ThighL, ShinL, FootL, ToeL,
    ThighR, ShinR, FootR, ToeR,
}

/// <summary>A side of the body; the number is the sign of x on that side.</summary>
public enum BodySide
{
    Left = -1,
    Right = 1,
}
