namespace Vantaro.Workbench;

/// <summary>A ball that lands on the table. Its strength runs from the slowest speed that does so (0) to the fastest (1).</summary>
public readonly record struct PracticeShot(Vector3 From, float AimX, float HeightAboveNet, float Spin, float Strength)
{
    public bool IsServe { get; init; }
    public bool AsksForBackspin { get; init; }

    /// <summary>Anything from a short push to a lob, anywhere across the table.</summary>
    public static PracticeShot Draw(Random random, float towardsSide)
    {
        var from = new Vector3(random.Range(-0.6f, 0.6f), random.Range(0.85f, 1.05f), -towardsSide * random.Range(1.5f, 2f));
        var height = random.Next(8) == 0 ? random.Range(1.4f, 2.4f) : random.Range(0.45f, 1.1f);
        return new(from, random.Range(-0.65f, 0.65f), height, random.Range(-20f, 35f), random.Range(0.25f, 0.9f))
        {
            AsksForBackspin = random.Next(3) == 0,
        };
    }

    public void Launch(PhysicsBall ball, float towardsSide)
    {
        var aim = new Vector3(AimX, 0, towardsSide * Table.HalfLength * 0.8f);
        ball.Launch(new TrialShot(From, aim, HeightAboveNet, Spin, Strength, IsServe).Plan(ball.Game.ShotSearch).Simulation);
    }
}
