/*
 * Runs the ball machine drill as a timed task. Init sets up the player, the machine and a ring of
 * balls, and StartMatch starts Run, which mounts, aims and fires one ball a turn until the supply
 * is used up and then ends the match. Returns come in beside that loop through OnBallHitObject,
 * which closes the ball and passes a first contact with the table to Judge; a good one goes on to
 * Score, which has the next target drawn after a short wait. The ball's IsBallInGame flag links
 * the two paths: ShootBall opens a ball, and its first counted contact or its next turn closes it.
 */
namespace Vantaro;

/// <summary>The target drill: the ball machine fires at a steady pace, and each return that lands in the target scores.</summary>
public sealed class TableTennisHitTargets : TableTennisGameTypeBase
{
    /// <summary>The machine's balls are used in turn, so the last few still roll about.</summary>
    private const int BallCount = 4;

    private const float IntroSeconds = 2;
    private const float SecondsAfterLastBall = 2;
    private const float SecondsToNextTarget = 0.5f;
    private const float MissMarkSeconds = 0.5f;
    private const float HitMarkSeconds = 0.25f;
    private const float FlashSeconds = 0.5f;
    private const float MarkLift = 0.02f;
    private const int HumanSide = -1;

    /// <summary>Where the machine's head is.</summary>
    public static readonly Vector3 BallPosition = new(0, BallMachineController.HeadHeight, 1.5f * Table.HalfLength);

    private readonly List<PhysicsBall> balls = [];
    private TableTennisPlayerBase humanPlayer = null!;
    private TargetSequence targets = null!;
    private int currentBallIndex;
    /// <summary>
    /// ResumeGameWithBalls lowers this in place of raising the supply, so after a resume it is no
    /// longer the number of shots made.
    /// </summary>
    private int ballsFired;

    /// <summary>The target has been hit, and its successor isn't there yet.</summary>
    private bool isHighlightHit;

    public HitTargetsDefinition Definition { get; private set; } = new();
    public BallMachineController BallMachine { get; } = new();
    public int TargetsHit { get; private set; }

    private TabletopHighlight Highlight => Match.Ui.TabletopHighlight;
    private HitsDisplay Display => Match.Ui.HitsDisplay;

    public override void Init(TableTennisMatchController match)
    {
        base.Init(match);
        Definition = match.Params.HitTargetsDefinition ?? Definition;
        targets = new TargetSequence(Definition.Targets, match.Random);
        humanPlayer = match.CreateHumanPlayer(HumanSide, canAlwaysHit: true);
        IsMatchReady = true;

        Add(BallMachine).Transform.LocalPosition = BallPosition.OnGround();
        BallMachine.Transform.LocalRotation = QuaternionEx.AngleAxis(180, Vector3.UnitY);
        balls.Add(match.Ball);
        while (balls.Count < BallCount)
            balls.Add(match.CreateBall());
        // Each ball stays disabled until Run mounts it for its first turn.
        balls.ForEach(ball => ball.IsEnabled = false);

        match.Ui.SinglePlayerUI.IsVisible = false;
        Display.Show(0, Definition.BallsAvailable, Definition.BallsAvailable);
        Display.SetTitle("Targets");
    }

    public override void StartMatch(int activePlayer)
    {
        Match.CameraCues?.OnBallComing();
        Match.CameraController.Settle();
        StartTask(Run());
    }

    /// <summary>Goes on with more balls, for a drill whose end has been put off.</summary>
    public void ResumeGameWithBalls(int count)
    {
        // With 20 balls available and all fired, 5 more set the count back to 15, and the loop has
        // 5 turns to go.
        ballsFired -= count;
        ShowBallsLeft();
        // A loop that still runs is stopped, so that two never fire side by side. The new Run
        // repeats the intro, draws a new target and starts a list of aims from its first entry.
        StopTasks();
        StartTask(Run());
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        if (Match.Ball.IsBallInGame)
            NumShotsInPoint++;
    }

    /// <summary>Only the first thing that a return touches counts, so a ball off the net is dead even if it drops in.</summary>
    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        // A ball from the machine has no hitter until it is returned, so its own bounce on the
        // player's half is passed over here.
        if (!ball.IsBallInGame || hitObject == HitObjectTag.Floor || ball.PlayerThatHitBall != humanPlayer)
            return;
        ball.IsBallInGame = false;
        // Once the match has its result, a late return is closed but no longer judged, so the
        // score can't change.
        if (hitObject == HitObjectTag.Table && Match.Result is null)
            Judge(position.OnGround(Table.TabletopY + MarkLift), ball.HitParams.Quality);
    }

    private IEnumerator<Wait> Run()
    {
        BallMachine.GetUp();
        yield return Wait.Seconds(IntroSeconds);
        SetNewRandomTarget();

        // A turn is two halves: a pause, then the mounted ball is held while the machine aims.
        // With a delay of 1.5 seconds each takes 0.75, and shots are 1.5 apart.
        var halfDelay = Definition.Delay / 2;
        // The first turn is played whatever the supply, so 0 balls available still gives one shot.
        // A negative supply keeps the loop going until the task is stopped.
        for (var turn = 0; turn == 0 || ballsFired < Definition.BallsAvailable || Definition.BallsAvailable < 0; turn++)
        {
            yield return Wait.Seconds(halfDelay);
            // The index is a field and isn't reset, so a resumed drill takes the ball after the
            // last one used, which has had the least time to come to rest behind it in the ring.
            var ball = balls[currentBallIndex++ % BallCount];
            var x = Table.HalfWidth * Definition.DrawAim(turn, Match.Random);
            ball.IsEnabled = true;
            // The ball may still be in play from its last turn. Closing it keeps a contact from
            // being judged while it sits in the machine.
            ball.IsBallInGame = false;
            BallMachine.MountBall(ball, halfDelay);
            BallMachine.PointAt(new Vector3(x, Table.TabletopY + 1, 0));
            yield return Wait.Seconds(halfDelay);
            ShootBall(ball, x);
        }
        // Leaves the last return time to land, since nothing is judged after the result is set.
        yield return Wait.Seconds(SecondsAfterLastBall);
        Match.End(new MatchResult(IsWon: true, TargetsHit));
    }

    private void ShootBall(PhysicsBall ball, float x)
    {
        // HumanSide turns the drawn depth to the player's half: 0.5 lies midway between the net
        // and the player's end line.
        var aim = new Vector3(x, 0, HumanSide * Table.HalfLength * Definition.ZRange.Random(Match.Random));
        var shot = new ShotQuery(ball.Position, aim - BallPosition, Definition.HeightAboveNet, Spin: 0);
        // The search gives the slowest and the fastest speed for this shot, and Strength picks a
        // point between them: with 4 and 8, a strength of 0.75 gives 7.
        var slowest = Game.ShotSearch.FindSpeed(shot, OptimumSearchType.SearchMin).Magnitude;
        var fastest = Game.ShotSearch.FindSpeed(shot, OptimumSearchType.SearchMax).Magnitude;
        var launch = shot.Launch(float.Lerp(slowest, fastest, Definition.Strength));
        // With attack points of -0.5 and a defence of 3 the ball carries 2.5; if they aren't
        // relative, it stays at -0.5.
        var defence = Definition.IsAttackPointsRelative ? humanPlayer.GetSkillPoints(SkillType.防守) : 0;

        ballsFired++;
        ShowBallsLeft();
        Match.SetCurrentBall(ball);
        ball.HitParams = new HitParameters(Definition.AttackPoints + defence, ReductionFactor: 1, OpponentDefensePoints: 0, Quality: 0);
        // Clears the hitter of the ball's last turn. Otherwise the machine's shot would pass for
        // the player's return and be judged at its first bounce.
        ball.PlayerThatHitBall = null;
        ball.IsBallInGame = true;
        ball.Launch(new(launch, Game.ShotSearch.SymFlight) { DeltaTime = shot.Step });
        ball.PlaySound("machine shot", 1);
        Match.Ui.BallFollower.SetColor(Color.White);
        Match.CameraCues?.OnBallComing();
        humanPlayer.ReceiveBall(ball);
    }

    private void ShowBallsLeft() => Display.UpdateBalls(Definition.BallsAvailable - ballsFired, Definition.BallsAvailable);

    private void SetNewRandomTarget()
    {
        isHighlightHit = false;
        if (Definition.HitType == HitParamsDB.HitType.Smash)
            (humanPlayer as TableTennisHumanPlayer)?.PrepareForSmash();
        Highlight.ShowHighlight(targets.Draw(), TabletopHighlight.Waiting);
    }

    private void Judge(Vector3 contact, float quality)
    {
        // A ball that lands in the old target while the next is awaited counts as a miss, so one
        // target can't score twice.
        if (isHighlightHit || !Highlight.IsHighlightHit(contact))
        {
            Match.Ui.BallMarker.ShowOnPos(contact, Palette.Red, MissMarkSeconds);
        }
        else if (Definition.UseMinQuality && quality < Definition.MinQuality)
        {
            Match.Ui.BallMarker.ShowOnPos(contact, Palette.Red, HitMarkSeconds);
            // The target stays in play after a return of too low quality, and its colour goes back
            // to waiting. A quality equal to the minimum passes.
            Highlight.FlashColor(TabletopHighlight.Waiting, Palette.Red, FlashSeconds);
            Game.Audio.Play("denied");
        }
        else
        {
            Match.Ui.BallMarker.ShowOnPos(contact, TabletopHighlight.Scored, HitMarkSeconds);
            Score(contact);
        }
    }

    private void Score(Vector3 contact)
    {
        isHighlightHit = true;
        TargetsHit++;
        // This may already move on to the next kind of target, but the one on the table stays
        // until SetNewRandomTarget draws again.
        targets.CountHit();
        Highlight.SetHighlightHit(TabletopHighlight.Scored);

        var marks = Match.Params.GameParams;
        var stars = marks?.GetStarCountWithZero(TargetsHit) ?? 0;
        // A star is new only if this very hit raised the count. Without marks the right side is
        // null, the comparison is false, and the plain coin sounds.
        var isNewStar = stars > marks?.GetStarCountWithZero(TargetsHit - 1);
        Display.UpdateScore(TargetsHit, contact, isNewStar, marks?.GetStarCountProgress(TargetsHit) ?? 0);
        Game.Audio.Play(isNewStar ? $"star {stars}" : "coin");
        this.WaitAndExecute(SecondsToNextTarget, SetNewRandomTarget);
    }
}
