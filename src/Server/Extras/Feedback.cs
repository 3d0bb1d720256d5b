using System.Net;
using System.Web;

namespace Vantaro.Server;

/// <summary>The two support forms. A browser fills them in, without a key: the player id that comes along is only a claim.</summary>
public sealed class Feedback(Database database)
{
    /// <summary>So that a text in any script fits into a body, where one character takes up to nine bytes.</summary>
    private const int MaxLength = 1800;

    public Endpoint[] Endpoints =>
    [
        .. FormOf(ServerPaths.Suggestion, "Your idea", "What would make Vantaro better?"),
        .. FormOf(ServerPaths.BugReport, "Report a bug", "What did you do, and what happened then?"),
    ];

    public Task<List<FeedbackEntry>> ReadAll()
        => database.Read(sql => sql.All<FeedbackEntry>("select kind, player, text, sent_at as sentAt from feedback order by id"));

    private Endpoint[] FormOf(string path, string title, string question) =>
    [
        new(path, Needs.Nothing, call => Task.FromResult(Show(call, title, question))),
        new(path, Needs.Nothing, call => Take(call, path)) { MaxBody = Endpoint.SmallBody, IsScarce = true },
    ];

    /// <summary>The form has no action, so it comes back to its own address, with the player id.</summary>
    private static Reply Show(Call call, string title, string question)
    {
        var name = WebUtility.HtmlEncode(PlainText.Line(call.Text("player_name"), 40));
        return Page(call, title, $"""
            <form method="post">
              <label for="text">{(name.Length > 0 ? $"Hello, {name}! " : "")}{question}</label>
              <textarea id="text" name="text" rows="10" maxlength="{MaxLength}" required autofocus></textarea>
              <button>Send</button>
            </form>
            """);
    }

    private async Task<Reply> Take(Call call, string kind)
    {
        var text = PlainText.Lines(HttpUtility.ParseQueryString(call.Body)["text"] ?? "", MaxLength);
        if (text.Length == 0)
            throw new RefusalException(Status400BadRequest, "Please write a few words first.");

        var player = long.TryParse(call.Text("player_id"), out var claimed) ? claimed : 0;
        await database.Write(sql => sql.Run(
            "insert into feedback values (@id, @kind, @player, @text, @Now)",
            new { id = Nonces.Draw(call.Now), kind, player, text, call.Now }));
        return Page(call, "Thank you!", "<p>Your message has arrived. You can close this page and play on.</p>");
    }

    private static Reply Page(Call call, string title, string body)
    {
        call.Http.Response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'";
        return Reply.Page($$"""
            <!doctype html>
            <html lang="en">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width, initial-scale=1">
            <title>Vantaro: {{title}}</title>
            <style>
              body { max-width: 36rem; margin: 3rem auto; padding: 0 1rem; font: 1.1rem/1.5 sans-serif; color: #fff; background: #1c2550 }
              textarea, button { border: 0; border-radius: .75rem; font: inherit }
              textarea { box-sizing: border-box; width: 100%; margin: 1rem 0; padding: .75rem }
              button { padding: .6rem 2.5rem; color: #fff; background: #15864d }
            </style>
            <h1>{{title}}</h1>
            {{body}}
            </html>
            """);
    }
}

public sealed record FeedbackEntry(string Kind, long Player, string Text, long SentAt)
{
    /// <summary>The text is indented, so that none can pass for the head of another entry.</summary>
    public override string ToString()
        => $"{DateTimeOffset.FromUnixTimeSeconds(SentAt):u} {Kind}, {(Player == 0 ? "no player id" : $"says to be player {Player}")}\n"
            + $"    {Text.Replace("\n", "\n    ")}\n";
}
