using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace lumo.math;

/// <summary>
/// A 4 by 4 matrix, declared row by row. Points are row vectors multiplied from the left: the first three rows are
/// the images of the axes, the fourth is the translation, and a product applies its first factor first.
/// </summary>
public partial struct TSMatrix4(
    VInt m11, VInt m12, VInt m13, VInt m14,
    VInt m21, VInt m22, VInt m23, VInt m24,
    VInt m31, VInt m32, VInt m33, VInt m34,
    VInt m41, VInt m42, VInt m43, VInt m44)
{
    public VInt M11 = m11, M12 = m12, M13 = m13, M14 = m14;
    public VInt M21 = m21, M22 = m22, M23 = m23, M24 = m24;
    public VInt M31 = m31, M32 = m32, M33 = m33, M34 = m34;
    public VInt M41 = m41, M42 = m42, M43 = m43, M44 = m44;

    public static readonly TSMatrix4 identity = CreateScale(VInt.One);

    public static TSMatrix4 Identity => identity;

    public VInt3 Right
    {
        readonly get => new(M11, M12, M13);
        set => (M11, M12, M13) = (value.x, value.y, value.z);
    }

    public VInt3 Left
    {
        readonly get => -Right;
        set => Right = -value;
    }

    public VInt3 Up
    {
        readonly get => new(M21, M22, M23);
        set => (M21, M22, M23) = (value.x, value.y, value.z);
    }

    public VInt3 Down
    {
        readonly get => -Up;
        set => Up = -value;
    }

    public VInt3 Backward
    {
        readonly get => new(M31, M32, M33);
        set => (M31, M32, M33) = (value.x, value.y, value.z);
    }

    public VInt3 Forward
    {
        readonly get => -Backward;
        set => Backward = -value;
    }

    public VInt3 Translation
    {
        readonly get => new(M41, M42, M43);
        set => (M41, M42, M43) = (value.x, value.y, value.z);
    }

    /// <summary>Transforms a point; the fourth column is ignored.</summary>
    public readonly VInt3 MultiplyPoint3x4(VInt3 position) => new(
        position.x * M11 + position.y * M21 + position.z * M31 + M41,
        position.x * M12 + position.y * M22 + position.z * M32 + M42,
        position.x * M13 + position.y * M23 + position.z * M33 + M43);

    public static bool operator ==(in TSMatrix4 a, in TSMatrix4 b) => elementsOf(a).SequenceEqual(elementsOf(b));

    public static bool operator !=(in TSMatrix4 a, in TSMatrix4 b) => !(a == b);

    /// <exception cref="InvalidCastException">The object is not a matrix.</exception>
    public override readonly bool Equals([NotNullWhen(true)] object? obj) => this == (TSMatrix4)obj!;

    /// <summary>Matrices can't be used as keys.</summary>
    public override readonly int GetHashCode() => throw new NotImplementedException();

    public override readonly string ToString() =>
        $"{{ {{M11:{M11} M12:{M12} M13:{M13} M14:{M14}}}" +
        $" {{M21:{M21} M22:{M22} M23:{M23} M24:{M24}}}" +
        $" {{M31:{M31} M32:{M32} M33:{M33} M34:{M34}}}" +
        $" {{M41:{M41} M42:{M42} M43:{M43} M44:{M44}}} }}";

    private static Span<VInt> writable(ref TSMatrix4 matrix) => MemoryMarshal.CreateSpan(ref matrix.M11, 16);

    private static ReadOnlySpan<VInt> elementsOf(in TSMatrix4 matrix) => MemoryMarshal.CreateReadOnlySpan(in matrix.M11, 16);
}
