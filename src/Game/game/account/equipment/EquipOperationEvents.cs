namespace brav.vrk.battle.logic.equip.e;

public sealed class ForgeEquipEvent : EventBase
{
    public bool isSuccess;
    public Handle handle;
    public Item? item;
}

/// <summary>The answer to intensifying, also when it was refused.</summary>
public sealed class AffixLevelUpEvent : EventBase
{
    public int code;
    public Handle handle;
    public byte bagType; // BAG_TYPE
    public int bagIndex;
    public int pos;
    public Item item; // as it was before
    public uint exp;
}

public sealed class AffixInheritEvent : EventBase
{
    public int code;
    public Handle handle;
}

public sealed class ImproveAttrEvent : EventBase
{
    public bool result;
    public Handle handle;
    public byte bagType; // BAG_TYPE
    public int bagIndex;
    public int pos;
    public ItemAttr? newAttr;
}

public sealed class PurifyEquipEvent : EventBase
{
    public int code;
    public byte bagType; // BAG_TYPE
    public int bagIndex;
    public int pos;
}

/// <summary>The server has rolled a new attribute or skill, which the player may take.</summary>
public sealed class ReplaceEquipEvent : EventBase
{
    public bool isSuccess;
    public int infoIndex;
    public object? oldInfo;
    public object? newInfo; // an ItemAttr or a SkillDetail
    public Handle handle;
}

public sealed class ReplaceEquipConfirmEvent : EventBase
{
    public int code;
    public Handle handle;
}

/// <summary>A paid roll still waits for the player's choice.</summary>
public sealed class WaitingOfferEvent : EventBase
{
    public OfferKind kind;
    public Item result; // the piece as the roll would make it
}

/// <summary>The server offers a new affix.</summary>
public sealed class DoubleCheckReplaceAffixEvent : EventBase
{
    public int affixID;
    public EquipEntry data;
}

public sealed class FinishAffixStoneEvent : EventBase
{
    public int code;
    public bool success;
    public bool checkRandom; // true for the roll, false for its confirmation
}

/// <summary>The server offers new curse entries.</summary>
public sealed class DoubleCheckReplaceCurseEvent : EventBase
{
    public List<EquipEntry> attrList;
}

public sealed class FinishCurseStoneEvent : EventBase
{
    public int errCode;
}
