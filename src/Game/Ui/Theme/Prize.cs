/*
 * Shows an icon beside a gain, and can count that number up from 0 by setting Amount repeatedly.
 */
namespace Vantaro;

/// <summary>An icon and a gain in gold: "+30".</summary>
public sealed class Prize : Row
{
    private readonly Label label;

    public Prize(string icon, float size) : base(size / 6)
    {
        label = new Label("+0", TextStyles.Word(size, Color.Hex(0xFFE27A)));
        this.With(new Sprite(icon).Sized(size * 1.15f), label);
    }

    public int Amount
    {
        get;
        set
        {
            // The label starts at "+0" to match the first Amount, so an equal value needs no new
            // text.
            if (field != value)
                label.Text = $"+{value}";
            field = value;
        }
    }

    public void CountTo(int amount, float seconds)
    {
        Amount = 0;
        Animate(nameof(Amount), seconds, share => Amount = (int)(amount * share));
    }
}
