/*
 * Carries a character's shot as the starting values of its flight, together with the points,
 * timing and type that Launch needs to show it. Send and Deserialize must agree on the order of
 * fields, since the frame holds no names. What is read is still in the sender's space until
 * ConvertFromRemoteToLocalSpace has run, and HitBall launches the ball from these values as they
 * are.
 */
using static Vantaro.RemoteSpace;

namespace Vantaro;

/// <summary>A character's shot: the start of its flight, from which both devices compute the same, and the hitter's way back.</summary>
/// <param name="Player2CurrentPosition">Where the hitter saw the other player.</param>
public readonly record struct MHitBallAvatar(
    HitBallParamsPhysicsFlight Hit, Vector3 Player2CurrentPosition, bool IsBallInGame, int PingTimeMs)
{
    /// <summary>
    /// Bounds for SimDeltaTime, which Launch gives to the flight as its time step. A value outside
    /// them, such as 0 or 0.25, drops the frame instead of being clamped, because another step
    /// would compute another flight.
    /// </summary>
    private const float ShortestStep = 0.005f;
    private const float LongestStep = 0.2f;

    /// <summary>A loop of the strongest player has about half of it.</summary>
    private const float MostSkillPoints = 30;

    public static MHitBallAvatar Deserialize(QVNetwork network)
    {
        // Arguments are evaluated from left to right, so the four vectors are read as position,
        // velocity, spin and normal. The hit is filled in stages, because fields of the message
        // itself lie between its own on the wire.
        var hit = new HitBallParamsPhysicsFlight
        {
            InitFlightParams = new(network.GetPlace(), network.GetVelocity(), network.GetDirection(), network.GetDirection()),
            MovePlan = new(network.GetPlace(), network.GetPlace(), network.GetValue(), network.GetValue()),
        };
        var otherPlayer = network.GetPlace();
        hit = hit with
        {
            HitTiming = network.GetValue(),
            MaxTiming = network.GetValue(),
            HitParams = new(
                AttackPoints: GetSkillPoints(network),
                OpponentDefensePoints: GetSkillPoints(network),
                ReductionFactor: network.GetValue(),
                Quality: network.GetValue()),
            SimDeltaTime = network.GetFloatIn(ShortestStep, LongestStep),
            IsServe = network.GetBool(),
        };
        // The tuple reads the flag first and the ping second, as Send writes them.
        var (isBallInGame, ping) = (network.GetBool(), network.GetPing());
        hit = hit with
        {
            HitType = network.GetHitType(),
            Power = network.GetValue(),
            MissWide = network.GetBool(),
            SkillDifference = network.GetValue(),
        };
        return new(hit, otherPlayer, isBallInGame, ping);
    }

    public MHitBallAvatar ConvertFromRemoteToLocalSpace()
    {
        // Velocity, spin and normal go through the same conversion as positions. That holds only
        // while the conversion adds no offset, which would change a direction.
        var (position, velocity, spin, normal) = Hit.InitFlightParams;
        var move = Hit.MovePlan;
        return this with
        {
            Hit = Hit with
            {
                InitFlightParams = new(
                    RemoteToLocalPos(position), RemoteToLocalPos(velocity), RemoteToLocalPos(spin), RemoteToLocalPos(normal)),
                MovePlan = move with
                {
                    StartPosition = RemoteToLocalPos(move.StartPosition),
                    DesiredPosition = RemoteToLocalPos(move.DesiredPosition),
                },
            },
            Player2CurrentPosition = RemoteToLocalPos(Player2CurrentPosition),
        };
    }

    public void Send(QVNetwork network)
    {
        var flight = Hit.InitFlightParams;
        var move = Hit.MovePlan;
        var points = Hit.HitParams;
        network.BeginWrite(QVNetworkMessageType.HitBallPhysicsMessage);
        network.AddVector3(flight.Position);
        network.AddVector3(flight.Velocity);
        network.AddVector3(flight.AngularVelocity);
        network.AddVector3(flight.OptionalNormal);
        network.AddVector3(move.StartPosition);
        network.AddVector3(move.DesiredPosition);
        network.AddFloats(move.TimeToGetToPosition, move.HitFlightTime);
        network.AddVector3(Player2CurrentPosition);
        network.AddFloats(Hit.HitTiming, Hit.MaxTiming);
        network.AddFloats(points.AttackPoints, points.OpponentDefensePoints, points.ReductionFactor, points.Quality);
        network.AddFloat(Hit.SimDeltaTime);
        network.AddBool(Hit.IsServe);
        network.AddBool(IsBallInGame);
        network.AddInt(PingTimeMs);
        // GetHitType accepts 0 up to Serve, so a type numbered above Serve would drop the frame at
        // the receiver.
        network.AddInt((int)Hit.HitType);
        network.AddFloat(Hit.Power);
        network.AddBool(Hit.MissWide);
        network.AddFloat(Hit.SkillDifference);
        network.EndWriteAndSend();
    }

    /// <summary>
    /// Clamps where other fields drop the frame: 45 points become 30, and the shot is still played.
    /// </summary>
    private static float GetSkillPoints(QVNetwork network) => Math.Clamp(network.GetFloat(), -MostSkillPoints, MostSkillPoints);
}
