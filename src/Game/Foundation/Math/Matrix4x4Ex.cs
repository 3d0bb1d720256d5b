/*
 * Builds matrices from rows and multiplies with the vector on the left, so the fourth row holds a
 * translation.
 */
namespace Vantaro;

public static class Matrix4x4Ex
{
    public static Matrix4x4 GetNewMatrix4x4(Vector4 row0, Vector4 row1, Vector4 row2, Vector4 row3)
        => Matrix4x4.Create(row0, row1, row2, row3);

    /// <summary>The row vector times the matrix.</summary>
    public static Vector4 MultiplyByVector(Vector4 vector, Matrix4x4 matrix) => Vector4.Transform(vector, matrix);
}
