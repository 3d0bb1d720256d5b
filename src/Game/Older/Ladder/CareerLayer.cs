/*
 * Lists the ladder's groups and leads from an open one to its opponents. The rows are made anew in
 * OnEnable, since they don't follow later changes in stars or locks.
 */
using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>The groups of the older ladder.</summary>
public sealed class CareerLayer() : MenuScreen("Ladder")
{
    private readonly Column table = new(14, Align.Start);

    protected override Widget Build()
        => new Widget { Veil.FromRight(900), Veil.FromTop(), new ScreenHeader("LADDER"), table.At(560, 112, 696, 584, Hang.Right) };

    protected override void OnEnable()
    {
        table.Clear();
        table.With(Game.OlderLadder.Groups.Select(group => new CareerGroupButton(Game.OlderLadder, group, () => Open(group))));
    }

    private void Open(CareerGroup group)
    {
        // A closed group answers with a message instead of opening.
        if (Game.OlderLadder.IsActive(group))
            Navigation.Layer<CareerGroupLayer>().ShowWithGroup(group);
        else
            Game.UIDialog.ShowOk("Locked", "Pass previous levels to unlock!", "Ok");
    }
}
