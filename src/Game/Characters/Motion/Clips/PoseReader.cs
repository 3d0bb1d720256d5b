using System.Text.Json;

namespace Vantaro;

/// <summary>
/// Reads poses that name only what differs: from the stance in "from", else from the pose before.
/// Instead of a "wrist" they may give the way the forehand rubber faces ("face") and the way the blade points ("tip");
/// instead of a "wristL", the way the left palm faces ("palmL").
/// </summary>
public sealed class PoseReader
{
    private readonly Dictionary<string, Pose> stances = [];

    public Pose Stance(string name)
        => stances.TryGetValue(name, out var pose) ? pose : throw new JsonException($"There is no stance \"{name}\".");

    public void AddStance(JsonElement stance) => stances.Add(stance.GetProperty("name").GetString()!, Read(stance, default));

    public PoseTrack ReadTrack(IEnumerable<JsonElement> keys)
    {
        var track = new List<PoseKey>();
        foreach (var key in keys)
            track.Add(new(key.GetProperty("at").GetSingle(), Read(key, track.LastOrDefault().Pose)));
        return new(track);
    }

    private Pose Read(JsonElement json, Pose before)
    {
        var pose = json.TryGetProperty("from", out var from) ? Stance(from.GetString()!) : before;
        foreach (var target in json.EnumerateObject().Where(field => IsTarget(field.Name)))
        {
            var index = Pose.TargetNames.IndexOf(target.Name);
            if (index < 0)
                throw new JsonException($"A pose has no target \"{target.Name}\".");
            pose.Targets[index] = Vector(target.Value);
        }

        if (json.TryGetProperty("face", out var face))
            pose.Wrist = RacketGrip.WristFor(pose, Vector(face), json.TryGetProperty("tip", out var tip) ? Vector(tip) : null);
        if (json.TryGetProperty("palmL", out var palm))
            pose.WristL = new Arm(new Trunk(pose), pose, BodySide.Left).WristForPalm(Vector(palm));
        return pose;
    }

    private static bool IsTarget(string field) => field is not ("name" or "at" or "from" or "face" or "tip" or "palmL");

    private static Vector3 Vector(JsonElement json) => json is { ValueKind: JsonValueKind.Array } && json.GetArrayLength() == 3
        ? new(json[0].GetSingle(), json[1].GetSingle(), json[2].GetSingle())
        : throw new JsonException($"{json} is not a list of three numbers.");
}
