/*
 * Lets an install switch to the player behind a name and password. SignIn either creates an
 * account or verifies one, and both ways end in IssueToken, which stores a token's hash on the
 * calling install. Login then trades that token for the player it was issued for. Password hashing
 * happens between the database writes, and the number of sign-ins at work is governed by turns
 * from the limits.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Vantaro.Server;

/// <summary>Names with passwords, by which a second game becomes the same player. A sign-in gives a token; the login spends it.</summary>
public sealed class Accounts(Database database, Limits limits, int passwordRounds)
{
    private const int TokenSeconds = 5 * 60;
    private const int MaxFailures = 10;
    private const int ClosedSeconds = 15 * 60;

    /// <summary>Slow on purpose, so it never runs inside a transaction.</summary>
    private readonly PasswordHasher<Credentials> hasher
        = new(Options.Create(new PasswordHasherOptions { IterationCount = passwordRounds }));

    public Endpoint[] Endpoints =>
    [
        new(ServerPaths.SignIn, Needs.Player, SignIn) { MaxBody = Endpoint.SmallBody, IsScarce = true },
        new(ServerPaths.Login, Needs.Signature | Needs.KnownKey, Login),
    ];

    /// <returns>Null for a player without an account.</returns>
    public static string? NameOf(Sql sql, long player)
        => sql.One<string>("select name from accounts where player = @player", new { player });

    private async Task<Reply> SignIn(Call call)
    {
        var credentials = Credentials.FromBody(call.Body) ?? throw Call.Malformed("body");
        if (credentials.Fault is { } fault)
            throw new RefusalException(Status400BadRequest, fault);

        // The turn lasts until the method ends. Returning the task without awaiting it would give
        // the turn back while the hashing still runs.
        using var turn = await limits.TakeTurnToSignIn();
        return await (call.Text("new") == "true" ? Create(call, credentials) : Verify(call, credentials));
    }

    private Task<Reply> Create(Call call, Credentials credentials)
    {
        var hash = hasher.HashPassword(credentials, credentials.Password);
        return database.Write([call.Player], sql =>
        {
            // The first account goes to the calling player, progress included. If that player
            // already has one, the new name gets a new player.
            var player = NameOf(sql, call.Player) is null ? call.Player : CreatePlayer(sql, call);
            // The insert itself decides whether the name is free. A conflict leaves created at 0,
            // and there is no gap between a check and the insert for another sign-in to slip
            // through.
            var created = sql.Run(
                "insert into accounts (player, name, name_key, password_hash) values (@player, @Name, @key, @hash) on conflict do nothing",
                new { player, credentials.Name, key = KeyOf(credentials), hash });
            return created == 1 ? IssueToken(sql, call, player) : throw new RefusalException(Status409Conflict, "That name is taken.");
        });
    }

    private long CreatePlayer(Sql sql, Call call)
    {
        limits.NewPlayers.Count(call);
        return Players.Create(sql);
    }

    private async Task<Reply> Verify(Call call, Credentials credentials)
    {
        // This write must be finished before the slow check starts, or tries running side by side
        // would not see each other's count.
        var (player, hash) = await database.Write(sql => CountTry(sql, KeyOf(credentials), call.Now));
        // Nothing is left to write for a wrong password, as the try is already counted. A result
        // of SuccessRehashNeeded passes too, and the stored hash stays as it is.
        if (hasher.VerifyHashedPassword(credentials, hash, credentials.Password) == PasswordVerificationResult.Failed)
            throw Wrong();

        return await database.Write([player], sql =>
        {
            sql.Run("update accounts set failures = 0 where player = @player", new { player });
            return IssueToken(sql, call, player);
        });
    }

    /// <summary>A try counts as a failure until it has succeeded; otherwise any number could run side by side.</summary>
    private static (long Player, string Hash) CountTry(Sql sql, string key, long now)
    {
        // An unknown name gets the same answer as a wrong password.
        var account = sql.One<(long, string)?>("select player, password_hash from accounts where name_key = @key", new { key })
            ?? throw Wrong();
        // Ten tries, each less than 15 minutes after the one before, bring failures to 10, and the
        // eleventh matches no row. A refused try leaves failed_at alone, so it doesn't prolong the
        // wait: 900 seconds after the tenth the next one is let in and sets the count back to 1.
        var counted = sql.Run($"""
            update accounts set failures = case when failed_at > @forgotten then failures + 1 else 1 end, failed_at = @now
            where name_key = @key and (failures < {MaxFailures} or failed_at <= @forgotten)
            """, new { key, now, forgotten = now - ClosedSeconds });
        return counted == 1
            ? account
            : throw new RefusalException(Status429TooManyRequests, "Too many wrong passwords. Please try again in 15 minutes.");
    }

    private static Reply IssueToken(Sql sql, Call call, long player)
    {
        // The text leaves only in this reply; the database keeps its hash. An install has room for
        // one token, so a new sign-in replaces the former.
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        sql.Run(
            "update installs set token_hash = @hash, token_player = @player, token_time = @Now where key_hash = @KeyHash",
            new { hash = HashOf(token), player, call.Now, call.KeyHash });
        return Reply.Text(token);
    }

    /// <summary>The week that was offered to the install's former player must not be acknowledged for the new one.</summary>
    private Task<Reply> Login(Call call) => database.Write([call.Player], sql =>
    {
        // Checking and clearing the token in one statement lets it work just once, and only on the
        // install that signed in. A token from second 1,000 is good through second 1,299. The
        // expressions after "set" see the old row, so the case compares the former player with the
        // new one, while "returning" gives the new one.
        var player = sql.One<long?>("""
            update installs
            set player = token_player, token_hash = null, offered_week = case when player = token_player then offered_week else -1 end
            where key_hash = @KeyHash and token_hash = @hash and token_time > @expired
            returning player
            """, new { call.KeyHash, hash = HashOf(call.Text("accessToken")), expired = call.Now - TokenSeconds });
        return player is null
            ? throw new RefusalException(Status403Forbidden, "The sign-in has run out. Please log in again.")
            : Reply.Record(new FBLogin { FbId = $"{player}", Pid = $"{player}" });
    });

    /// <summary>
    /// Makes "Anna" and "anna" the same account, while the name keeps its spelling. Stored keys
    /// depend on this form, so another one would no longer find them.
    /// </summary>
    private static string KeyOf(Credentials credentials) => credentials.Name.ToUpperInvariant();

    /// <summary>
    /// Unsalted, so that equal tokens give equal bytes and Login can search by them.
    /// </summary>
    private static byte[] HashOf(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    private static RefusalException Wrong() => new(Status403Forbidden, "The name or the password is wrong.");
}
