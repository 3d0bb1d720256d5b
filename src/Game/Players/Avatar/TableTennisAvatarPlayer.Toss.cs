namespace Vantaro;

public abstract partial class TableTennisAvatarPlayer
{
    /// <summary>Where the racket will meet the tossed ball.</summary>
    public Vector3 ServePosition { get; private set; }

    public void TakeBallInHand(PhysicsBall ball)
    {
        ball.ParentToObject(KineticPlan.ServeHand.Transform);
        ball.LocalPosition = Config.ServeOffsetPosition;
    }

    /// <summary>Throws the ball so that it falls through the serve's contact point, and queues the stroke that meets it there.</summary>
    /// <returns>The seconds until that contact.</returns>
    protected float ReleaseToss(PhysicsBall ball, Action<KineticServeHitElement>? onContact, float? remoteFramerateScale = null)
    {
        var gravity = -SceneGravity.Vector.Y;
        var stroke = Game.Config.Get<KineticAnimationInfoDB>().GetOrCreateServeHitAnimationByEnum(ServeHitAnimationsStateEnum.ServeHit);
        ServePosition = KineticPlan.Transform.ToWorld(stroke.HitPosition);

        var upwards = MathF.Sqrt(2 * gravity * (Config.MaxServeHeight - ball.Position.Y));
        var seconds = MathEx.FindParabolaNullPoints(gravity / 2, -upwards, ServePosition.Y - ball.Position.Y).Max;
        ball.StartServe(((ServePosition - ball.Position) / seconds) with { Y = upwards }, remoteFramerateScale ?? ball.FramerateScale);
        ball.PlaySound("toss", volume: 1);

        KineticPlan.CancelAllPendingElements();
        var secondsForStroke = seconds / ball.RemoteFrameTimescale - KineticPlan.ActiveElement!.DurationTillEnd;
        AnimController.FillServeToss(ServeHitAnimationsStateEnum.ServeHit, onContact, secondsForStroke);
        return seconds;
    }
}
