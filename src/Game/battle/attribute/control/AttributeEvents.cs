namespace brav.vrk.battle.logic.attribute.e;

/// <summary>Asks the HUD to show a floating number over a unit.</summary>
public sealed class BattleInfoEvent : EventBase, IClassObject
{
    public Handle victim;
    public BattleInfoType type;
    public int value;
    public UIShowDamageLessType damageLessType;
    public int finallyValue;

    public void init(BattleUnit victimUnit, int fixedDamage, DamageInfo damageInfo)
    {
        victim = victimUnit.handle;
        value = fixedDamage;
        type = damageInfo.isCritical ? BattleInfoType.Critical : BattleInfoType.Normal;
        if (damageInfo.isBlock)
            damageLessType = UIShowDamageLessType.Block;
        else if (damageInfo.isResist)
            damageLessType = UIShowDamageLessType.Resist;
    }

    public void onClassObjectRelease()
    {
        victim = Handle.INVALID;
        type = BattleInfoType.Normal;
        value = 0;
        damageLessType = UIShowDamageLessType.None;
    }

    /// <summary>Raises the event for a change of a unit's points.</summary>
    public static void dispatch(BattleUnit unit, BattleInfoType type, int value)
    {
        using var _ = Pooled.take(out BattleInfoEvent info);
        info.victim = unit.handle;
        info.type = type;
        info.value = value;
        EventModule.getInstance().dispatchEvent(info);
    }
}

public enum BattleInfoType
{
    Normal,
    Critical,
    Dodge,
    Recover_HP,
    Recover_MP,
    Moqi,
    GCash,
    Count,
}

/// <summary>What has reduced a damage.</summary>
public enum UIShowDamageLessType
{
    None,
    Block,
    Resist,
}

/// <summary>A unit died whose death counts for the local player.</summary>
public sealed class KillMonsterEvent : EventBase
{
    public uint monsterID;
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public byte battleFieldType = byte.MaxValue; // BATTLEFIELD_TYPE
    public byte team = byte.MaxValue; // 1 when the local hero has no team
    public Handle handle;
    public List<string> tags;
}

public sealed class LevelUpEvent : EventBase
{
    public uint level;
}

/// <summary>The local hero has hit a monster, or the other way round.</summary>
public sealed class QuestDamageEvent : EventBase
{
    /// <summary>True if the hero hit the monster. Otherwise only <see cref="handle"/> is set.</summary>
    public bool active;
    public Handle handle; // the monster
    public uint monsterID;
    public List<string> tags;
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public byte battleFieldType = byte.MaxValue; // BATTLEFIELD_TYPE
}

/// <summary>A unit's attributes have been recalculated.</summary>
public sealed class UpdateAttributeEvent : EventBase
{
    public readonly UpdateAttributeEventContext context = new();
}

public sealed class UpdateAttributeEventContext
{
    public Handle handle;
    public BattleUnit? unit;
    public bool isFromBuff; // the attributes were only rebuilt after a load
}
