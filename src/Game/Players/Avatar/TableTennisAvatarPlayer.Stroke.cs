namespace Vantaro;

// What every stroke has in common, a person's or the computer's. A serve is the stroke without a swing element.
public abstract partial class TableTennisAvatarPlayer
{
    /// <summary>
    /// A hitch makes the contact come long before its time. A flight advanced by all of that could reach net or table
    /// before the rules have heard of the hit.
    /// </summary>
    private const float LongestLead = 1 / 24f;

    /// <summary>On a way faster than this the shoes may squeak.</summary>
    private const float SqueakSpeed = 0.6f;

    protected Vector3 ContactOf(PhysicsBall ball, KineticElementHit? swing)
        => swing is null ? ServePosition : ball.FlightSequence.PositionAt(swing.FlightTimeWhenHit);

    /// <summary>Sends the ball off as a search has found it, with a sound of the shot's row in the hit tables.</summary>
    protected void Strike(PhysicsBall ball, KineticElementHit? swing, in FlightParams launch, QualityRange row)
        => Strike(ball, swing, launch, row.GetClip(Game.Random));

    protected void Strike(PhysicsBall ball, KineticElementHit? swing, in FlightParams launch, string? sound)
    {
        var lead = swing is null ? 0 : Math.Clamp(swing.FlightTimeWhenHit - ball.FlightSequence.FlightTime, 0, LongestLead);
        (ball.IsServeBall, ball.PlayerThatHitBall) = (swing is null, this);
        ball.Launch(new(launch, Game.ShotSearch.SymFlight) { DeltaTime = ShotQuery.StepOf(ball.IsServeBall) });
        ball.Advance(lead);
        PlaySound(sound);
    }

    protected void SqueakOnTheWayTo(HitPlan plan)
    {
        var secondsLeft = plan.HitFlightTime - Match.Ball.FlightSequence.FlightTime;
        var isRun = secondsLeft > 0 && Vector3Ex.HorizontalDistance(PlayerPosition, plan.StartAnimPosition) / secondsLeft > SqueakSpeed;
        if (isRun && Game.Random.Next(2) == 0)
            this.WaitAndExecute(secondsLeft * Game.Random.Range(0.5f, 0.9f), PlaySqueekSound);
    }

    private void PlaySqueekSound() => Game.Audio.PlayAt(Match.Ball.ShoeSqueek, PlayerPosition, Game.Random.Range(0.5f, 1));
}
