namespace Vantaro.Workbench;

/// <summary>
/// Plays clips on the unbent body and measures it, to fill copies of their records. A root's way comes from the record itself,
/// so only hand and racket can differ from it.
/// </summary>
public sealed class KineticAnimationImport(PlayerCharacter character) : GameComponent
{
    /// <summary>An import runs on beyond the clip's end, so that all of its root motion has come.</summary>
    private const float PlayedShare = 1.25f;

    private readonly Dictionary<string, ImportedRecord> imported = [];

    public IReadOnlyCollection<ImportedRecord> Imported => imported.Values;
    public MoveAnimationInfo? ImportingAnimation { get; private set; }

    private CharacterModel Model => character.Look.Model;

    /// <summary>One after another, each as long as it plays. Meanwhile the character's own body rests.</summary>
    public void ImportAnimations(IEnumerable<MoveAnimationInfo> records)
    {
        StopTasks();
        StartTask(ImportEach([.. records]));
    }

    public void StopImporting()
    {
        StopTasks();
        ImportingAnimation = null;
        character.Body.IsEnabled = true;
    }

    /// <summary>Writes all records, with the imported ones in place of theirs, into the data folder.</summary>
    /// <returns>The file; none when the disk refuses.</returns>
    public string? Save()
    {
        var records = this.Records();
        var copy = records with
        {
            MoveAnimations = records.MoveAnimations.ConvertAll(Latest),
            HitAnimations = records.HitAnimations.ConvertAll(Latest),
            ServeMoveAnimations = records.ServeMoveAnimations.ConvertAll(Latest),
            ServeHitAnimations = records.ServeHitAnimations.ConvertAll(Latest),
        };
        var file = Path.Combine(Game.DataFolder, $"{nameof(KineticAnimationInfoDB)}.json");
        return SafeFile.TryWrite(file, RecordsJson.Write(copy), Game.Log) ? file : null;

        T Latest<T>(T record) where T : MoveAnimationInfo => imported.GetValueOrDefault(record.AnimatorStateName)?.Measured as T ?? record;
    }

    private static RootMotion RootAt(MoveAnimationInfo record, float time) => record.ToAnimatorState().MotionBetween(0, time);

    private static Vector3 Carried(Vector3 point, RootMotion root) => root.Travel + root.Turn.Rotate(point);

    private static MoveAnimationInfo Measure(MoveAnimationInfo record, MotionClip clip)
    {
        var time = record.AdjustmentsTimeWindow.Min > 0 ? 0.9f * record.AdjustmentsTimeWindow.Min : 0.2f * record.ClipLength;
        var (root, pose) = (RootAt(record, time), clip.At(time));
        var checkpoint = new KineticAnimationInfo.CheckpointInfo(time, root.Travel)
        {
            TurnDegrees = record.TurnDegrees * time / record.ClipLength,
            HitHandPositionChange = Carried(new Arm(new Trunk(pose), pose, BodySide.Right).OnHand(RacketGrip.Fist), root),
        };
        var measured = record with { Checkpoints = [checkpoint], PositionChange = RootAt(record, record.ClipLength).Travel };
        return measured is HitAnimationInfo hit && clip is Stroke stroke ? MeasureContact(hit, stroke) : measured;
    }

    private static HitAnimationInfo MeasureContact(HitAnimationInfo record, Stroke stroke)
    {
        var (root, racket) = (RootAt(record, record.HitTime), RacketGrip.Of(stroke.At(record.HitTime)));
        var facing = racket.Face * stroke.RubberSign;
        return record with
        {
            HitPosition = Carried(racket.Blade + facing * RacketGrip.BallDistance, root),
            RacketFacingAtHit = root.Turn.Rotate(facing),
            HandRotationAtHit = Kinematics.ToRotationVector(racket.HandTurn * Matrix4x4.CreateFromQuaternion(root.Turn)),
        };
    }

    private IEnumerator<Wait> ImportEach(List<MoveAnimationInfo> records)
    {
        character.Body.IsEnabled = false;
        foreach (var record in records)
        {
            // The toss has a contact, but no racket in it.
            var clip = Game.Motions.Clips.GetValueOrDefault(record.AnimatorStateName);
            if (clip is null || (record is HitAnimationInfo && clip is not Stroke))
                continue;
            ImportingAnimation = record;
            for (var time = 0f; time < PlayedShare * record.ClipLength; time += Game.Clock.Delta)
            {
                var root = RootAt(record, time);
                (Model.Transform.Position, Model.Transform.Rotation) = (ToolBench.Home + root.Travel, root.Turn);
                Rig.Solve(clip.At(time), Model.Bones);
                yield return Wait.NextFrame;
            }
            imported[record.AnimatorStateName] = new(record, Measure(record, clip));
        }
        StopImporting();
    }
}

/// <summary>A record as it was given, and as the body has it.</summary>
public sealed record ImportedRecord(MoveAnimationInfo Given, MoveAnimationInfo Measured)
{
    /// <summary>A ball that is no farther off still lies on the middle of the rubber.</summary>
    private const float LargestOffset = 0.02f;

    private const float LargestDegrees = 10;

    public float Offset
        => (Given, Measured) is (HitAnimationInfo a, HitAnimationInfo b) ? Vector3.Distance(a.HitPosition, b.HitPosition) : 0;

    public float Degrees
        => (Given, Measured) is (HitAnimationInfo a, HitAnimationInfo b) ? Vector3Ex.Angle(a.RacketFacingAtHit, b.RacketFacingAtHit) : 0;

    public bool Differs => Offset > LargestOffset || Degrees > LargestDegrees;
}
