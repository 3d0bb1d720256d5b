namespace Vantaro;

/// <summary>A row of the <see cref="CountryWheel"/>.</summary>
public sealed class CountrySelectButton : Pressable
{
    private readonly Sprite countryFlag;
    private readonly Label countryName;

    public CountrySelectButton(GameConstants.Country country, Action onPress) : base(onPress)
    {
        Country = country;
        IsFocusable = false;
        Sound = null;
        countryFlag = new Sprite(country.SpriteName).At(36, 8, 69, 46, Hang.Left);
        countryName = new Label(country.CountryName, TextStyles.Display(32), Align.Start).At(128, 0, 340, 62, Hang.Left);
        countryName.Pivot = new Vector2(0, 0.5f);
        this.With(countryFlag, countryName);
    }

    public GameConstants.Country Country { get; }

    /// <summary>It gets smaller and paler with each row that it is away from the middle.</summary>
    public void ShowAtDistance(float rows)
    {
        countryFlag.Scale = countryName.Scale = Math.Max(1 - 0.15f * rows, 0.66f);
        countryName.Color = Color.Lerp(Palette.Navy, Color.White, MathEx.InverseLerp(0.35f, 0.65f, rows));
        Alpha = Math.Clamp(1.45f - 0.45f * rows, 0, 1);
    }
}
