namespace Vantaro.Records;

/// <summary>The side for which the match controls are laid out.</summary>
public enum HandednessSettings
{
    RightHand = 0,
    LeftHand = 1,
}
