namespace Vantaro;

/// <summary>Keeps its widget over a thing of the world, and unseen while that is switched off or behind the camera.</summary>
public sealed class FollowObjectOnScreen(Component? toFollow = null, float alpha = 1) : WidgetBehaviour
{
    public Component? ToFollow { get; set; } = toFollow;

    protected override void Step(float seconds)
    {
        if (ToFollow is null)
            return;
        var point = Game.Scene.Camera.WorldToScreen(ToFollow.Transform.Position, Ui!.Size);
        Target.Alpha = ToFollow.IsActive && point.Z > 0 ? alpha : 0;
        Target.MoveToScreenPoint(point.AsVector2());
    }
}
