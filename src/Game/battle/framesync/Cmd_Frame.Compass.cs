using brav.vrk.battle.logic.taoismCompass.e;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.framesynchr.command;

// The gem compass and its altars.
public static partial class Cmd_Frame
{
    /// <summary>Returns false if the hero can't act now.</summary>
    public static bool sendTurnCompass(bool isLeft)
    {
        var action = ProtoC.Action.take(ActionType.AT_TURN_COMPASS);
        (action.body.turnCompass ??= new()).isLeft = isLeft;
        return FrameCommandUtils.trySendAction(action);
    }

    /// <inheritdoc cref="sendTurnCompass"/>
    public static bool sendSelectGemPlan(Handle altar, int index)
    {
        var action = ProtoC.Action.take(ActionType.AT_SELECT_GEMPLAN);
        var body = action.body.selectGemPlan ??= new();
        (body.altarUnitHandle, body.index) = (altar, index);
        return FrameCommandUtils.trySendAction(action);
    }

    /// <inheritdoc cref="sendTurnCompass"/>
    /// <param name="isRevert">True takes the last placement back; false keeps it for good.</param>
    public static bool sendGemRevert(bool isRevert)
    {
        var action = ProtoC.Action.take(ActionType.AT_GEM_REVERT);
        (action.body.gemRevert ??= new()).isRevert = isRevert;
        return FrameCommandUtils.trySendAction(action);
    }

    public static void onTurnCompass(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        TaoismCompassControl compass = unit.asHero().taoismCompass;
        if (action.body.turnCompass.isLeft)
            compass.turnLeft();
        else
            compass.turnRight();
        unit.attribute.setDuty();
        if (compass.hasBigAbility())
            setFlagOnce(unit, TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN);
        EventModule.raise<TurnTaoismCompassEvent>(e => (e.context.handle, e.context.hasTurn) = (unit.handle, true));
    }

    public static void onSelectGemPlan(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.SelectGemPlan plan = action.body.selectGemPlan;
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        if (battle.unitPool.findActiveObject(plan.altarUnitHandle) is not { type: (byte)UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS } altar)
        {
            if (ValidateModule.getInstance().enable)
                warnValidator("altarUnit is illegal");
            return;
        }

        TaoismCompassAltar offers = altar.asCompassAltar().altar;
        if (!checkAltarUnused(unit, altar) || offers.items.ElementAtOrDefault(plan.index) is not { } offer)
            return;
        altar.access!.setAccessed(unit.handle);
        offers.attach(plan.index, unit, out int layer, out int pos);
        unit.attribute.setDuty();
        MagicGasControl gas = unit.asHero().magicGas;
        gas.reduceGas(gas.getCostGas(unit, offer.getInfo().costID));
        if (unit.ability.findAbilityByType(ABILITY_TYPE.AT_ALTAR_USED, autoReduce: true, skill: null) is { } ability)
            unit.skill.useSelfCombine(ability.getInfo().useSkillCombine, level: 1);
        EventModule.raise<EquipGemEvent>(e =>
            (e.context.handle, e.context.eventHandle, e.context.layer, e.context.pos) = (unit.handle, altar.handle, layer, pos));
    }

    public static void onGemRevert(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        TaoismCompassControl compass = unit.asHero().taoismCompass;
        using var _ = Pooled.take(out GemRevertEvent e);
        (e.isRevert, e.playerUnitId) = (action.body.gemRevert.isRevert, unit.getPlayerID());
        (e.gemID, e.layer, e.pos) = (compass.revertInfo.gem, compass.revertInfo.layer, compass.revertInfo.pos);
        if (e.isRevert)
        {
            compass.revert();
            unit.attribute.setDuty();
        }

        // Also after a revert, or the client would offer it again after a reconnect, and it would count twice.
        compass.revertInfo.layer = TaoismCompassRevertInfo.NONE;
        EventModule.getInstance().dispatchEvent(e);
    }
}
