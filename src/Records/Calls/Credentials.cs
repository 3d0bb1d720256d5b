using System.Text;

namespace Vantaro.Records;

/// <summary>An account's name and password, with the rules that the panel and the server both hold them to.</summary>
public sealed class Credentials(string name, string password)
{
    public const int MinNameLength = 3;
    public const int MaxNameLength = 20;
    public const int MinPasswordLength = 8;
    public const int MaxPasswordLength = 128;

    public string Name { get; } = name.Trim();
    public string Password => password;

    /// <summary>What is wrong with them, in words for the player; null when nothing is.</summary>
    public string? Fault => this switch
    {
        { Name.Length: < MinNameLength or > MaxNameLength } => $"A name has {MinNameLength} to {MaxNameLength} characters.",
        _ when !Name.EnumerateRunes().All(IsAllowedInName) => "A name has letters, digits, spaces and . _ - only.",
        { Password.Length: < MinPasswordLength or > MaxPasswordLength }
            => $"A password has {MinPasswordLength} to {MaxPasswordLength} characters.",
        _ => null,
    };

    /// <summary>The body of a sign-in: they never stand in an address, which proxies write to their logs.</summary>
    public string ToBody() => $"{Name}\n{Password}";

    public static Credentials? FromBody(string body) => body.Split('\n', 2) is [var name, var password] ? new(name, password) : null;

    private static bool IsAllowedInName(Rune rune) => Rune.IsLetterOrDigit(rune) || rune.Value is ' ' or '.' or '_' or '-';
}
