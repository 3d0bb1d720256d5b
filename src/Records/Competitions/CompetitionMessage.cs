namespace Vantaro.Records;

/// <summary>The competition that is running.</summary>
public sealed class CompetitionMessage : ExtensibleRecord, IRecord<CompetitionMessage>
{
    public int CompetitionIndex { get; set; }

    /// <summary>Seconds from the arrival of the reply to the end of the competition; not a date.</summary>
    public long CompEndTimestamp { get; set; }

    public static FieldList<CompetitionMessage> Fields => new()
    {
        { 1, r => r.CompetitionIndex, (r, v) => r.CompetitionIndex = v, Written.Always },
        { 3, r => r.CompEndTimestamp, (r, v) => r.CompEndTimestamp = v, Written.Always },
    };
}
