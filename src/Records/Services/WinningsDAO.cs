namespace Vantaro.Records;

/// <summary>The prizes of the last finished competition, in one of the two forms of reply.</summary>
public sealed class WinningsDAO : IRecord<WinningsDAO>
{
    public Lead? WinningsLead { get; set; }

    /// <summary>The server has confirmed that the prizes were taken.</summary>
    public bool AckReceived { get; set; }

    public CombinationLeads? CombWinningsLead { get; set; }

    public static FieldList<WinningsDAO> Fields => new()
    {
        { 1, r => r.WinningsLead, (r, v) => r.WinningsLead = v },
        { 2, r => r.AckReceived, (r, v) => r.AckReceived = v },
        { 3, r => r.CombWinningsLead, (r, v) => r.CombWinningsLead = v },
    };
}
