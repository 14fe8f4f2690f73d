using static ProtoC.ABILITY_TYPE;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// Puts a unit into an action such as a cast, a stun or a repel, then stops. While a lock or an ability prevents that, it
/// tries again every frame.
/// </summary>
[Record]
public partial class SetStateLogic : SkillTemplateLogic
{
    public ActionCaster caster = new();
    public UNIT_ACTION_CHANNEL_TYPE channel;

    private UNIT_ACTION_TYPE actionType => (UNIT_ACTION_TYPE)caster.type;

    /// <summary>Whether the action takes control away from the unit. Such actions interrupt others, but not super armor.</summary>
    private bool isControl => actionType is UAT_REPEL or UAT_STUN or UAT_DUMB or UAT_FROZEN or UAT_FEAR;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.action.isLocked(autoRelease: false) && actionType != UAT_REPEL)
            return;
        using var _ = Pooled.take(out ActionUseContext request);
        caster.convertContext(request, skill, target);
        if (trySkipSpell(skill, unit) || tryResist(unit))
            return;

        UNIT_ACTION_CHANNEL_TYPE used = getChannel(skill, unit);
        BattleUnit? originator = skill.getUnit(SKILL_TARGET.ST_SELF);
        bool result = isControl
            ? unit.action.forceSetAction(used, request, byTemplate: true, originator)
            : unit.action.setAction(used, request, byTemplate: true, originator);
        skill.addLog(data, $"try setAction channel:{used} type:{actionType} result:{result} setType:{(isControl ? "forceSet" : "set")}");
        data.forceStop();
    }

    private bool trySkipSpell(Skill skill, BattleUnit unit) =>
        actionType == UAT_SPELL
        && (instantMagic(AT_FLAME_INSTANT, skill, unit, caster.body.spell.time)
            || instantMagic(AT_DARK_INSTANT, skill, unit, caster.body.spell.time));

    /// <summary>Advances the skill past its spell time if the unit has the ability.</summary>
    private static bool instantMagic(ABILITY_TYPE type, Skill skill, BattleUnit unit, int spellTime)
    {
        if (unit.ability.findAbilityByType(type, autoReduce: true, skill) == null)
            return false;
        skill.addTime(spellTime);
        return true;
    }

    /// <summary>Super armor also heals the unit by its value each time it resists.</summary>
    private bool tryResist(BattleUnit unit)
    {
        if (actionType == UAT_FROZEN && unit.ability.hasAbility(AT_IMMUNE_FROZEN))
            return true;
        if (!isControl || !unit.ability.hasAbility(AT_SUPER_ARMOR))
            return false;
        unit.attribute.hp += Math.Max(0, unit.ability.getAbilityValue(AT_SUPER_ARMOR, 0, skill: null, autoReduce: false, context: null));
        return true;
    }

    /// <summary>A unit that can move while it spells keeps its feet free.</summary>
    private UNIT_ACTION_CHANNEL_TYPE getChannel(Skill skill, BattleUnit unit) =>
        actionType == UAT_SPELL && channel == UACT_ALL && unit.ability.findAbilityByType(AT_MOVE_SPELL, autoReduce: false, skill) != null
            ? UACT_HAND
            : channel;
}
