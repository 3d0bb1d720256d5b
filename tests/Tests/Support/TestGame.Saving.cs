namespace Vantaro.Tests;

public sealed partial class TestGame
{
    /// <summary>A game that a failed save stops dead: its log throws at that line.</summary>
    public static TestGame Mortal() => new(connect: options => options with { WriteLog = DieOfFailedSave });

    /// <summary>A folder in the place of its temporary file makes every save of a file fail.</summary>
    public DirectoryInfo BlockSavesOf(string fileName) => Directory.CreateDirectory(FileIO.FullPath(fileName) + ".tmp");

    /// <summary>A <see cref="Mortal"/> game does something, dies where it would write this file, and is started again.</summary>
    public TestGame DieAtSaveOf(string fileName, Action deed)
    {
        var block = BlockSavesOf(fileName);
        Assert.Throws<OperationCanceledException>(deed);
        block.Delete();
        return StartAgain();
    }

    private static void DieOfFailedSave(string line)
    {
        if (line.Contains("Can't save"))
            throw new OperationCanceledException(line);
    }
}
