namespace Vantaro;

/// <summary>The loose body of a ball whose plan has run out, among floor, table, net and boards.</summary>
public static class DeadBall
{
    private const float NetThickness = 0.004f;

    /// <param name="config">The ball's.</param>
    /// <param name="onBounce">Told what was hit, and how fast. The boards count as floor.</param>
    public static SphereBody CreateBody(PhysicsBallConfig config, Action<HitObjectTag, float> onBounce)
    {
        var floor = new PlaneCollider(new Plane(Vector3Ex.Up, 0));
        var table = new BoxCollider(
            new(0, Table.TabletopY - config.TableThickness / 2, 0),
            new(Table.Width, config.TableThickness, Table.Length));
        var net = new BoxCollider(new(0, Table.NetTop - Table.NetHeight / 2, 0), new(config.NetWidth, Table.NetHeight, NetThickness));

        var body = new SphereBody(BallFlight.BallRadius, config.DeadBall, [floor, table, net, .. config.Boards]);
        body.OnBounce += (collider, speed) =>
            onBounce(table.Equals(collider) ? HitObjectTag.Table : net.Equals(collider) ? HitObjectTag.Net : HitObjectTag.Floor, speed);
        return body;
    }
}
