using brav.vrk.battle.logic.action.e;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.quest.e;

namespace brav.vrk.battle.logic.framesynchr.command;

// Only a dead hero is revived.
public static partial class Cmd_Frame
{
    public const byte REVIVE_BY_COIN = 1;
    private const string REVIVE_SELF_SCRIPT = "skill/common/fuhuo/fuhuoSelf";
    private const string REVIVE_FRIEND_SCRIPT = "skill/common/fuhuo/fuhuo";

    public static void onRevive(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findFallenHero(battle, action.PlayerID) is { } fallen)
        {
            // The server has allowed it and keeps the balance. It may have announced the new one already, so this one isn't checked.
            var purse = fallen.asHero().charDetailData;
            if (action.body.revive.type == REVIVE_BY_COIN)
                purse.rcash = Math.Max(0, purse.rcash - 1);
            revive(battle, fallen);
            return;
        }

        // The server has already charged for the action. Posted, because a lone player's actions are only uploaded after their frame.
        if (findHero(battle, action.PlayerID)?.isSelf() == true)
            Engine.World.Post(() => BattleSessionModule.getInstance().getSession()?.reportUnusedRevive(frame));
    }

    /// <summary>Unlike coins, diamonds are spent in the battle: the server books what is missing when the hero leaves.</summary>
    public static void onDiamondRevive(Battle battle, uint frame, ProtoC.Action action)
    {
        var price = GlobalConfigReader.getInstance().revive_mcash_nums;
        if (findFallenHero(battle, action.PlayerID) is not { } fallen || fallen.asHero().charDetailData.mcash < price)
            return;
        fallen.asHero().charDetailData.mcash -= price;
        revive(battle, fallen);
    }

    /// <summary>Starts the rescuer's script, which brings the friend back. Another press doesn't start it over.</summary>
    public static void onReviveFriend(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } rescuer
            || battle.unitPool.findActiveObject(action.body.reviveFriend.friendHandle) is not { } friend
            || friend == rescuer || !friend.isHero() || !friend.isDead() || rescuer.isReviving(friend))
            return;

        using var _ = Pooled.take(out SkillUseContext context);
        context.setTarget(rescuer, friend, rescuer);
        rescuer.skill.useSkillCombine(REVIVE_FRIEND_SCRIPT, context, currentSkill: null, level: 1);
        rescuer.statistics.reviveCount++;
    }

    public static void revive(Battle battle, BattleUnit hero)
    {
        hero.revive();
        hero.skill.useSelfCombine(REVIVE_SELF_SCRIPT, level: 1);
        hero.asHero().revive.doRevive();

        UnitReviveEvent.Instance.unit = hero;
        EventModule.getInstance().dispatchEvent(UnitReviveEvent.Instance);
        EventModule.raise<QuestUnitBeReviveEvent>(e =>
        {
            e.revivedUnitHandle = e.UnitHandle = hero.handle;
            e.battleFieldType = (byte)battle.floor.getBattleFieldType();
            e.difficulty = battle.floor.difficulty;
        });
    }

    /// <param name="type">1 spends a revive coin.</param>
    public static void sendRevive(Handle unit, byte type)
    {
        var action = ProtoC.Action.take(ActionType.AT_REVIVE);
        action.body.revive = new() { unitHandle = unit, type = type };
        FrameCommandUtils.sendAction(action);
    }

    public static void sendDiamondRevive(Handle unit)
    {
        var action = ProtoC.Action.take(ActionType.AT_DIAMOND_REVIVE);
        action.body.diamondRevive = new() { unitHandle = unit };
        FrameCommandUtils.sendAction(action);
    }

    private static BattleUnit? findFallenHero(Battle battle, uint playerID) =>
        findHero(battle, playerID) is { } hero && hero.isRealDead() && !hero.isEnterSummation() ? hero : null;
}
