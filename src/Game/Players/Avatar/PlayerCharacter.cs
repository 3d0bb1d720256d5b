namespace Vantaro;

/// <summary>A figure at the table: the plan that moves it and the body that is seen. Any player can drive it, one at a time.</summary>
public sealed class PlayerCharacter : GameComponent
{
    public PlayerCharacter(LookInitialiserBase look)
    {
        Look = Add(look);
        KineticPlan = Add(new KineticPlan());
        AnimController = new PlayerAnimationsController(KineticPlan);
        Body = Add(new PlayerBody(KineticPlan, look.Model));
    }

    public LookInitialiserBase Look { get; }
    public KineticPlan KineticPlan { get; }
    public PlayerAnimationsController AnimController { get; }
    public PlayerBody Body { get; }
}
