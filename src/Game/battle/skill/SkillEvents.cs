namespace brav.vrk.battle.logic.skill.e;

/// <summary>A hero uses a slot. Raised before the skill starts.</summary>
public sealed class UseSkillEvent : EventBase
{
    public BattleUnit caster;
    public ushort skillID;
    public byte level;
    public SkillUseContext context; // valid only during the dispatch

    public static void dispatch(BattleUnit caster, ushort skillID, byte level, SkillUseContext context)
    {
        using var _ = Pooled.take(out UseSkillEvent e);
        e.caster = caster;
        e.skillID = skillID;
        e.level = level;
        e.context = context;
        EventModule.getInstance().dispatchEvent(e);
    }
}

/// <summary>A hero's spell has ended, or its cast was interrupted.</summary>
public sealed class BreakSkillEvent : EventBase
{
    public BattleUnit caster;
    public string breaktemplatePath; // the script that follows, if any
    public ushort skillID;
}

/// <summary>A hero aims the skill that it is casting.</summary>
public sealed class SetSkillDirectionEvent : EventBase
{
    public BattleUnit caster;
    public VInt3 direction;
}

/// <summary>The cooldown of a hero's slot has started.</summary>
public sealed class SetSkillCDEvent : EventBase
{
    public readonly SetSkillCDEventContext context = new();

    public static void dispatch(BattleUnit hero, int slotIndex)
    {
        using var _ = Pooled.take(out SetSkillCDEvent e);
        e.context.slotIndex = slotIndex;
        e.context.subject = hero.handle;
        EventModule.getInstance().dispatchEvent(e);
    }
}

public sealed class SetSkillCDEventContext
{
    public int slotIndex;
    public Handle subject;
}

/// <summary>The values that the final skill's button displays.</summary>
public sealed class UpdateFinalSkillEvent : EventBase
{
    public int energy;
    public int maxEnergy;
    public int count;
    public int maxCount;
}

/// <summary>A unit was turned instantly, so its displayed direction should snap.</summary>
public sealed class ForceSyncForwardEvent : EventBase
{
    public BattleUnit unit;

    public static void dispatch(BattleUnit unit)
    {
        using var _ = Pooled.take(out ForceSyncForwardEvent e);
        e.unit = unit;
        EventModule.getInstance().dispatchEvent(e);
    }
}

/// <summary>A unit was teleported, so its displayed position should snap.</summary>
public sealed class ForceSyncPositionEvent : EventBase
{
    public BattleUnit unit;

    public static void dispatch(BattleUnit unit)
    {
        using var _ = Pooled.take(out ForceSyncPositionEvent e);
        e.unit = unit;
        EventModule.getInstance().dispatchEvent(e);
    }
}

/// <summary>A unit's score has changed.</summary>
public sealed class GetStatScoreEvent : EventBase
{
    public byte difficulty = byte.MaxValue;
    public int floor;
    public Handle handle;
}
