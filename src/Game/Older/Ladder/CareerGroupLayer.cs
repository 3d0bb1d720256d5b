/*
 * Lists a group's opponents and starts a match against the chosen one. ShowWithGroup stores the
 * group and opens the screen; OnEnable then rebuilds header, portraits and rows from it, so the
 * stars are read afresh at each opening.
 */
using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>The opponents of one group of the older ladder.</summary>
public sealed class CareerGroupLayer() : MenuScreen("Ladder")
{
    private const int FacePixels = 192;

    private readonly CareerListGroupHeader header = new();
    private readonly Column table = new(14, Align.Start);
    private Component? portraits;

    public CareerGroup Group { get; set; } = null!;

    public void ShowWithGroup(CareerGroup group)
    {
        // Has to be set before the push, because OnEnable reads it and it is null until then.
        Group = group;
        Navigation.Push(this);
    }

    protected override Widget Build()
        => new Widget { Veil.FromRight(900), Veil.FromTop(), header, table.At(560, 112, 696, 584, Hang.Right) };

    protected override void OnEnable()
    {
        header.Init(Game.OlderLadder, Group);
        // The portraits hang under one component, so destroying that removes the faces of the
        // previous opening before new ones are made.
        portraits?.Destroy();
        portraits = Add(new Component());
        table.Clear();
        foreach (var opponent in Group.Opponents)
        {
            var face = new CharacterPortrait(Game, Game.Outfits.Opponent(opponent.Name), PortraitFraming.Head, FacePixels, FacePixels);
            table.Add(new CareerListButton(Game.OlderLadder, opponent, portraits.Add(face).Texture, () => Play(opponent)));
        }
    }

    private void Play(CareerOpponent opponent)
    {
        // Closed rows can be pressed too; the check here is what keeps their match from starting.
        if (Game.OlderLadder.IsActive(opponent))
            Game.ScreenNavigation.LoadMatch(Game.OlderLadder.ToMatchParameters(opponent));
        else
            Game.UIDialog.ShowOk("Level not opened", "Win against previous opponents to open this one!", "Ok");
    }
}
