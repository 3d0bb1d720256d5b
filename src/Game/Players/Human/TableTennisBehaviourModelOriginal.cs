namespace Vantaro;

/// <summary>
/// The person's hit as a model that is handed all it needs. It takes the player's own steps, but plainer: every shot is drawn
/// as one of quality 0, goes to a given point, and has no luck and no points to show.
/// </summary>
public static class TableTennisBehaviourModelOriginal
{
    public static HitBallReturn HitBall(in HitBallInput input)
    {
        var (player, ball) = (input.Player, input.Ball);
        if (input.Hit is not null && !ball.FlightSequence.IsActive && !ball.IsBallInGame)
            return default;

        var judged = player.JudgeHit(ball, input.HitType, input.Power, input.Timing, input.TimeTillHit);
        var timing = judged with { Quality = 0 };
        var shot = player.DrawShot(input.HitType, input.BallPos, input.Power, timing);
        var (x, outcome) = ShotAim.WithSideError(input.PositionToAimFor.X, shot.Drawn, luckPercent: 0, player.Match.Random);
        shot = shot with
        {
            Target = input.PositionToAimFor with { X = x },
            Outcome = outcome,
            SideSpin = player.SideSpinOf(shot, input.OrtogonalDistance),
        };

        var report = player.Send(ball, input.Hit, shot, timing) with { HitType = input.HitType, Power = input.Power };
        if (input.ShowMessages)
            player.Feedback.ShowShot(shot, timing, showsPoints: false);
        player.Report(report);
        return new(Success: true, report, judged);
    }

    /// <param name="Hit">The swing; none for a serve.</param>
    /// <param name="BallPos">Where the racket meets the ball.</param>
    public readonly record struct HitBallInput(
        TableTennisHumanPlayer Player, PhysicsBall Ball, KineticElementHit? Hit, HitParamsDB.HitType HitType, Vector3 BallPos)
    {
        public bool ShowMessages { get; init; } = true;

        /// <summary>Seconds from the ideal moment, and the seconds that the ball took to the racket.</summary>
        public float Timing { get; init; }

        public float TimeTillHit { get; init; }

        /// <summary>What the hit tables are asked with.</summary>
        public float Power { get; init; }

        /// <summary>How far the swipe has bent.</summary>
        public float OrtogonalDistance { get; init; }

        /// <summary>Only the direction towards it counts.</summary>
        public Vector3 PositionToAimFor { get; init; }
    }

    /// <param name="Timing">With the word, the colour and the quality that the swipe has earned.</param>
    public readonly record struct HitBallReturn(bool Success, HitBallParamsPhysicsFlight PhysicsFlight, SwipeTiming Timing);
}
