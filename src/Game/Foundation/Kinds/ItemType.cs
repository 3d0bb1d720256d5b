namespace Vantaro;

/// <summary>The kinds of things in the shop. The numbers are saved in the profile.</summary>
public enum ItemType
{
    /// <summary>Not a kind of item, but what was added last. No shop lists it.</summary>
    New,
    Clothes,
    Racket,
    Food,
    Special,
    Shoe,
}
