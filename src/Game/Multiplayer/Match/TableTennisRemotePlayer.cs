namespace Vantaro;

/// <summary>
/// The replica of an online rival as a whole character. It decides nothing: it goes to each ball as his own player does, and
/// replays his swings and hits. When a hit is late, ball and racket wait for it at the contact; when it is early, it strikes at once.
/// </summary>
public sealed partial class TableTennisRemotePlayer(PlayerCharacter character)
    : TableTennisAvatarPlayer(character), RemotePlayerMessageHandlers
{
    /// <summary>The ball waits so long before a contact, which the body then never takes for over.</summary>
    private const float ShortOfContact = 0.001f;

    private double lastReportAt;

    /// <summary>The flight time at which the ball waits for the hit.</summary>
    private float? awaitedContact;

    public RemotePlayerConfig Tuning => Game.Config.Get<RemotePlayerConfig>();
    public float ServeTimeOffsetFraction => Tuning.ServeTimeOffsetFraction;
    public float MoveSpeed => Shoe.GetSpeed(Match.GameType.NumShotsInPoint);
    public float JumpSpeed => Shoe.GetJumpSpeed(Match.GameType.NumShotsInPoint);

    private MultiplayerParams Online => Match.Params.MultiplayerParams;
    private PhysicsBall Ball => Match.Ball;
    private FlightSequence Flight => Ball.FlightSequence;

    private ShoeAdapter Shoe => field ??= Game.Config.Get<MultiplayerRooms>().FindRoomByType(Online.RoomType) is { } room
        ? new RemoteShoe(Online.RemoteShoe, Game.Store.Catalogue, room)
        : new StoreShoe(Persona.GetItemForTypeAndId(Game, ItemType.Shoe, Online.ShoesId));

    public override float GetSkillPoints(SkillType skillType)
        => Match.Params.SkillPointsOffset + (Online.RemoteSkills?.GetSkillValue(skillType) ?? 0) * Match.Params.SkillPointsScale;

    public override void AwaitServe()
    {
        BallRemovedFromGame();
        PlayerPosition = ServeCentralPosition;
    }

    public override void OpponentChosenHitPlan(TableTennisPlayerBase opponent, HitPlan hitPlan)
    {
        if (Ball.IsBallInGame && hitPlan.HitParams.Type == HitParamsDB.HitType.Smash)
            WalkTo(new Vector3(0, 0, Table.Length * TableSide), MoveSpeed);
    }

    public override void BallRemovedFromGame()
    {
        ForgetBall();
        Ball.StopsAt = null;
        Reset();
    }

    public void SetPosition(in MRemotePosInfo report)
    {
        lastReportAt = report.ReceivedTimestamp;
        NoteServersPlace(report);
    }

    public bool HitBall(PhysicsBall ball, in MHitBallAvatar message)
    {
        var hit = message.Hit;
        var isDue = hit.IsServe ? IsInServe : BallFlyingTowardsMe && (Flight.IsActive || ball.IsBallInGame);
        if (!isDue)
            return false;
        if (hit.IsServe)
            StrikeServe();
        else
            swing?.StrikeNow();
        ForgetBall();
        Launch(ball, hit);
        ball.IsBallInGame = message.IsBallInGame;
        if (hit.MovePlan is { TimeToGetToPosition: > 0 and var seconds } walk)
            MovePlan.MoveToPosition(PlayerPosition, OnOwnSide(walk.DesiredPosition), seconds, hitFlightTime: walk.HitFlightTime);
        return true;
    }

    protected override void Update()
    {
        if (!Match.IsMatchReady)
            return;
        if (IsInServe)
            UpdateServe();
        else if (BallFlyingTowardsMe)
            AwaitSwipe();
        KineticPlan.DontMove = awaitedContact is not null && Ball.IsStopped;
        Ball.StopsAt = awaitedContact;

        if (KineticPlan.GetFirstElementOfType<KineticElementHit>() is not { } stroke)
            StepMovePlan();
        else if (stroke.TrackFlight is not null)
            CancelMovePlan();
    }

    private void Launch(PhysicsBall ball, in HitBallParamsPhysicsFlight hit)
    {
        var hasShownContact = ball.IsStopped;
        ball.IsServeBall = hit.IsServe;
        ball.PlayerThatHitBall = this;
        ball.HitParams = hit.HitParams;
        ball.Launch(new(hit.InitFlightParams, Game.ShotSearch.SymFlight) { DeltaTime = hit.SimDeltaTime });

        // As at every other hit, one frame shows the ball on the racket.
        ball.StopsAt = hasShownContact ? null : 0;
        PlaySound(HitTables.GetHit(hit.HitType).GetRange(hit.Power).GetQualityRange(hit.HitParams.Quality).GetClip(Game.Random));
        var band = HitTables.Judge(hit.HitTiming, hit.SkillDifference, hit.MaxTiming).Band;
        Match.Ui.BallFollower.SetColor(hit.MissWide ? Palette.Red : band.Color);
    }

    private void ForgetBall()
    {
        IsInServe = false;
        BallFlyingTowardsMe = false;
        KineticPlan.DontMove = false;
        awaitedContact = null;
        swing = null;
        serveStroke = null;
    }
}
