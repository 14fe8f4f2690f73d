using System.Numerics;

namespace brav.vrk.battle.perform;

/// <summary>Converts the thousandths of tables and skill files (lengths, scales, milliseconds) to engine values.</summary>
public static class Thousandths
{
    public static float toFloat(long value) => value / 1000f;

    public static Vector3 toVector(VInt3 value) => value.AsEngineVector3() / 1000;
}
