using brav.conf;

namespace brav.vrk.battle.perform.action;

/// <summary>The player has let go of a channelled skill too early, and has never held one to its end.</summary>
public sealed class SpellEvent : EventBase;

/// <summary>Watches the player's first channelled skill, for the tutorial.</summary>
public sealed class Perform_SpellAction(BattleUnit owner) : Perform_Action(owner)
{
    private const string GUIDE_FIRST_SPELL = "GUIDE_FIRST_SPELL";

    private bool m_checkSpellGuide;

    /// <summary>The battle's time at which the skill ends by itself.</summary>
    private long m_endTime;

    private BattleAction? spell =>
        m_owner.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND) is { type: (byte)UNIT_ACTION_TYPE.UAT_SPELL } action ? action : null;

    public override void onStart()
    {
        m_checkSpellGuide = m_owner.shouldSaveDB() && isChannelling() && !Config.hasGuided(GUIDE_FIRST_SPELL);
        updateEndTime();
    }

    /// <summary>The skill's speed can change.</summary>
    public override void onRoutine(int deltaTime) => updateEndTime();

    /// <summary>The action is over by now, so a skill that was held to its end is only recognised by the time.</summary>
    public override void onStop()
    {
        if (!m_checkSpellGuide)
            return;
        if (battle.getTime() >= m_endTime)
        {
            Config.setGuided(GUIDE_FIRST_SPELL);
            return;
        }
        if (!hasLetGo())
            return;
        SpellEvent brokenOff = ClassObjectPool<SpellEvent>.getInstance().get();
        EventModule.getInstance().dispatchEvent(brokenOff);
        ClassObjectPool<SpellEvent>.getInstance().release(brokenOff);
    }

    private void updateEndTime()
    {
        if (m_checkSpellGuide && spell is { } action)
            m_endTime = battle.getTime() + action.getLeftTime();
    }

    /// <summary>Whatever else stops a skill, such as a stun or another skill, keeps the hero busy.</summary>
    private bool hasLetGo() => m_owner.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_IDLE);

    private bool isChannelling() =>
        spell is { } action && battle.skillPool.findActiveObject(action.body.spell.curSkill)?.hasTag(SKILL_TAG_TYPE.STT_SING) == true;
}
