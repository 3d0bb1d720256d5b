/*
 * Runs the command that the arguments name and returns 0, or 1 after describing a start, database
 * or disk failure; other exceptions stay unhandled.
 */
using Vantaro.Server;

// An empty variable counts as unset.
var defaults = new ServerOptions
{
    Postgres = Environment.GetEnvironmentVariable(ServerOptions.DatabaseVariable) is { Length: > 0 } database ? database : null,
    Log = line => Console.Error.WriteLine($"{DateTime.UtcNow:u} {line}"),
};
try
{
    await Commands.Run(CommandLine.Parse(args, defaults), Console.Out);
    return 0;
}
catch (Exception error) when (error is StartException || Database.IsTrouble(error) || SafeFile.IsDiskTrouble(error))
{
    Console.Error.WriteLine(Database.Describe(error));
    return 1;
}
