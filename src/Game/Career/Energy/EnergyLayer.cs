namespace Vantaro;

/// <summary>A dialog that gives energy. The header's energy stays bright above its veil, so that it is seen to fill up.</summary>
public abstract class EnergyLayer : UILayer
{
    private readonly Lift brightEnergy = new() { TakesInput = false };

    /// <summary>Null in a scene without a header.</summary>
    protected EnergyControl? HeaderEnergy => Scene.Find<EnergyControl>();

    public void OnCancel() => Close();

    protected override void OnCreate() => Root.Add(brightEnergy);

    protected override void OnEnable() => brightEnergy.Target = HeaderEnergy?.Pill;

    protected override void OnBack() => OnCancel();
}
