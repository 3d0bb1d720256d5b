using System.Runtime.CompilerServices;

namespace Vantaro.Tests;

/// <summary>Players' files and the server's saves hold these bytes. A line may be added, but never changed.</summary>
public sealed class RecordFormatTests
{
    [Fact]
    public void Every_field_of_every_record_keeps_its_bytes()
    {
        var kept = File.ReadAllLines(FixturePath());
        var written = SampleRecords.AllTypes.SelectMany(SampleRecords.BytesOfEachField).ToList();

        Assert.Equal("", string.Join('\n', kept.Except(written).Select(line => $"Changed or gone: {line}")));
        Assert.True(kept.Length == written.Count, $"Add to {FixturePath()}:\n{string.Join('\n', written.Except(kept))}");
    }

    private static string FixturePath([CallerFilePath] string source = "")
        => Path.Combine(Path.GetDirectoryName(source)!, "RecordBytes.txt");
}
