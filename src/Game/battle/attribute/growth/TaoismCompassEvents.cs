namespace brav.vrk.battle.logic.taoismCompass.e;

/// <summary>A hero has put the gem of an altar into the compass.</summary>
public sealed class EquipGemEvent : EventBase
{
    public readonly EquipGemEventContext context = new();
}

public sealed class EquipGemEventContext
{
    public Handle handle; // the hero
    public Handle eventHandle; // the altar
    public int layer;
    public int pos;
}

public sealed class GemRevertEvent : EventBase
{
    public bool isRevert;
    public byte gemID;
    public byte pos;
    public byte layer;
    public int playerUnitId;
}

public sealed class ShowAbilityTipEvent : EventBase
{
    public readonly ShowAbilityTipEventContext context = new();
}

public sealed class ShowAbilityTipEventContext
{
    public uint abilityID;
    public Handle handle;
}

public sealed class ShowGemTipEvent : EventBase
{
    public readonly ShowGemTipEventContext context = new();
}

public sealed class ShowGemTipEventContext
{
    public uint GemID;
    public Handle handle;
}

/// <summary>The player has begun to turn the middle ring of the compass.</summary>
public sealed class StartTurnTaoismCompassEvent : EventBase
{
    public readonly StartTurnTaoismCompassEventContext context = new();
}

public sealed class StartTurnTaoismCompassEventContext
{
    public Handle handle;
}

public sealed class TurnTaoismCompassEvent : EventBase
{
    public readonly TurnTaoismCompassEventContext context = new();
}

public sealed class TurnTaoismCompassEventContext
{
    public Handle handle;
    public bool hasTurn; // false if the ring was released where it started
}
