using static ProtoC.ActionType;
using static ProtoC.SKILL_TAG_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// A movement skill takes the hero elsewhere: a blink, a roll, a leap. What is aimed automatically before it arrives would miss.
public static partial class FrameCommandUtils
{
    /// <summary>Whether the player has pressed a movement skill that hasn't begun yet.</summary>
    public static bool isMovementSkillDue(BattleUnit hero) =>
        isAnyUnderWay(hero.getBattle(), static sent => sent.isMovementSkill)
        || (hero.asHero().cacheSkillInfo is { frame: not 0 } cached && isMovementSkill(cached.skillId, hero));

    /// <summary>Whether a movement skill is running or about to begin. An attack that is held waits for its end.</summary>
    public static bool isUsingMovementSkill(BattleUnit hero) =>
        isMovementSkillDue(hero)
        || (hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_CAST_SKILL)
            && hero.getBattle().skillPool.findActiveObject(hero.skill.curSkill)?.hasTag(STT_TRANSLATE) == true);

    private static bool isMovementSkill(ProtoC.Action action, BattleUnit hero) => (ActionType)action.type switch
    {
        AT_USE_SKILL => isMovementSkill(action.body.useSkill.skillId, hero),
        AT_CACHE_SKILL => isMovementSkill(action.body.cacheSkill.skillId, hero),
        _ => false,
    };

    private static bool isMovementSkill(int slotIndex, BattleUnit hero) =>
        hero.skill.getSlot(slotIndex)?.getInfo()?.hasTag((ushort)STT_TRANSLATE) == true;
}
