namespace Vantaro.Records;

/// <summary>The id that the server gives a player.</summary>
public sealed class Pid : ExtensibleRecord, IRecord<Pid>
{
    public string? Id { get; set; }

    public static FieldList<Pid> Fields => new()
    {
        { 1, r => r.Id, (r, v) => r.Id = v },
    };
}
