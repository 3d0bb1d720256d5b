/*
 * Stages the end of a match with two characters mirrored about x = 0 and a camera that glides in.
 * OnEnable clears the umpire away, lets the hall celebrate when tag 0 has won, and starts one Act
 * task per outfit, whose index is the team tag. LateUpdate places the camera from the age of the
 * stage.
 */
namespace Vantaro;

/// <summary>
/// The two players before the table, for the results: the winner cheers and the other takes it well. It takes the camera.
/// </summary>
/// <param name="outfits">By team tag.</param>
/// <param name="hall">It celebrates the local player's win.</param>
public sealed class ResultsStage(IReadOnlyList<Outfit> outfits, int winnerIndex, Hall? hall = null) : GameComponent
{
    private const float ApproachSeconds = 2.5f;
    private const float FirstFeelingSeconds = 2.2f;

    private float age;

    protected override int Order => FrameOrder.Cameras;

    private MatchResultsConfig Config => Game.Config.Get<MatchResultsConfig>();

    protected override void OnEnable()
    {
        hall?.Umpire.IsEnabled = false;
        if (winnerIndex == 0)
            hall?.Celebrate(Config.Place);
        foreach (var (tag, outfit) in outfits.Index())
            StartTask(Act(tag, outfit));
    }

    protected override void LateUpdate()
    {
        age += Game.Clock.RealDelta;
        // Approach is an offset that shrinks as the eased share grows; at a share of 1 the camera
        // stands at Eye.
        var eye = Config.Eye + Config.Approach * (1 - Ease.Out.At(age / ApproachSeconds));
        Scene.Camera.Place(eye, Config.Target, Config.FieldOfViewDegrees);
    }

    private IEnumerator<Wait> Act(int tag, Outfit outfit)
    {
        // A negative winnerIndex matches no tag, so without a winner both shrug and then stand
        // calm.
        var (first, then) = tag == winnerIndex ? (Gesture.Cheer, Gesture.Triumph)
            : winnerIndex < 0 ? (Gesture.Shrug, Gesture.Calm)
            : (Gesture.Sad, Gesture.HandsOnHips);
        var side = tag == 0 ? -1 : 1;
        var character = Add(new StandingCharacter(Game, outfit, first, BodyDetail.Match, seed: tag));
        character.Transform.Position = Config.Place with { X = Config.Place.X * side };
        character.Transform.Rotation = QuaternionEx.AngleAxis(180 + Config.TurnInwardsDegrees * side, Vector3.UnitY);

        // Tag 0 changes after 2.2 seconds and tag 1 after 2.5, so the two don't move in step.
        yield return Wait.RealSeconds(FirstFeelingSeconds + tag * 0.3f);
        character.Motion.Act(then);
        character.Motion.Mood = tag == winnerIndex ? FaceMood.Joy : FaceMood.Calm;
    }
}
