using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.input;
using static ProtoC.ActionType;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// A task takes the hero a moment, and a step or an attack of its own breaks it off: helping a friend up, reading a scroll, digging.
public static partial class FrameCommandUtils
{
    /// <summary>Whether the hero is at a task, or about to begin one. An attack that was held before then waits for its end.</summary>
    public static bool hasTask(BattleUnit hero) =>
        isAnyUnderWay(hero.getBattle(), static sent => sent.isTask)
        || (UNIT_ACTION_TYPE?)hero.action.getAction(UACT_HAND)?.type is UAT_SPELL or UAT_REVIVE or UAT_CRACK_MECHANISM;

    /// <summary>Whether the item takes the hero home before the player could notice and call that off.</summary>
    /// <param name="isCovered">Whether a window hides the battle, and with it the notice.</param>
    public static bool endsRunUnnoticed(Item item, BattleUnit hero, bool isCovered) =>
        hero.getBattle().floor is var floor && !floor.isLobby() && !floor.isTeamRoom()
        && findSkill(item) is { } skill && skill.getTemplates()?.Exists(static template => template is EnterSummationLogic) == true
        && (isCovered || !takesTime(skill, hero));

    /// <summary>Whether no other action is in the way. A cast that is still under way would keep a task from beginning.</summary>
    private static bool isFree(ProtoC.Action action, BattleUnit hero) =>
        canAct((ActionType)action.type, hero)
        && !(isTask(action, hero) && isAnyUnderWay(hero.getBattle(), static sent => sent.isCast));

    /// <summary>Whether the action would begin a task that the player's next step breaks off.</summary>
    private static bool isBlockedByWalking(ProtoC.Action action, BattleUnit hero) =>
        hero.getBattle().getControl<InputCommandBuilder>() is { isMoving: true } && isTask(action, hero) && !leavesFeetFree(action, hero);

    private static bool isTask(ProtoC.Action action, BattleUnit hero) => (ActionType)action.type switch
    {
        AT_REVIVE_FRIEND or AT_BOPI => true,
        AT_TRIGGER_EVENT => hero.getBattle().unitPool.findActiveObject(action.body.triggerEvent.eventUnitHandle)
            is { type: (byte)UNIT_TYPE.HT_TWO_SIDE_MECHANISM },
        AT_USE_ITEM => findSkill(action.body.useItem, hero) is { } skill && takesTime(skill, hero),
        _ => false,
    };

    /// <summary>Whether the hero can use the item while walking, because it needs only the hands or a power lets him.</summary>
    private static bool leavesFeetFree(ProtoC.Action action, BattleUnit hero) =>
        (ActionType)action.type == AT_USE_ITEM && findSkill(action.body.useItem, hero) is { } skill
        && (skill.getTemplates()?.Exists(static template => template is SetStateLogic { caster.type: (byte)UAT_SPELL, channel: not UACT_HAND }) != true
            || hero.ability.findAbilityByTypeWoLimit(ABILITY_TYPE.AT_MOVE_SPELL, autoReduce: false, skill.getInfo()) != null);

    /// <summary>Whether the action has the hero use a skill or throw an item. A potion leaves his hands free.</summary>
    private static bool isCast(ProtoC.Action action, BattleUnit hero) => (ActionType)action.type switch
    {
        AT_USE_SKILL or AT_CACHE_SKILL => true,
        AT_USE_ITEM => findSkill(action.body.useItem, hero)?.getTemplates()?.Exists(
            static template => template is SetStateLogic { caster.type: (byte)UAT_CAST_SKILL }) == true,
        _ => false,
    };

    private static SkillInfoEx? findSkill(ProtoC.Action.BODY.UseItem use, BattleUnit hero) =>
        findSkill(hero.asHero().bag.findItem(use.bagIndex, use.pos));

    private static SkillInfoEx? findSkill(Item? item) =>
        item?.getInfo()?.getSkillID() is { } skillID ? SkillReader.getInstance().getItem(skillID) : null;

    private static bool takesTime(SkillInfoEx skill, BattleUnit hero) =>
        skill.getTemplates()?.Exists(static template => template is SetStateLogic { caster.type: (byte)UAT_SPELL }) == true
        && hero.ability.findAbilityByTypeWoLimit(ABILITY_TYPE.AT_FLAME_INSTANT, autoReduce: false, skill.getInfo()) == null;
}
