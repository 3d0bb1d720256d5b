/*
 * Checks that reading JSON names the file and the field at fault, and that a failed write keeps
 * the file that was there.
 */
using System.Text;

namespace Vantaro.Tests;

public sealed class FileTests
{
    /// <summary>
    /// The cases in turn: a required field missing, an unknown one, a wrong type, too few and too
    /// many coordinates, a bad colour, a number for an enum, and null for a string that may not be
    /// null.
    /// </summary>
    [Theory]
    [InlineData("""{ "at": [1, 2, 3] }""", "count")]
    [InlineData("""{ "count": 1, "cuont": 2 }""", "cuont")]
    [InlineData("""{ "count": "many" }""", "count")]
    [InlineData("""{ "count": 1, "at": [1, 2] }""", "at")]
    [InlineData("""{ "count": 1, "at": [1, 2, 3, 4] }""", "at")]
    [InlineData("""{ "count": 1, "tint": "red" }""", "tint")]
    [InlineData("""{ "count": 1, "key": 3 }""", "key")]
    [InlineData("""{ "count": 1, "name": null }""", "name")]
    public void A_wrong_field_names_itself_and_its_file(string json, string field)
    {
        var error = Assert.Throws<InvalidDataException>(() => StrictJson.Read<Sample>(Encoding.UTF8.GetBytes(json), "config/Sample.json"));

        Assert.StartsWith("config/Sample.json", error.Message);
        // The name must follow a dot or a quote and end there, so a longer word containing it does
        // not count.
        Assert.Matches($@"[.']{field}\b", error.Message);
    }

    [Fact]
    public void A_write_that_fails_leaves_the_old_file()
    {
        using var game = new TestGame();
        var path = Path.Combine(game.DataFolder, "file");
        Assert.True(SafeFile.TryWrite(path, [1], game.Log));
        // A folder under the temporary name makes the second write fail before the real file is
        // touched.
        Directory.CreateDirectory(path + ".tmp");

        Assert.False(SafeFile.TryWrite(path, [2], game.Log));
        Assert.Equal([1], File.ReadAllBytes(path));
    }

    private sealed record Sample
    {
        public required int Count { get; init; }
        public Vector3 At { get; init; }
        public Color Tint { get; init; }
        public Key Key { get; init; }
        public string Name { get; init; } = "";
    }
}
