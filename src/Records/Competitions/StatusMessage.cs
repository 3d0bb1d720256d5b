namespace Vantaro.Records;

/// <summary>The reply to a request that changes something on the server.</summary>
public sealed class StatusMessage : ExtensibleRecord, IRecord<StatusMessage>
{
    public bool Success { get; set; }
    public string Message { get; set; } = "";

    public static FieldList<StatusMessage> Fields => new()
    {
        { 1, r => r.Success, (r, v) => r.Success = v, Written.Always },
        { 2, r => r.Message, (r, v) => r.Message = v },
    };
}
