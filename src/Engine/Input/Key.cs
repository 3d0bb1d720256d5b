namespace Vantaro.Engine;

/// <summary>Keys by their place on the keyboard; letters are named as on a US layout.</summary>
public enum Key
{
    None,
    Escape, Enter, Space, Tab, Backspace, Delete, Home, End, PageUp, PageDown,
    Left, Right, Up, Down, Shift,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}
