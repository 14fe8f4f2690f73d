using brav.conf;

namespace brav.vrk.battle.perform.action;

/// <summary>The player has let go of a channelled skill too early, and has never held one to its end.</summary>
public sealed class SpellEvent : EventBase;

/// <summary>Watches the player's first channelled skill, for the tutorial.</summary>
public sealed class Perform_SpellAction(BattleUnit owner) : Perform_Action(owner)
{
    private const string GUIDE_FIRST_SPELL = "GUIDE_FIRST_SPELL";

    private bool m_checkSpellGuide;

    private BattleAction? spell =>
        m_owner.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND) is { type: (byte)UNIT_ACTION_TYPE.UAT_SPELL } action ? action : null;

    public override void onStart() =>
        m_checkSpellGuide = m_owner.shouldSaveDB() && findChannelledSkill() != null && !Config.hasGuided(GUIDE_FIRST_SPELL);

    public override void onRoutine(int deltaTime)
    {
        if (!m_checkSpellGuide || findChannelledSkill() is not { } skill || skill.getTime() < spell!.getActionDuration())
            return;
        Config.setGuided(GUIDE_FIRST_SPELL);
        m_checkSpellGuide = false;
    }

    public override void onStop()
    {
        if (!m_checkSpellGuide)
            return;
        SpellEvent brokenOff = ClassObjectPool<SpellEvent>.getInstance().get();
        EventModule.getInstance().dispatchEvent(brokenOff);
        ClassObjectPool<SpellEvent>.getInstance().release(brokenOff);
    }

    private Skill? findChannelledSkill() =>
        spell is { } action && battle.skillPool.findActiveObject(action.body.spell.curSkill) is { } skill && skill.hasTag(SKILL_TAG_TYPE.STT_SING)
            ? skill
            : null;
}
