namespace Vantaro;

/// <summary>The teams that a player can play for, each with its flag.</summary>
public static class GameConstants
{
    /// <summary>The numbers are saved and sent to other players: never change one.</summary>
    public enum Flags
    {
        勇士 = 0,
        华夏龙队 = 1,
        日耳曼战车 = 2,
        不列颠狮心 = 3,
        东瀛武士 = 4,
        狼骑 = 5,
        北极熊军团 = 6,
        太极虎阵 = 7,
        北欧海盗 = 8,
        山姆大叔队 = 9,
        高卢雄鸡 = 10,
        蓝衣军团 = 11,
        波兰铁骑 = 12,
        斗牛士军团 = 13,
        袋鼠军团 = 14,
        神鹰 = 15,
        桑巴军团 = 16,
        枫叶军团 = 17,
        童话 = 18,
        狂想 = 19,
        白象群 = 20,
        千岛之国队 = 21,
        马来勇士 = 22,
        狮城勇士 = 23,
        灵猫 = 24,
        阿苏鲁之鹰 = 25,
        潘帕斯雄鹰 = 26,
        雪国战士 = 27,
        红魔军团 = 28,
        雄狮 = 29,
        勇者之心 = 30,
        咖啡农战士 = 31,
        格子军团 = 32,
        法老之队 = 33,
        海的菠萝 = 34,
        冰刀 = 35,
        蓝白军团 = 36,
        极光 = 37,
        绿巨人 = 38,
        雷鬼军团 = 39,
        波罗的海之狮 = 40,
        冥火大公 = 41,
        马盾 = 42,
        阿兹特克鹰 = 43,
        橙色军团 = 44,
        全黑军团 = 45,
        海盗 = 46,
        航海者之队 = 47,
        巴尔干雄鹰 = 48,
        铁骑 = 49,
        猎鹰 = 50,
        军刀 = 51,
        泰拳勇士 = 52,
        星月之师 = 53,
        铁拳 = 54,
        高原之鹰 = 55,
        南方狮 = 56,
    }

    /// <summary>In the order of their flags' numbers.</summary>
    public static ImmutableArray<Country> Countries { get; } = [.. Enum.GetValues<Flags>().Select(Describe)];

    /// <summary>An unknown number, as a damaged file or a newer game may bring, gives the first country.</summary>
    public static Country CountryForFlag(int flag) => Countries[flag >= 0 && flag < Countries.Length ? flag : 0];

    public static Country CountryForFlag(Flags flag) => CountryForFlag((int)flag);

    public static Country? CountryForName(string name)
        => Countries.FirstOrDefault(country => country.CountryName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public static void SetFlag(Sprite? sprite, int flag) => sprite?.SpriteName = CountryForFlag(flag).SpriteName;

    public static void SetFlag(Sprite? sprite, Flags flag) => SetFlag(sprite, (int)flag);

    /// <summary>An unknown name leaves the sprite as it is.</summary>
    public static void SetFlag(Sprite? sprite, string countryName)
    {
        if (CountryForName(countryName) is { } country)
            SetFlag(sprite, country.Flag);
    }

    private static Country Describe(Flags flag) => new(flag, flag == Flags.全黑军团 ? "new-zeland-flag" : $"{flag}-flag", flag.ToString());

    public sealed record Country(Flags Flag, string SpriteName, string CountryName);
}
