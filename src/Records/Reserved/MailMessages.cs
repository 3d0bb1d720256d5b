/*
 * Wraps the mails in a record of their own, with each mail nested as a Message that carries its
 * text, sender, times and action.
 */
namespace Vantaro.Records;

/// <summary>A list of mails. Part of the format; no file or reply carries it.</summary>
public sealed class MailMessages : IRecord<MailMessages>
{
    public List<Message> Messages { get; init; } = [];

    public static FieldList<MailMessages> Fields => new()
    {
        { 1, r => r.Messages },
    };

    /// <summary>
    /// IsRead and TimeRead are stored side by side, and setting one leaves the other as it was.
    /// Code that marks a mail as read has to think of both.
    /// </summary>
    public sealed class Message : IRecord<Message>
    {
        public string? SenderName { get; set; }
        public string? Text { get; set; }
        public bool IsRead { get; set; }
        public long TimeReceived { get; set; }
        public long TimeRead { get; set; }
        public string? Action { get; set; }

        public static FieldList<Message> Fields => new()
        {
            { 1, r => r.SenderName, (r, v) => r.SenderName = v },
            { 2, r => r.Text, (r, v) => r.Text = v },
            { 3, r => r.IsRead, (r, v) => r.IsRead = v },
            { 4, r => r.TimeReceived, (r, v) => r.TimeReceived = v },
            { 5, r => r.TimeRead, (r, v) => r.TimeRead = v },
            { 6, r => r.Action, (r, v) => r.Action = v },
        };
    }
}
