namespace Vantaro.Records;

public static class FBModels
{
    /// <summary>A reply of the social network. Part of the format; no file or request carries it.</summary>
    public sealed class Response : ExtensibleRecord, IRecord<Response>
    {
        public string? CallbackHandle { get; set; }
        public string? Status { get; set; }
        public string Data { get; set; } = "";
        public string Error { get; set; } = "";

        public static FieldList<Response> Fields => new()
        {
            { 1, r => r.CallbackHandle, (r, v) => r.CallbackHandle = v },
            { 2, r => r.Status, (r, v) => r.Status = v },
            { 3, r => r.Data, (r, v) => r.Data = v },
            { 4, r => r.Error, (r, v) => r.Error = v },
        };
    }
}
