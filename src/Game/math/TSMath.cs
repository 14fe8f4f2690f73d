/*
 * Gives the scalar functions and constants of VInt a second name, and adds comparison and
 * interpolation helpers on top. The forwarding members do no arithmetic of their own, so their
 * rounding and edge cases are those of VInt. MathUtils clamps its scalars through here, which
 * makes the order of Min and Max in Clamp count there as well.
 */
namespace lumo.math;

/// <summary>Helpers for fixed-point scalars.</summary>
public static class TSMath
{
    public static VInt Pi => VInt.Pi;
    public static VInt PiOver2 => VInt.PiOver2;
    public static VInt Epsilon => VInt.Epsilon;
    public static VInt Deg2Rad => VInt.Deg2Rad;
    public static VInt Rad2Deg => VInt.Rad2Deg;

    public static VInt Min(VInt val1, VInt val2) => val1 < val2 ? val1 : val2;

    public static VInt Max(VInt val1, VInt val2) => val1 > val2 ? val1 : val2;

    public static VInt Max(VInt val1, VInt val2, VInt val3) => Max(Max(val1, val2), val3);

    /// <summary>If the bounds cross, the lower one wins.</summary>
    public static VInt Clamp(VInt value, VInt min, VInt max) => Max(Min(value, max), min);

    /// <summary>Unclamped.</summary>
    public static VInt Lerp(VInt value1, VInt value2, VInt amount) => value1 + (value2 - value1) * amount;

    /// <summary>
    /// The first value gets the weight left over, 1 - amount1 - amount2: for 0, 10 and 20 with
    /// amounts 0.5 and 0.25 the result is 0 + 5 + 5 = 10. The amounts aren't clamped.
    /// </summary>
    public static VInt Barycentric(VInt value1, VInt value2, VInt value3, VInt amount1, VInt amount2) =>
        value1 + (value2 - value1) * amount1 + (value3 - value1) * amount2;

    public static VInt Abs(VInt value) => VInt.Abs(value);

    public static VInt Distance(VInt value1, VInt value2) => Abs(value1 - value2);

    public static int Sign(VInt value) => VInt.Sign(value);

    /// <summary>
    /// Rounds towards negative infinity, so -1.5 gives -2.
    /// </summary>
    public static VInt Floor(VInt value) => VInt.Floor(value);

    /// <summary>
    /// Halves go to the even integer: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public static VInt Round(VInt value) => VInt.Round(value);

    public static VInt Sqrt(VInt number) => VInt.Sqrt(number);

    public static VInt Sin(VInt value) => VInt.Sin(value);

    public static VInt Cos(VInt value) => VInt.Cos(value);

    public static VInt Tan(VInt value) => VInt.Tan(value);

    public static VInt Asin(VInt value) => VInt.Asin(value);

    public static VInt Acos(VInt value) => VInt.Acos(value);

    public static VInt Atan(VInt value) => VInt.Atan(value);

    public static VInt Atan2(VInt y, VInt x) => VInt.Atan2(y, x);
}
