namespace Vantaro;

/// <summary>A volume's slider. Each change is heard at once, and the last is saved when the row is hidden.</summary>
public abstract class VolumeRow : GameComponent
{
    private readonly Label value = new("", TextStyles.Display(28), Align.End);
    private bool isMoved;

    protected VolumeRow(string title, string icon)
    {
        Slider = new Slider(onChange: _ => OnMoved()).Named($"{title} slider");
        Row = new Panel
        {
            new Box(Boxes.Blue) { new Sprite(icon).Sized(36) }.At(18, 18, 56, 56),
            new Label(title, TextStyles.Display(28), Align.Start).At(92, 0, 150, 92),
            Slider.At(248, 24, 356, 44),
            value.At(608, 0, 80, 92),
        };
    }

    public Widget Row { get; }
    public Slider Slider { get; }

    protected abstract float SavedVolume { get; set; }

    /// <summary>Rounded first, since a float would cut some whole numbers down to the one below.</summary>
    private float Volume => MathF.Round(Slider.Value * SoundManager.MaxHumanReadable, 3);

    protected abstract void SetLevel(int volume);

    protected override void OnEnable()
    {
        Slider.Value = SavedVolume / SoundManager.MaxHumanReadable;
        UpdateValue();
    }

    protected override void OnDisable()
    {
        // One that was only looked at must not write its value into a profile that has come from the cloud meanwhile.
        if (!isMoved)
            return;
        isMoved = false;
        SavedVolume = Volume;
        Game.PlayerSettings.Save();
    }

    private void OnMoved()
    {
        isMoved = true;
        UpdateValue();
    }

    private void UpdateValue()
    {
        var volume = (int)Volume;
        value.Text = volume == 0 ? "Mute" : $"{volume}";
        SetLevel(volume);
    }
}
