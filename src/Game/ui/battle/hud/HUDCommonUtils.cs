using System.Numerics;

namespace game.ui.uidata.battle;

/// <summary>Screen positions and range checks for the floating HUDs.</summary>
public static class HUDCommonUtils
{
    /// <summary>The squared distance up to which a hero can talk, revive and operate.</summary>
    public const int ReachSq = 4;

    private const float EXPRESSION_HEIGHT = 1.4f;

    private static readonly VInt2[] m_offsets = new VInt2[3];

    /// <summary>Returns false when the unit is off screen.</summary>
    public static bool getHUDPosition(BattleUIdata uidata, BattleUnit unit, out Vector3 hudPos)
    {
        hudPos = default;
        return unit.pgoControl is { } view && uidata.calcUIPos(view.getPosition2(), hudHeight(unit), out hudPos);
    }

    /// <summary>Returns false when the unit is off screen. The position can still be, above a tall unit.</summary>
    public static bool getExpressPosition(BattleExpressionUIdata uidata, BattleUnit unit, out Vector3 position)
    {
        position = default;
        return unit.pgoControl is { } view
            && uidata.calcUIPosAbove(view.getPosition2(), hudHeight(unit) * EXPRESSION_HEIGHT, out position);
    }

    public static VInt getFlatDistanceSq(VInt3 a, VInt3 b) => new VInt3(a.x - b.x, VInt.Zero, a.z - b.z).sqrMagnitude;

    public static bool isWithin(BattleUnit unit, BattleUnit hero, VInt radiusSq) =>
        getFlatDistanceSq(unit.location.position, hero.location.position) <= radiusSq;

    public static bool isInPickRange(BattleUnit unit, BattleUnit hero)
    {
        var range = GlobalConfigReader.getInstance().pick_range;
        return unit.location.getCell() is { } cell && hero.location.getCell() is { } heroCell
            && Cell.SqDistance(cell, heroCell) <= range * range;
    }

    /// <summary>Returns the offsets of the cells in front of an altar. The result is valid until the next call.</summary>
    /// <returns>No cells for an altar that doesn't face along an axis.</returns>
    public static ReadOnlySpan<VInt2> updateOffsetArray(ushort volume, VInt2 forward)
    {
        var side = volume switch { 4 => 2, 9 => 3, _ => 1 };
        var (x, z) = (forward.x.AsInt(), forward.y.AsInt());
        if (Math.Abs(x) + Math.Abs(z) != 1)
            return [];

        var depth = x + z > 0 ? side : -1;
        for (var i = 0; i < side; i++)
            m_offsets[i] = x != 0 ? new VInt2(depth, i) : new VInt2(i, depth);
        return m_offsets.AsSpan(0, side);
    }

    private static float hudHeight(BattleUnit unit) => (unit.getInfo()?.hudHeight ?? 0) * 0.001f;
}
