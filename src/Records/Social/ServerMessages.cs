/*
 * Holds the messages of the inbox with their sender and attachments. An attachment names a
 * function and carries its parameters in order, so accepting a message means running each named
 * function on its Args. IsWellFormed compares the number of parameters with what the function
 * needs, and has to be asked before anything is granted.
 */
namespace Vantaro.Records;

/// <summary>The player's inbox.</summary>
public sealed class ServerMessages : ExtensibleRecord, IRecord<ServerMessages>
{
    public List<QVServerMessage> Messages { get; init; } = [];

    public static FieldList<ServerMessages> Fields => new()
    {
        { 1, r => r.Messages },
    };

    public sealed class QVServerMessage : ExtensibleRecord, IRecord<QVServerMessage>
    {
        public string? Title { get; set; }
        public string? Message { get; set; }
        public string? Type { get; set; }
        public Sender? Sender { get; set; }
        /// <summary>
        /// Starts as empty text and not null, unlike the other texts of a message.
        /// </summary>
        public string ImageUrl { get; set; } = "";
        /// <summary>
        /// Empty when accepting the message grants nothing.
        /// </summary>
        public List<Attachment> Attachments { get; init; } = [];
        public string? RequestId { get; set; }

        public static FieldList<QVServerMessage> Fields => new()
        {
            { 1, r => r.Title, (r, v) => r.Title = v },
            { 2, r => r.Message, (r, v) => r.Message = v },
            { 3, r => r.Type, (r, v) => r.Type = v },
            { 4, r => r.Sender, (r, v) => r.Sender = v },
            { 5, r => r.ImageUrl, (r, v) => r.ImageUrl = v },
            { 6, r => r.Attachments },
            { 7, r => r.RequestId, (r, v) => r.RequestId = v },
        };

        /// <summary>Something that accepting the message grants.</summary>
        public sealed class Attachment : ExtensibleRecord, IRecord<Attachment>
        {
            public string? FunctionKey { get; set; }
            /// <summary>
            /// Their order matters, as they carry no names. "AcceptGift" with two entries is not
            /// well formed, with three or more it is; a key that IsWellFormed doesn't list, or a
            /// null key, passes even with no entries.
            /// </summary>
            public List<Params> Args { get; init; } = [];

            public static FieldList<Attachment> Fields => new()
            {
                { 1, r => r.FunctionKey, (r, v) => r.FunctionKey = v },
                { 2, r => r.Args },
            };

            /// <summary>False when the handler would run out of parameters halfway. Such an attachment must be skipped whole.</summary>
            public bool IsWellFormed => FunctionKey switch
            {
                "AcceptGift" => Args.Count >= 3,
                "AcceptSocial" => Args.Count >= 2,
                _ => true,
            };

            /// <summary>
            /// One parameter, with a slot for each kind of value. Nothing marks which slot was
            /// meant, so the function has to know it from the position in Args.
            /// </summary>
            public sealed class Params : ExtensibleRecord, IRecord<Params>
            {
                public string StringArg { get; set; } = "";
                public int IntArg { get; set; }
                public float FloatArg { get; set; }
                public bool BoolArg { get; set; }

                public static FieldList<Params> Fields => new()
                {
                    { 1, r => r.StringArg, (r, v) => r.StringArg = v },
                    { 2, r => r.IntArg, (r, v) => r.IntArg = v },
                    { 3, r => r.FloatArg, (r, v) => r.FloatArg = v },
                    { 4, r => r.BoolArg, (r, v) => r.BoolArg = v },
                };
            }
        }
    }

    /// <summary>
    /// Name may be null, while FBId starts as empty text: test the one for null and the other for
    /// emptiness.
    /// </summary>
    public sealed class Sender : ExtensibleRecord, IRecord<Sender>
    {
        public string? Name { get; set; }
        public string FBId { get; set; } = "";

        public static FieldList<Sender> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.FBId, (r, v) => r.FBId = v },
        };
    }
}
