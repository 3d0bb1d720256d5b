namespace Vantaro;

/// <summary>The kinds of things in the shop. The numbers are saved in the profile.</summary>
public enum ItemType
{
    /// <summary>Not a kind of item, but the shop's tab of what was added last.</summary>
    New,
    Clothes,
    Racket,
    Food,
    Special,
    Shoe,
}
