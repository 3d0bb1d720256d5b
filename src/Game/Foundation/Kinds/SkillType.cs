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
