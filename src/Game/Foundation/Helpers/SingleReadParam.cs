namespace Vantaro;

/// <summary>A value that is handed over once: reading it clears <see cref="IsSet"/>, although the value stays.</summary>
public sealed class SingleReadParam<T>
{
    public bool IsSet { get; private set; }

    public T? Param
    {
        get
        {
            IsSet = false;
            return field;
        }
        set
        {
            field = value;
            IsSet = true;
        }
    }
}
