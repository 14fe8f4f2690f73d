namespace brav.vrk.battle.logic.attribute.e;

/// <summary>A number is to float over a unit.</summary>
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

    /// <summary>Tells that a unit's points have changed.</summary>
    public static void dispatch(BattleUnit unit, BattleInfoType type, int value)
    {
        BattleInfoEvent info = ClassObjectPool<BattleInfoEvent>.getInstance().get();
        info.victim = unit.handle;
        info.type = type;
        info.value = value;
        EventModule.getInstance().dispatchEvent(info);
        ClassObjectPool<BattleInfoEvent>.getInstance().release(info);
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

/// <summary>What has made a damage smaller.</summary>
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

/// <summary>The local hero and a monster have hurt each other.</summary>
public sealed class QuestDamageEvent : EventBase
{
    /// <summary>The hero hurt the monster; else it's the other way round and only <see cref="handle"/> is filled.</summary>
    public bool active;
    public Handle handle; // the monster
    public uint monsterID;
    public List<string> tags;
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public byte battleFieldType = byte.MaxValue; // BATTLEFIELD_TYPE
}

/// <summary>A unit's attributes have been worked out anew.</summary>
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
