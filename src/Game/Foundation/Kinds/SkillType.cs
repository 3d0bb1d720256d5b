namespace Vantaro;

/// <summary>The skills of a player. The names are the texts that screens show; the numbers are saved and sent to opponents.</summary>
public enum SkillType
{
    /// <summary>Attack.</summary>
    进攻,

    /// <summary>Defence.</summary>
    防守,

    /// <summary>Racket: 0 to 1, from the racket in use.</summary>
    球拍,

    /// <summary>Speed: 0 to 1, from the shoes in use.</summary>
    速度,

    /// <summary>Topspin.</summary>
    上旋,

    /// <summary>Backspin.</summary>
    下旋,

    /// <summary>Serve.</summary>
    发球,
}

public static class SkillIcons
{
    extension(SkillType skill)
    {
        /// <summary>Stands beside its name, for those who can't read it.</summary>
        public string SpriteName => skill switch
        {
            SkillType.防守 => "shield",
            SkillType.上旋 => "topspin",
            SkillType.下旋 => "backspin",
            SkillType.发球 => "serve",
            SkillType.球拍 => "paddle1",
            SkillType.速度 => "shoe",
            _ => "racket",
        };
    }
}
