namespace brav.vrk.battle.core;

/// <summary>
/// The division of the battle's formulas: it truncates towards zero, and returns 0 instead of throwing if the divisor
/// is 0.
/// </summary>
public static class IntegerDivision
{
    public static int over(this int dividend, int divisor) => divisor == 0 ? 0 : dividend / divisor;

    public static long over(this long dividend, long divisor) => divisor == 0 ? 0 : dividend / divisor;
}
