namespace Vantaro;

/// <summary>One skill of the player on a card of 304 x 136. The whole card is the button; the plus only says so.</summary>
public sealed class SkillDisplayButton : Card
{
    private const float LeastFill = 0.1f;
    private const float StarSize = 26;
    private const float StarsWidth = 108;

    private readonly Game game;
    private readonly Box plate = new(Boxes.Coral);
    private readonly Sprite icon = new();
    private readonly Label nameLabel = new("", TextStyles.Display(28), Align.Start);
    private readonly Label nameGloss = new("", TextStyles.Gloss);
    private readonly Label levelLabel = new("", TextStyles.Body(20), Align.Start);

    /// <param name="game">Whose player is shown.</param>
    /// <param name="onClick">Opens the training or the shop of <see cref="SkillType"/>, or the special skills.</param>
    public SkillDisplayButton(Game game, Action<SkillDisplayButton> onClick)
    {
        this.game = game;
        OnPress = () => onClick(this);
        this.With(
            plate.With(icon.Sized(58)).At(14, 14, 76, 76),
            new Row(8, Align.Start) { nameLabel, nameGloss }.At(106, 16, 140, 36),
            new Row(4, Align.Start) { levelLabel.Growing(), Stars.Sized(StarsWidth, StarSize) }.At(106, 54, 186, 28),
            PlusSprite.At(254, 14, 36, 36),
            Bar.At(16, 105, 272, 14));
    }

    public SkillType SkillType { get; private set; }

    /// <summary>It stands for the special skills, and <see cref="SkillType"/> means nothing.</summary>
    public bool SpecialSkills { get; private set; }

    /// <summary>Tells a trained skill in hundredths of a level instead of the level.</summary>
    public bool UseNumbersForLevel { get; init; }

    public Bar Bar { get; } = new();
    public StarsTable Stars { get; } = new(StarSize, Align.End);
    public Widget PlusSprite { get; } = new Box(Boxes.Yours.Rounded(10) with { LineWidth = 0 }) { new Sprite("plus").Sized(22) };

    public void Init(SkillType skillType)
    {
        SpecialSkills = false;
        SkillType = skillType;
        nameLabel.Text = skillType.ToString().ToUpperInvariant();
        // "Speed" is also an attribute, on the same screen.
        nameGloss.Text = skillType == SkillType.速度 ? "Shoes" : game.Stats.SkillConfig.GetSkillDescrption(skillType)?.Name ?? "";

        var value = game.Stats.GetSkillValue(skillType);
        if (skillType == SkillType.球拍)
            Show(Boxes.Violet, game.Store.UsedRacket.PreviewSpriteName, game.Store.UsedRacket.Name, value);
        else if (skillType == SkillType.速度)
            Show(Boxes.Teal, game.Store.UsedShoe.PreviewSpriteName, game.Store.UsedShoe.Name, value);
        else
            ShowTrained((int)value, value % 1);
    }

    public void InitForSpecialSkill()
    {
        SpecialSkills = true;
        nameLabel.Text = nameGloss.Text = "";
        Show(Boxes.Gold, "topspin", "Unlock Special Skills", 0.5f);
    }

    private void ShowTrained(int level, float progress)
    {
        var text = UseNumbersForLevel ? game.Stats.GetSkillValueCountString(SkillType) : $"等级: {level}";
        Show(SkillType == SkillType.防守 ? Boxes.Blue : Boxes.Coral, ((TrainedStat)SkillType).Icon, text, progress, level);
    }

    private void Show(BoxStyle plateStyle, string sprite, string levelText, float progress, int stars = 0)
    {
        plate.Style = plateStyle.Rounded(16);
        icon.SpriteName = sprite;
        levelLabel.Text = levelText;
        Bar.Fill = MathEx.Lerp(LeastFill, 1, progress);
        Stars.InitWithStars(stars);
        Stars.IsVisible = stars > 0;
        // Stars that don't fit slide over each other.
        Stars.Gap = Math.Min(0, (StarsWidth - stars * StarSize) / Math.Max(1, stars - 1));
    }
}
