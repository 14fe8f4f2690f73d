using brav.vrk.account.e;
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.team;
using brav.vrk.friend;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// Using what stands on a floor: chests, holes, corpses, mechanisms, sleepers and merchants.
public static partial class Cmd_Frame
{
    [RowOf<UnitInfo>] private const uint FALL_DOWN_UNIT = 99;

    public static void sendTriggerEvent(Handle eventHandle, bool hasTeam)
    {
        var action = ProtoC.Action.take(ActionType.AT_TRIGGER_EVENT);
        ProtoC.Action.BODY.TriggerEvent body = action.body.triggerEvent ??= new();
        body.eventUnitHandle = eventHandle;
        body.hasTeam = hasTeam;
        FrameCommandUtils.sendAction(action);
    }

    public static void onTriggerEvent(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero
            || battle.unitPool.findActiveObject(action.body.triggerEvent.eventUnitHandle) is not { } target)
            return;

        switch ((UNIT_TYPE)target.type)
        {
            case UNIT_TYPE.HT_HERO when !target.isDead():
                onInvitePlayer(hero, target, InviteType.Team);
                break;
            case UNIT_TYPE.HT_EVENT:
                triggerEventUnit(hero, target);
                break;
            case UNIT_TYPE.HT_CORPSE:
                onPickCorpse(hero, target);
                break;
            case UNIT_TYPE.HT_NPC when target.id == GlobalConfigReader.getInstance().friend_teleport && !target.isSleep():
                FriendInviteUtils.setTeleportExpired(target);
                break;
            case UNIT_TYPE.HT_TWO_SIDE_MECHANISM when !hero.isDead():
                crackMechanism(hero, target);
                break;
        }
    }

    /// <summary>Wakes a sleeping unit. The script comes from the unit's own row, never from the sender.</summary>
    public static void onWarning(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.Warning warning = action.body.warning;
        if (findHero(battle, action.PlayerID) != null
            && battle.unitPool.findActiveObject(warning.self) is { } sleeper
            && WarningConditionInfoReader.getInstance().getItem(sleeper.id) is { } info)
            runCombine(battle, warning.self, warning.target, info.combinePath);
    }

    public static void onBuyRandomGoods(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.BuyRandomGoods order = action.body.buyRandomGoods;
        if (findHero(battle, action.PlayerID) is { } buyer && battle.unitPool.findActiveObject(order.merchant) is { } merchant)
            battle.battleShopControl.purchase(buyer, merchant.id, order.shopID, order.goodsID, order.buyCount);
    }

    private static void triggerEventUnit(BattleUnit hero, BattleUnit target)
    {
        switch ((RANDOM_EVENT_TYPE)target.asEvent().eventType)
        {
            // An open chest would count for quests and fire abilities again.
            case RANDOM_EVENT_TYPE.RET_TREATURE when target.isDead():
                return;
            case RANDOM_EVENT_TYPE.RET_TREATURE:
                openChest(hero, target);
                break;
            case RANDOM_EVENT_TYPE.RET_EXIT:
                useExit(hero, target);
                break;
        }

        const ABILITY_TYPE ABILITY = ABILITY_TYPE.AT_TRIGGER_EVENT_RATE_USE_COMBINE;
        if (hero.ability.getAbilityValue(ABILITY, defaultValue: 0, skill: null, autoReduce: false, context: null) == 0)
            return;
        using var _ = Pooled.take(out AbilityContext context);
        context.attacker = hero;
        context.defender = target;
        hero.ability.tryUseSkillCombinByAbility(skillInfo: null, ABILITY, context, skillContext: null);
    }

    private static void openChest(BattleUnit hero, BattleUnit chest)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        context.setDead(time: -1, hero.handle);
        chest.action.forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
        EventModule.raise<OpenTreasureEvent>(e => (e.id, e.unitHandle) = (chest.id, hero.handle));
    }

    /// <summary>The fall starts on every peer, or their battles would differ; only the hero's own client leaves at its end.</summary>
    private static void useExit(BattleUnit hero, BattleUnit exit)
    {
        exit.asEvent().useHistory.Add(hero.handle);
        if (exit.id != FALL_DOWN_UNIT)
            return;
        using var _ = Pooled.take(out ActionUseContext context);
        context.setFallDown(GlobalConfigReader.getInstance().falldown_duration, exit.handle, isExpected: true);
        hero.action.setAction(UACT_ALL, context, byTemplate: false, originator: null);
    }

    private static void crackMechanism(BattleUnit hero, BattleUnit mechanism)
    {
        int side = mechanism.asMechanism().crack.getSide(hero);
        if (side < 0)
            return;
        using var _ = Pooled.take(out ActionUseContext context);
        context.setCrackMechanism(mechanism.handle, (byte)side);
        hero.action.forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
    }
}
