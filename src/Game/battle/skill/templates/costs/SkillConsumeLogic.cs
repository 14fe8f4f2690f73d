using brav.vrk.battle.logic.ability;
using brav.vrk.item.e;
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes a unit pay the origin skill's cost in mana, hit points or items. The skill goes on even if it can't.</summary>
[Record]
public partial class SkillConsumeLogic : SkillTemplateLogic
{
    private const int NO_PLACE = -1;

    public Track successCall; // runs once after a successful payment; 0 for none

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.getLinkUnit() != null || skill.getOriginConfig() is not { } info)
            return;

        triggerUseScripts(skill, unit, info);
        SkillTemplate? next = successCall.index < 1 ? null : skill.getTemplate(successCall.index);

        // Whoever has rolled for an item can't go home yet. The next template says so, and the scroll is kept.
        bool isFree = next?.getTemplate() is EnterSummationLogic && unit.isHero() && unit.hasRolled();
        if ((!isFree && !tryPay(skill, unit, info)) || next == null)
            return;
        skill.addLog(data, $"consume success, call template:{successCall.index}");
        next.runDirectly(FRAME);
    }

    private static void triggerUseScripts(Skill skill, BattleUnit unit, SkillInfo info)
    {
        if (unit.ability.getAbilityValue(AT_SKILL_RATE_USECOMBINE, 0, skill: null, autoReduce: false, context: null) == 0)
            return;
        using var _ = Pooled.take(out AbilityContext context);
        context.skill = skill;
        unit.ability.tryUseSkillCombinByAbility(info, AT_SKILL_RATE_USECOMBINE, context, skillContext: null);
    }

    private static bool tryPay(Skill skill, BattleUnit unit, SkillInfo info)
    {
        uint baseCost = 0;
        uint cost = SkillControl.getSkillCost2(info, skill.getLevel(), unit, autoReduce: true, ref baseCost);
        return (SKILL_COST_TYPE)info.baseCostType switch
        {
            SKILL_COST_TYPE.SCT_MP => tryPayMana(skill, unit, cost, baseCost),
            SKILL_COST_TYPE.SCT_HP => tryPayHp(skill, unit, cost),
            SKILL_COST_TYPE.SCT_ITEM when unit.isHero() => tryPayItem(skill, unit, info, (int)cost),
            _ => true,
        };
    }

    /// <summary>Without enough mana, takes what there is and fails, unless the skill's base cost is 0.</summary>
    private static bool tryPayMana(Skill skill, BattleUnit unit, uint cost, uint baseCost)
    {
        bool isPaid = cost <= unit.attribute.mp || baseCost == 0;
        unit.attribute.mp -= Math.Min(cost, unit.attribute.mp);
        if (isPaid)
            unit.skill.triggerAbility(skill, skill.context);
        return isPaid;
    }

    private static bool tryPayHp(Skill skill, BattleUnit unit, uint cost)
    {
        if (cost > unit.attribute.hp)
            return false;
        unit.attribute.setHp((int)cost, unit, skill);
        return true;
    }

    /// <summary>Takes the item that the skill was cast from, or else any item that casts the skill.</summary>
    private static bool tryPayItem(Skill skill, BattleUnit hero, SkillInfo info, int count)
    {
        BagControl bag = hero.asHero().bag;
        (int bagIndex, int pos) = (skill.context.bagIndex, skill.context.pos);
        if (bagIndex == NO_PLACE || pos == NO_PLACE)
            return skill.getOriginInfo()!.getConsumeItem() is not 0 and var itemID && bag.reduceItem((uint)itemID, count);

        if (bag.findItem(bagIndex, pos)?.getInfo() is not { } item || item.getSkillID() != info.id)
            return false;
        if ((ITEM_TYPE)item.type == ITEM_TYPE.IT_TREASUREMAP && hero.isSelf())
            EventModule.getInstance().dispatchEvent(new DigTreasureEvent());
        return bag.reduceItem(bagIndex, pos, count);
    }
}
