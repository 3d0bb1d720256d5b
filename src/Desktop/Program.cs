using Vantaro.Desktop;

try
{
    Commands.Run(CommandLine.Parse(args));
    return 0;
}
catch (StartException error)
{
    Console.Error.WriteLine(error.Message);
    if (error.NeedsMessageBox)
        Window.ShowNotice(error.Message);
    return 1;
}
