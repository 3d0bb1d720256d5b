/*
 * Runs the command with the crash handler already installed; a StartException becomes a message
 * and exit code 1.
 */
using Vantaro.Desktop;

try
{
    var line = CommandLine.Parse(args);
    CrashHandler.Install(line);
    Commands.Run(line);
    return 0;
}
catch (StartException error)
{
    Console.Error.WriteLine(error.Message);
    if (error.NeedsMessageBox)
        Window.ShowNotice(error.Message);
    return 1;
}
