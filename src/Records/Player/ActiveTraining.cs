namespace Vantaro.Records;

/// <summary>An entry of the profile's reserved training lists. The running training is made of <see cref="Training"/>s.</summary>
public sealed class ActiveTraining : IRecord<ActiveTraining>
{
    public int Id { get; set; }
    public long StartTime { get; set; }

    public static FieldList<ActiveTraining> Fields => new()
    {
        { 1, r => r.Id, (r, v) => r.Id = v },
        { 2, r => r.StartTime, (r, v) => r.StartTime = v },
    };
}
