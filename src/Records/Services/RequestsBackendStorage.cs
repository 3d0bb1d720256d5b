namespace Vantaro.Records;

/// <summary>The player id that the server gave last.</summary>
public sealed class RequestsBackendStorage : IRecord<RequestsBackendStorage>
{
    public string? LastKnownPid { get; set; }

    public static FieldList<RequestsBackendStorage> Fields => new()
    {
        { 1, r => r.LastKnownPid, (r, v) => r.LastKnownPid = v },
    };
}
