/*
 * Adds, scales, multiplies, transposes and inverts matrices. Elementwise operators copy an operand
 * and change the copy through a span over its 16 elements, laid out row by row; the named methods
 * only forward to the operators. Division goes through multiplication: by a reciprocal for a
 * scalar, by Invert for a matrix, and Invert itself ends in a scalar division. The scalar
 * operators underneath wrap instead of saturating, so intermediate results have to fit the range
 * of VInt.
 */
namespace lumo.math;

public partial struct TSMatrix4
{
    public static TSMatrix4 operator +(in TSMatrix4 matrix1, in TSMatrix4 matrix2)
    {
        // The copy keeps both operands unchanged, even when the same variable is passed twice.
        TSMatrix4 result = matrix1;
        Span<VInt> elements = writable(ref result);
        ReadOnlySpan<VInt> others = elementsOf(matrix2);
        for (int i = 0; i < elements.Length; i++)
            elements[i] += others[i];
        return result;
    }

    public static TSMatrix4 operator -(in TSMatrix4 matrix1, in TSMatrix4 matrix2)
    {
        TSMatrix4 result = matrix1;
        Span<VInt> elements = writable(ref result);
        ReadOnlySpan<VInt> others = elementsOf(matrix2);
        for (int i = 0; i < elements.Length; i++)
            elements[i] -= others[i];
        return result;
    }

    /// <summary>
    /// Multiplying by minus one is exact in fixed point, so no low bits are lost here.
    /// </summary>
    public static TSMatrix4 operator -(in TSMatrix4 matrix) => matrix * -VInt.One;

    public static TSMatrix4 operator *(in TSMatrix4 matrix, VInt factor)
    {
        TSMatrix4 result = matrix;
        // The ref variable makes the loop write into result; a plain one would only hold a copy of
        // the element.
        foreach (ref VInt element in writable(ref result))
            element *= factor;
        return result;
    }

    public static TSMatrix4 operator *(VInt factor, in TSMatrix4 matrix) => matrix * factor;

    /// <summary>Applies the first matrix, then the second.</summary>
    public static TSMatrix4 operator *(in TSMatrix4 matrix1, in TSMatrix4 matrix2)
    {
        TSMatrix4 result = default;
        Span<VInt> elements = writable(ref result);
        ReadOnlySpan<VInt> a = elementsOf(matrix1);
        ReadOnlySpan<VInt> b = elementsOf(matrix2);
        // The row counter is the flat index of the row's first element, hence the steps of 4.
        for (int row = 0; row < 16; row += 4)
        {
            for (int column = 0; column < 4; column++)
            {
                // The dot product of a row of a and a column of b, whose elements lie 4 apart. For
                // row 4 and column 1 this fills M22 with M21 * M12 + M22 * M22 + M23 * M32 + M24 *
                // M42, the first factor of each taken from a. Each product is rounded down before
                // the sum, so regrouping a chain of matrices can change low bits.
                elements[row + column] = a[row] * b[column] + a[row + 1] * b[column + 4]
                    + a[row + 2] * b[column + 8] + a[row + 3] * b[column + 12];
            }
        }

        return result;
    }

    /// <summary>Multiplies by the reciprocal, so the last bits differ from dividing each element.</summary>
    public static TSMatrix4 operator /(in TSMatrix4 matrix, VInt divider) => matrix * (VInt.One / divider);

    /// <summary>
    /// Undoes matrix2 after matrix1. The order matters, as matrix products don't commute.
    /// </summary>
    public static TSMatrix4 operator /(in TSMatrix4 matrix1, in TSMatrix4 matrix2) => matrix1 * Invert(matrix2);

    public static TSMatrix4 Add(in TSMatrix4 matrix1, in TSMatrix4 matrix2) => matrix1 + matrix2;

    public static TSMatrix4 Subtract(in TSMatrix4 matrix1, in TSMatrix4 matrix2) => matrix1 - matrix2;

    public static TSMatrix4 Multiply(in TSMatrix4 matrix1, in TSMatrix4 matrix2) => matrix1 * matrix2;

    public static TSMatrix4 Multiply(in TSMatrix4 matrix1, VInt factor) => matrix1 * factor;

    public static TSMatrix4 Divide(in TSMatrix4 matrix1, in TSMatrix4 matrix2) => matrix1 / matrix2;

    public static TSMatrix4 Divide(in TSMatrix4 matrix1, VInt divider) => matrix1 / divider;

    public static TSMatrix4 Negate(in TSMatrix4 matrix) => -matrix;

    /// <summary>
    /// The constructor takes its arguments row by row, so each line here lists one column of the
    /// source.
    /// </summary>
    public static TSMatrix4 Transpose(in TSMatrix4 matrix) => new(
        matrix.M11, matrix.M21, matrix.M31, matrix.M41,
        matrix.M12, matrix.M22, matrix.M32, matrix.M42,
        matrix.M13, matrix.M23, matrix.M33, matrix.M43,
        matrix.M14, matrix.M24, matrix.M34, matrix.M44);

    public readonly VInt Determinant()
    {
        // The 2 by 2 minors of the lower two rows, shared by the four cofactors of the first row
        // below. Invert expands its determinant differently, so the two can differ in the low
        // bits.
        VInt m1 = M33 * M44 - M34 * M43;
        VInt m2 = M32 * M44 - M34 * M42;
        VInt m3 = M32 * M43 - M33 * M42;
        VInt m4 = M31 * M44 - M34 * M41;
        VInt m5 = M31 * M43 - M33 * M41;
        VInt m6 = M31 * M42 - M32 * M41;
        return M11 * (M22 * m1 - M23 * m2 + M24 * m3)
            - M12 * (M21 * m1 - M23 * m4 + M24 * m5)
            + M13 * (M21 * m2 - M22 * m4 + M24 * m6)
            - M14 * (M21 * m3 - M22 * m5 + M23 * m6);
    }

    /// <summary>Returns the inverse; for a singular matrix, its negated adjugate.</summary>
    public static TSMatrix4 Invert(in TSMatrix4 matrix)
    {
        TSMatrix4 m = matrix;

        // The 2 by 2 minors of the upper and of the lower two rows.
        VInt a0 = m.M11 * m.M22 - m.M12 * m.M21;
        VInt a1 = m.M11 * m.M23 - m.M13 * m.M21;
        VInt a2 = m.M11 * m.M24 - m.M14 * m.M21;
        VInt a3 = m.M12 * m.M23 - m.M13 * m.M22;
        VInt a4 = m.M12 * m.M24 - m.M14 * m.M22;
        VInt a5 = m.M13 * m.M24 - m.M14 * m.M23;
        VInt b0 = m.M31 * m.M42 - m.M32 * m.M41;
        VInt b1 = m.M31 * m.M43 - m.M33 * m.M41;
        VInt b2 = m.M31 * m.M44 - m.M34 * m.M41;
        VInt b3 = m.M32 * m.M43 - m.M33 * m.M42;
        VInt b4 = m.M32 * m.M44 - m.M34 * m.M42;
        VInt b5 = m.M33 * m.M44 - m.M34 * m.M43;

        // Each minor of the upper rows meets the lower one from the other two columns: a0 uses
        // columns 1 and 2, b5 columns 3 and 4. A uniform scale of 1000 gives 1,000,000,000, which
        // still fits; 2000 would give 8,000,000,000, which doesn't.
        VInt determinant = a0 * b5 - a1 * b4 + a2 * b3 + a3 * b2 - a4 * b1 + a5 * b0;
        // The cofactors, already transposed. For a diagonal of 2, 1, 1, 1 this is 1, 2, 2, 2, and
        // dividing by the determinant 2 leaves 0.5, 1, 1, 1.
        var adjugate = new TSMatrix4(
            m.M22 * b5 - m.M23 * b4 + m.M24 * b3,
            -m.M12 * b5 + m.M13 * b4 - m.M14 * b3,
            m.M42 * a5 - m.M43 * a4 + m.M44 * a3,
            -m.M32 * a5 + m.M33 * a4 - m.M34 * a3,
            -m.M21 * b5 + m.M23 * b2 - m.M24 * b1,
            m.M11 * b5 - m.M13 * b2 + m.M14 * b1,
            -m.M41 * a5 + m.M43 * a2 - m.M44 * a1,
            m.M31 * a5 - m.M33 * a2 + m.M34 * a1,
            m.M21 * b4 - m.M22 * b2 + m.M24 * b0,
            -m.M11 * b4 + m.M12 * b2 - m.M14 * b0,
            m.M41 * a4 - m.M42 * a2 + m.M44 * a0,
            -m.M31 * a4 + m.M32 * a2 - m.M34 * a0,
            -m.M21 * b3 + m.M22 * b1 - m.M23 * b0,
            m.M11 * b3 - m.M12 * b1 + m.M13 * b0,
            -m.M41 * a3 + m.M42 * a1 - m.M43 * a0,
            m.M31 * a3 - m.M32 * a1 + m.M33 * a0);
        // A zero determinant raises no error: its reciprocal comes out as -1, which is what
        // negates the adjugate.
        return adjugate / determinant;
    }
}
