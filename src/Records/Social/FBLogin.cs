/*
 * Carries the two ids of a login reply; both are null until they are read or set.
 */
namespace Vantaro.Records;

/// <summary>The reply to a login.</summary>
public sealed class FBLogin : ExtensibleRecord, IRecord<FBLogin>
{
    public string? FbId { get; set; }
    public string? Pid { get; set; }

    public static FieldList<FBLogin> Fields => new()
    {
        { 1, r => r.FbId, (r, v) => r.FbId = v },
        { 2, r => r.Pid, (r, v) => r.Pid = v },
    };
}
