namespace brav.vrk.battle.core;

/// <summary>
/// Division as the battle's rules mean it: the result is cut off towards zero, and it is 0 where a configured or
/// computed divisor is 0.
/// </summary>
public static class IntegerDivision
{
    public static int over(this int dividend, int divisor) => divisor == 0 ? 0 : dividend / divisor;

    public static long over(this long dividend, long divisor) => divisor == 0 ? 0 : dividend / divisor;
}
