namespace brav.vrk.battle.logic.soulAtar.e;

/// <summary>A hero has bound an item to its soul.</summary>
public sealed class SoulBindEvent : EventBase
{
    public readonly SoulBindEventContext context = new();
}

public sealed class SoulBindEventContext
{
    public byte source; // 0 at an altar, 1 at the end of the outing
    public Handle handle; // the hero
    public Handle eventHandle; // the altar
}
