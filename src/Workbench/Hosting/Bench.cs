/*
 * Gives a bench its name, its controls and a way to be found and opened. A subclass fills its
 * scene in Build and adds controls there through Button, Switch, Choice and Slider, which gather
 * in the list behind Controls. Nothing here empties that list, so Build should run once for an
 * instance.
 */
namespace Vantaro.Workbench;

/// <summary>A small scene in which one part of the game can be seen and tried. <c>EnergyBench</c> opens as "Energy".</summary>
public abstract class Bench
{
    private readonly List<BenchControl> controls = [];

    /// <summary>
    /// Cuts five letters off the end of the type name without looking at them, so a subclass's name
    /// has to end in Bench.
    /// </summary>
    public string Name => field ??= GetType().Name[..^nameof(Bench).Length];

    public IReadOnlyList<BenchControl> Controls => controls;

    public static IEnumerable<Bench> CreateAll() => Subclasses.CreateAll<Bench>();

    /// <summary>
    /// Searches newly created benches, ignoring case, and gives null when no name matches.
    /// </summary>
    public static Bench? Named(string name)
        => CreateAll().FirstOrDefault(bench => bench.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public void Open(Game game) => game.OpenScene(new BenchScene(this));

    public abstract void Build(Game game);

    protected void Button(string text, Action press) => controls.Add(new BenchButton(text, press));

    protected void Switch(string text, bool isOn, Action<bool> change) => controls.Add(new BenchSwitch(text, isOn, change));

    /// <summary>A slider over the values of an enumeration.</summary>
    protected void Choice<T>(string text, T value, Action<T> change) where T : struct, Enum
    {
        var all = Enum.GetValues<T>();
        // The slider runs over places in the array and not over the enum's numbers, so gaps do no
        // harm: values 1, 2 and 8 give a slider from 0 to 2.
        controls.Add(new BenchSlider(text, 0, all.Length - 1, Array.IndexOf(all, value), place => change(At(place)))
        {
            Describe = place => At(place).ToString(),
        });

        // Rounds to the nearest place, so 1.4 picks the second value and 1.6 the third.
        T At(float place) => all[(int)MathF.Round(place)];
    }

    protected void Slider(string text, float min, float max, float value, Action<float> change)
        => controls.Add(new BenchSlider(text, min, max, value, change));
}

public abstract record BenchControl(string Text);

public sealed record BenchButton(string Text, Action Press) : BenchControl(Text);

public sealed record BenchSwitch(string Text, bool IsOn, Action<bool> Change) : BenchControl(Text);

public sealed record BenchSlider(string Text, float Min, float Max, float Value, Action<float> Change) : BenchControl(Text)
{
    /// <summary>The whole caption for a value.</summary>
    public Func<float, string> Describe { get; init; } = value => $"{Text}  {value:0.##}";
}
