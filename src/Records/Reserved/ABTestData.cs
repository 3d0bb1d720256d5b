namespace Vantaro.Records;

/// <summary>The variants chosen in experiments. Part of the format; no file or reply carries it.</summary>
public sealed class ABTestData : IRecord<ABTestData>
{
    public List<TestData> Tests { get; init; } = [];

    public static FieldList<ABTestData> Fields => new()
    {
        { 1, r => r.Tests },
    };

    public sealed class TestData : IRecord<TestData>
    {
        public string? Id { get; set; }
        public int VariantIndex { get; set; }

        public static FieldList<TestData> Fields => new()
        {
            { 1, r => r.Id, (r, v) => r.Id = v },
            { 2, r => r.VariantIndex, (r, v) => r.VariantIndex = v },
        };
    }
}
