namespace brav.vrk.battle.logic.map;

/// <summary>Stands in every cell that nothing can enter. There is one for all maps, and no unit pool holds it.</summary>
public sealed class Wall : BattleUnit
{
    public static readonly Wall Instance = new();

    private Wall()
    {
        type = (byte)UNIT_TYPE.HT_CONSTRUCT;
        handle = Handle.INVALID;
    }
}

/// <summary>Stands in every cell that can be flown over but not walked on.</summary>
public sealed class LowWall : BattleUnit
{
    public static readonly LowWall Instance = new();

    private LowWall()
    {
        type = (byte)UNIT_TYPE.HT_CONSTRUCT;
        handle = new Handle(-2, -2);
    }
}

/// <summary>A unit without a battle, for debug scenes.</summary>
public sealed class TestDummy : BattleUnit
{
    public static readonly TestDummy Instance = new();

    private TestDummy() => type = (byte)UNIT_TYPE.HT_SUMMON;
}
