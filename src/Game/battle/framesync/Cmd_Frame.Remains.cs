using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.bopi.e;

namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    /// <summary>Has the local hero explore a boss's remains.</summary>
    public static void sendBoPi(Handle zongzi)
    {
        var action = ProtoC.Action.take(ActionType.AT_BOPI);
        (action.body.boPi ??= new()).zongzi = zongzi;
        FrameCommandUtils.sendAction(action);
    }

    public static void onBoPi(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        if (battle.unitPool.findActiveObject(action.body.boPi.zongzi) is not { type: (byte)UNIT_TYPE.HT_ZONGZI } remains)
        {
            unit.asHero().noteViolation("bopi not exist unit;");
            return;
        }

        if (remains.asCarcass().getBoPiConfigByHandle(unit.handle) is { } tally
            && tally.count >= (DifficultyConfigInfoReader.getInstance().getItem(battle.floor.difficulty)?.boPiTimes ?? 0))
            return;
        using var _ = Pooled.take(out SkillUseContext context);
        context.setTarget(unit, remains, trigger: null);
        unit.skill.useSkillCombine(GlobalConfigReader.getInstance().bopi_template, context, currentSkill: null, level: 1);
    }

    public static void onServerUpdateUnitBopiCount(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        var (knives, times) = (unit.asHero().bopi, (int)action.body.serverUpdateUnitBopiCount.times);
        BoPiUpdateCountEvent update = BoPiUpdateCountEvent.Instance;
        (update.handle, update.changeCount) = (unit.handle, times - knives.times);
        knives.times = times;
        EventModule.getInstance().dispatchEvent(update);
    }
}
