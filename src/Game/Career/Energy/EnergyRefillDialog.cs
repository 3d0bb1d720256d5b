/*
 * Lists the food the player owns and lets it be eaten one unit at a time. A press starts Eat,
 * which consumes the food, shrinks its row and calls ShowOwnedEnergyRefills to fill the rows anew
 * from what is left.
 */
namespace Vantaro;

/// <summary>The player's own food, a row for each unit. It closes itself when the last one is eaten.</summary>
public sealed class EnergyRefillDialog : EnergyLayer
{
    private const float ShrinkSeconds = 0.16f;

    /// <summary>The next row moves under the finger, and must not be eaten by the second half of a double tap.</summary>
    private const float DeafSeconds = 0.25f;

    private readonly List<EnergyItemButton> shopItems = [];
    private readonly Column table = new Column(8, Align.Start).Padded(0, 4);
    private readonly ScrollView view;
    /// <summary>
    /// While this runs, further presses are ignored.
    /// </summary>
    private ResumableTask? eating;

    public EnergyRefillDialog() => view = new ScrollView(table);

    public void ShowOwnedEnergyRefills(bool isPushedAlready)
    {
        var food = Game.Food.Owned();
        if (food.Count == 0)
        {
            OnCancel();
            return;
        }

        // Rows are added but not removed. With three rows and two units of food, the loop below
        // gives the third null, which hides it.
        while (shopItems.Count < food.Count)
        {
            shopItems.Add(new EnergyItemButton(OnUseRefill).Named(QVFormat.IndexName(shopItems.Count)));
            table.Add(shopItems[^1]);
        }
        for (var index = 0; index < shopItems.Count; index++)
            shopItems[index].Init(food.ElementAtOrDefault(index));

        if (!isPushedAlready)
        {
            Navigation.PushModal(this);
            shopItems[0].Use.Focus();
        }
        // Jumps to the top on opening, but scrolls there after a meal.
        UITools.AlignToTopOnScroll(shopItems[0], view, 4, atOnce: !isPushedAlready);
    }

    protected override Widget Build() => new Widget
    {
        new Veil(),
        new DialogFrame("My food", OnCancel).At(320, 104, 640, 540).With(view.At(20, 88, 600, 434)),
    };

    private void OnUseRefill(EnergyItemButton row)
    {
        if (eating is not { IsRunning: true } && row.MyItem is { } food)
            eating = StartTask(Eat(row, food));
    }

    private IEnumerator<Wait> Eat(EnergyItemButton row, StoreItem food)
    {
        if (Game.Food.Eat(food))
        {
            App.Audio.Play("energy");
            HeaderEnergy?.Pill.Icon.Pop(1.4f, 0.35f);
        }
        // The row shrinks even if Eat returned false; the refill afterwards shows what is really
        // owned.
        yield return Wait.For(UIAnimTools.DoScaleFromTo(row, 1, 0, ShrinkSeconds, Ease.In));
        ShowOwnedEnergyRefills(isPushedAlready: true);
        // The first row still exists after the last unit is eaten, because the list does not
        // shrink.
        shopItems[0].Use.Focus();
        // Keeps the task running, and with it the guard in OnUseRefill.
        yield return Wait.RealSeconds(DeafSeconds);
    }
}
