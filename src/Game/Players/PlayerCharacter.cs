namespace Vantaro;

/// <summary>A figure at the table: the plan that moves it and the body that is seen. Any player can drive it, one at a time.</summary>
public sealed class PlayerCharacter : GameComponent
{
    public PlayerCharacter(Outfit outfit)
    {
        KineticPlan = Add(new KineticPlan());
        AnimController = new PlayerAnimationsController(KineticPlan);
        Model = new CharacterModel(BodyDetail.Match);
        Model.Dress(outfit);
    }

    public KineticPlan KineticPlan { get; }
    public PlayerAnimationsController AnimController { get; }
    public CharacterModel Model { get; }
}
