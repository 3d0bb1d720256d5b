/*
 * Plays the racket without a pointer: it glides to a serving place or to the apex of a landing,
 * and supplies a swipe towards the rival's half. All gliding is done by one task that writes the
 * racket's position, and each new move stops the one before.
 */
namespace Vantaro;

public sealed partial class RacketHand
{
    private const float AutoServeSpeed = 30;
    private const float AutoReturnSpeed = 40;
    private const float AutoServeSeconds = 0.5f;

    /// <summary>For the workbench: the racket goes to each ball by itself, and plays it to the middle.</summary>
    public bool AutoPilot
    {
        get;
        set
        {
            field = value;
            StopTasks();
            if (player.IsInServe)
                ServeByItself();
        }
    }

    private void ServeByItself()
    {
        if (!AutoPilot)
            return;
        MoveToPos(new(0, BareRacket.PlayingHeight, 1.3f * Table.HalfLength * player.TableSide), AutoServeSpeed);
        // Started after MoveToPos, because that call stops the running tasks.
        this.WaitAndExecute(AutoServeSeconds, () =>
        {
            // The serve may have ended during the wait, so it is checked again.
            if (player.IsInServe)
                HitBall(Game.Clock.RealTime);
        });
    }

    private void ReturnByItself(in Landing landing)
    {
        if (AutoPilot)
            MoveToPos(landing.Apex.OnGround(BareRacket.PlayingHeight), AutoReturnSpeed);
    }

    private Vector3 AutoSwipe()
    {
        // The target has the ball's own height, so the swipe is level; it lies on the centre line,
        // halfway between net and end line.
        var way = new Vector3(0, Ball.Position.Y, -0.5f * Table.HalfLength * player.TableSide) - Ball.Position;
        return way.Normalized() * RacketDef.TopFingerSpeed * Settings.AutoSpeed.Random(player.Random);
    }

    private void MoveToPos(Vector3 end, float speed)
    {
        StopTasks();
        StartTask(Glide(Position, Vector3.Distance(Position, end) / speed));

        IEnumerator<Wait> Glide(Vector3 start, float seconds)
        {
            for (var time = Game.Clock.Delta; time < seconds; time += Game.Clock.Delta)
            {
                Racket.Position = Vector3.Lerp(start, end, time / seconds);
                yield return Wait.NextFrame;
            }
            // Lands exactly on the goal, also when the distance is zero and the loop never runs.
            Racket.Position = end;
        }
    }
}
