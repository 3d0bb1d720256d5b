namespace Vantaro;

/// <summary>The numbers are saved and sent to opponents.</summary>
public enum LookSetType
{
    Face = 0,
    Skin = 1,
    Hair = 2,
    Eyes = 3,
    Shirt = 4,
    Pants = 5,
    Shoes = 6,
    Gender = 7,
    Racket = 8,
}
