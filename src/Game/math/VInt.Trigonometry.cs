namespace lumo.math;

// Angles are in radians. Each reduction step, rounding and interpolation affects bits that must be equal on all clients.
public partial struct VInt
{
    private const int LUT_LAST = LUT_SIZE - 1;

    /// <summary>What the cosine shifts positive angles by; one raw unit less than the turn lacking a quarter.</summary>
    private const long THREE_QUARTER_TURN = PI + PI_OVER_2;

    /// <summary>Table steps per radian.</summary>
    public static VInt LutInterval => FromRaw(0x1FFFF19349798);

    public static ReadOnlySpan<long> SinLut => TrigonometryTables.Sine;
    public static ReadOnlySpan<long> TanLut => TrigonometryTables.Tangent;
    public static ReadOnlySpan<long> AcosLut => TrigonometryTables.ArcCosine;

    /// <summary>The table entry nearest to the angle, not interpolated.</summary>
    public static VInt Sin(VInt x)
    {
        long reduced = ClampSinValue(x._serializedValue, out bool flipHorizontal, out bool flipVertical);
        int index = Round(FromRaw(reduced) * LutInterval).AsInt();
        return sineEntry(index, flipHorizontal, flipVertical);
    }

    public static VInt Cos(VInt x) => Sin(quarterTurnAhead(x));

    /// <summary>As <see cref="Sin"/>, at times an entry off, since a shift finds the entry.</summary>
    public static VInt FastSin(VInt x)
    {
        long reduced = ClampSinValue(x._serializedValue, out bool flipHorizontal, out bool flipVertical);
        int index = Math.Min((int)(reduced >> 15), LUT_LAST);
        return sineEntry(index, flipHorizontal, flipVertical);
    }

    public static VInt FastCos(VInt x) => FastSin(quarterTurnAhead(x));

    /// <summary>Reduces an angle to the first quadrant and returns how its sine is mirrored there.</summary>
    public static long ClampSinValue(long angle, out bool flipHorizontal, out bool flipVertical)
    {
        long turned = angle % PI_TIMES_2;
        if (angle < 0)
            turned += PI_TIMES_2;

        flipVertical = turned >= PI;
        // Twice, for a whole turn is a unit longer than two half turns.
        if (turned >= PI)
            turned -= PI;
        if (turned >= PI)
            turned -= PI;

        flipHorizontal = turned >= PI_OVER_2;
        return flipHorizontal ? turned - PI_OVER_2 : turned;
    }

    public static VInt Tan(VInt x)
    {
        long angle = x._serializedValue % PI;
        bool flip = angle < 0;
        if (flip)
            angle = -angle;
        if (angle > PI_OVER_2)
        {
            flip = !flip;
            angle = PI - angle;
        }

        VInt value = interpolate(TanLut, FromRaw(angle) * LutInterval);
        return flip ? -value : value;
    }

    /// <summary>Returns a value in [0, <see cref="Pi"/>]; the argument is clamped to [-1, 1].</summary>
    public static VInt Acos(VInt x)
    {
        if (x == Zero)
            return PiOver2;

        bool flip = x < Zero;
        if (flip)
            x = -x;

        VInt value = x > One ? Zero : interpolate(AcosLut, FromRaw(x._serializedValue * LUT_SIZE));
        return flip ? Pi - value : value;
    }

    public static VInt Asin(VInt x) => PiOver2 - Acos(x);

    public static VInt Atan(VInt y) => Atan2(y, One);

    /// <summary>The angle of the point (x, y), by a rational approximation good to a few thousandths.</summary>
    public static VInt Atan2(VInt y, VInt x)
    {
        if (x == Zero)
            return y > Zero ? PiOver2 : y == Zero ? Zero : -PiOver2;

        VInt z = y / x;
        VInt bend = FromRaw(EN2._serializedValue * 28);
        VInt denominator = One + bend * z * z;
        if (denominator == MaxValue)
            return y < Zero ? -PiOver2 : PiOver2;

        if (Abs(z) < One)
        {
            VInt angle = z / denominator;
            if (x > Zero)
                return angle;
            return y < Zero ? angle - Pi : angle + Pi;
        }

        VInt steep = PiOver2 - z / (z * z + bend);
        return y < Zero ? steep - Pi : steep;
    }

    private static VInt quarterTurnAhead(VInt x) =>
        FromRaw(x._serializedValue + (x._serializedValue > 0 ? -THREE_QUARTER_TURN : PI_OVER_2));

    private static VInt sineEntry(int index, bool flipHorizontal, bool flipVertical)
    {
        long value = SinLut[flipHorizontal ? LUT_LAST - index : index];
        return FromRaw(flipVertical ? -value : value);
    }

    /// <summary>
    /// Adds to the nearest entry a fraction of the step to the next. The fraction is computed as for a rising table even where
    /// the table falls, because peers do the same.
    /// </summary>
    private static VInt interpolate(ReadOnlySpan<long> table, VInt position)
    {
        int nearest = Math.Min(Round(position).AsInt(), LUT_LAST);
        VInt error = position - nearest;
        int next = Math.Min(nearest + Sign(error), LUT_LAST);
        long step = Math.Abs(table[nearest] - table[next]);
        return FromRaw(table[nearest]) + FromRaw(step) * error;
    }
}
