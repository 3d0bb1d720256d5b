namespace Vantaro.Tests;

public sealed class DartTests
{
    [Theory]
    [InlineData(1, true)]   // the same shape in another colour
    [InlineData(99, false)] // the last look, which has another shape
    public void A_look_replaces_a_part_only_for_another_shape(int lookIndex, bool isKept)
    {
        using var game = new TestGame();
        var dart = game.Scene.Add(new DartAssembler());
        var barrel = game.Config.Get<DartModelConfig>().GetDartPart(0)!;
        barrel.ApplyLook(dart, -1);
        var first = dart.GetPart(barrel.Type)!;

        barrel.ApplyLook(dart, lookIndex);

        Assert.Equal((isKept, isKept), (first == dart.GetPart(barrel.Type), !first.IsDestroyed));
    }
}
