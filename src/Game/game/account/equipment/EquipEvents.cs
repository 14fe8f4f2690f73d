/*
 * Carries the data of equipment, item and skill bar events to their handlers. Some events hold
 * their fields directly; others hold a context object that is created with the event and can't be
 * replaced, so a raiser fills its fields in place. GetSuitEvent repeats while a bonus stays
 * active, so a handler must not take it for a newly gained one.
 */
namespace brav.vrk.battle.logic.equip.e;

public sealed class WearEquipEvent : EventBase
{
    public readonly WearEquipEventContext context = new();
}

public sealed class WearEquipEventContext
{
    /// <summary>
    /// Check this before treating the item as worn. OK is the enum's zero value, so a raiser that
    /// leaves the field unset reports success.
    /// </summary>
    public EquipControl.WearErrorCode wearCode;
    public int srcbagIndex;
    public int srcitemIndex;
    /// <summary>
    /// Needs a cast before it is compared with a slot, whereas TakeOffEquipEventContext has the
    /// enum itself.
    /// </summary>
    public byte dstSlotType; // EQUIP_SLOT_TYPE
    public Handle handle;
}

public sealed class TakeOffEquipEvent : EventBase
{
    public readonly TakeOffEquipEventContext context = new();
}

public sealed class TakeOffEquipEventContext
{
    public EquipControl.WearErrorCode wearCode;
    public EQUIP_SLOT_TYPE slot;
    public int srcbagIndex;
    public Handle handle;
}

public sealed class DIscardEquipEvent : EventBase
{
    public readonly DIscardEquipEventContext context = new();
}

public sealed class DIscardEquipEventContext
{
    public Handle handle;
}

public sealed class ExchangeEquipEvent : EventBase
{
    public Handle handle;
}

public sealed class EquipItemEvent : EventBase
{
    public BattleUnit caster;
}

/// <summary>A skill of a worn item was put on the skill bar.</summary>
public sealed class EquipSkillEvent : EventBase
{
    public readonly EquipSkillEventContext context = new();
}

public sealed class EquipSkillEventContext
{
    public byte slotIndex;
    public ushort newSkillID;
    public byte level;
    public byte equipSlotIndex;
    public Handle handle;
}

public sealed class ExchangeSkillEvent : EventBase
{
    public Handle handle;
}

/// <summary>A suit bonus is active. Raised at every recomputation of the attributes.</summary>
public sealed class GetSuitEvent : EventBase
{
    public uint count; // the pieces that the bonus needs
    public Handle handle;
}

public sealed class GetEquipEvent : EventBase
{
    public Item item;
}

public sealed class AfterCopyEquipEvent : EventBase
{
    public BattleUnit battleUnit;
}

public sealed class BindEquipEvent : EventBase;

public sealed class LockEquipEvent : EventBase
{
    public string uuid;
    /// <summary>
    /// Locking and unlocking share this event, so a handler must read the flag before it acts on
    /// the uuid.
    /// </summary>
    public bool isLock;
}

/// <summary>The answer to buying a warehouse bag slot.</summary>
public sealed class BuyBagEvent : EventBase
{
    public int code;
    public Handle handle;
}
