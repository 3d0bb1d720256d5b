namespace Vantaro;

/// <summary>The way that keys and the pad on the screen ask a player to move: x right, z forward.</summary>
public readonly record struct KeysInputData(Vector3 MoveDirection)
{
    public static KeysInputData GetNewKeysInput(Input input, Vector3 padDirection = default)
        => new(new Vector3(Axis(input, Key.A, Key.D), 0, Axis(input, Key.S, Key.W)) + padDirection);

    private static int Axis(Input input, Key less, Key more) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);
}

public sealed partial class PlayerAnimationsController
{
    public MoveAnimationInfo? GetMoveAnimInfoForKeysInput(KeysInputData keys) => keys.MoveDirection switch
    {
        { X: < 0 } => Records.GetMoveAnimationByEnum(MoveAnimationsStateEnum.HopLeft),
        { X: > 0 } => Records.GetMoveAnimationByEnum(MoveAnimationsStateEnum.HopRight),
        { Z: not 0 } => Records.GetMoveAnimationByEnum(MoveAnimationsStateEnum.HopLeftShort),
        _ => null,
    };

    public Vector3 GetMoveOffesetForKeysInput(KeysInputData keys, MoveAnimationInfo hop)
        => new(keys.MoveDirection.X != 0 ? hop.PositionChange.X : 0, 0, Config.ZAdjustRange.LerpMinMax(keys.MoveDirection.Z * 0.5f));

    /// <summary>The hop that the keys ask for, for the caller to queue; none while the plan is busy with more than a swing.</summary>
    public KineticElementMove? GetNewKineticMoveAnimation(KeysInputData keys)
    {
        if (GetMoveAnimInfoForKeysInput(keys) is not { } hop || !HasRoomForHop())
            return null;
        return new(hop)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = Config.CrossFadeDuration,
            AnimatorSpeed = Config.AnimatorSpeed,
            UseDesiredEnd = true,
            DesiredEndPosition = Position + kineticPlan.Transform.Rotation.Rotate(GetMoveOffesetForKeysInput(keys, hop)),
        };
    }

    private bool HasRoomForHop() => kineticPlan.Count <= 1 && kineticPlan.ActiveElement switch
    {
        null or KineticElementHit => true,
        var element => element.EllapsedTime + element.AnimatorSpeed * Game.GameTime.DeltaTime >= element.Length,
    };
}
