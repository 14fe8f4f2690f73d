using System.Globalization;
using brav.debug.profile;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.validate;
using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr;

/// <summary>Carries out an action in its frame.</summary>
public delegate void FRAME_FUNC(Battle battle, uint frame, ProtoC.Action action);

/// <summary>Dispatches each action to the executor of its type.</summary>
public sealed class FrameCommandFactory : Module<FrameCommandFactory>
{
    private readonly FRAME_FUNC?[] m_commands = new FRAME_FUNC?[(int)AT_COUNT];

    public FrameCommandFactory()
    {
        registerCommand(AT_ENTER_SUMMATION, Cmd_Frame.onEnterSummation);
        registerCommand(AT_MOVE, Cmd_Frame.onMove);
        registerCommand(AT_USE_SKILL, Cmd_Frame.onUseSkill);
        registerCommand(AT_STOP_MOVE, Cmd_Frame.onStopMove);
        registerCommand(AT_ADD_ATTRIBUTE, Cmd_Frame.onAddAttribute);
        registerCommand(AT_TRIGGER_EVENT, Cmd_Frame.onTriggerEvent);
        registerCommand(AT_DEBUG_COMMAND, Cmd_Frame.onDebugCommand);
        registerCommand(AT_WEAR_EQUIP, Cmd_Frame.onWearEquip);
        registerCommand(AT_TAKEOFF_EQUIP, Cmd_Frame.onTakeOffEquip);
        registerCommand(AT_EQUIP_SKILL, Cmd_Frame.onEquipSkill);
        registerCommand(AT_EXCHANGE_SKILL, Cmd_Frame.onExchangeSkill);
        registerCommand(AT_EQUIP_BAG, Cmd_Frame.onEquipBag);
        registerCommand(AT_EXCHANGE_BAG, Cmd_Frame.onExchangeBag);
        registerCommand(AT_EXCHANGE_ITEM, Cmd_Frame.onExchangeItem);
        registerCommand(AT_PICK_ITEM, Cmd_Frame.onPickItem);
        registerCommand(AT_USE_ITEM, Cmd_Frame.onUseItem);
        registerCommand(AT_DISCARD_ITEM, Cmd_Frame.onDiscardItem);
        registerCommand(AT_DISCARD_EQUIP, Cmd_Frame.onDiscardEquip);
        registerCommand(AT_EQUIP_SKILLITEM, Cmd_Frame.onEquipSkillItem);
        registerCommand(AT_EXCHANGE_SKILLITEM, Cmd_Frame.onExchangeSkillItem);
        registerCommand(AT_EQUIP_GEM, Cmd_Frame.onEquipGem);
        registerCommand(AT_TURN_COMPASS, Cmd_Frame.onTurnCompass);
        registerCommand(AT_SOUL_BIND, Cmd_Frame.onSoulBind);
        registerCommand(AT_SET_DIRECTION, Cmd_Frame.onSetDirection);
        registerCommand(AT_BREAK_SPELL, Cmd_Frame.onBreakSpell);
        registerCommand(AT_SELECT_GEMPLAN, Cmd_Frame.onSelectGemPlan);
        registerCommand(AT_TEAM_INVITE_ACK, Cmd_Frame.onTeamInviteAck);
        registerCommand(AT_PICK_CHOOSE, Cmd_Frame.onPickChoose);
        registerCommand(AT_RESET_ATTR, Cmd_Frame.onResetAttr);
        registerCommand(AT_SELECT_NPC, Cmd_Frame.onSelectNpc);
        registerCommand(AT_GO_TARGET_BATTLE, Cmd_Frame.onGoTargetBattle);
        registerCommand(AT_LEAVE_TEAM, Cmd_Frame.onLeaveTeam);
        registerCommand(AT_REVIVE_FRIEND, Cmd_Frame.onReviveFriend);
        registerCommand(AT_UNIT_LEAVE_BATTLE, Cmd_Frame.onUnitLeaveBattle);
        registerCommand(AT_ITEM_CHANGEBAG, Cmd_Frame.onItemChangeBag);
        registerCommand(AT_THROW_ITEM, Cmd_Frame.onThrowItem);
        registerCommand(AT_EXPRESSION, Cmd_Frame.onExpression);
        registerCommand(AT_CACHE_SKILL, Cmd_Frame.onCacheSkill);
        registerCommand(AT_CHANGE_DEMANDQUALITY, Cmd_Frame.onChangeDemandQuality);
        registerCommand(AT_FINISH_TUTORIAL, Cmd_Frame.onFinishTutorial);
        registerCommand(AT_DIALOGUE_OP, Cmd_Frame.onDialogueOp);
        registerCommand(AT_WARNING, Cmd_Frame.onWarning);
        registerCommand(AT_EXCHANGE_EQUIP, Cmd_Frame.onExchangeEquip);
        registerCommand(AT_NEXTFLOOR_INVITE, Cmd_Frame.onNextFloorInvite);
        registerCommand(AT_BUY_RANDOMGOODS, Cmd_Frame.onBuyRandomGoods);
        registerCommand(AT_REVIVE, Cmd_Frame.onRevive);
        registerCommand(AT_CHANGE_FASHION, Cmd_Frame.onChangeFashion);
        registerCommand(AT_UPDATE_BATTLEDATA, Cmd_Frame.onUpdateBattleData);
        registerCommand(AT_SERVER_UPDATE_UNIT_ITEM, Cmd_Frame.onServerUpdateUnitItem);
        registerCommand(AT_SERVER_UPDATE_BATTLE_ITEM, Cmd_Frame.onServerUpdateBattleItem);
        registerCommand(AT_MPR_KICK_PLAYER, Cmd_Frame.onMPRaidKickUser);
        registerCommand(AT_MPR_SELECT_LEVEL, Cmd_Frame.onMPRaidSelectLevel);
        registerCommand(AT_PUTUNIT, Cmd_Frame.onPutUnit);
        registerCommand(AT_SERVER_UPDATE_INCREASEDATA, Cmd_Frame.onServerUpdateIncreaseData);
        registerCommand(AT_SERVER_UPDATE_UNIT_MONEY, Cmd_Frame.onServerUpdateUnitMoney);
        registerCommand(AT_SERVER_CLEAR_BAG, Cmd_Frame.onServerClearBag);
        registerCommand(AT_BATTLE_PASS, Cmd_Frame.onBattlePass);
        registerCommand(AT_PING, Cmd_Frame.onPing);
        registerCommand(AT_SERVER_UPDATE_UNIT_MOPANCELL, Cmd_Frame.onServerUpdateUnitMopanCell);
        registerCommand(AT_SERVER_UPDATE_BATTLE_EXTRACTOR, Cmd_Frame.onServerUpdateBattleExtractor);
        registerCommand(AT_SERVER_UNLOCK_PLAYER, Cmd_Frame.onServerUnlockPlayer);
        registerCommand(AT_PREPARE_EXIT, Cmd_Frame.onPrepareExit);
        registerCommand(AT_BOPI, Cmd_Frame.onBoPi);
        registerCommand(AT_DIAMOND_REVIVE, Cmd_Frame.onDiamondRevive);
        registerCommand(AT_SERVER_UPDATE_UNIT_BOPI_COUNT, Cmd_Frame.onServerUpdateUnitBopiCount);
        registerCommand(AT_NEXT_FLOOR, Cmd_Frame.onNextFloor);
        registerCommand(AT_UNLOCK_HANDBOOK, Cmd_Frame.onServerUpdateUnitHandBook);
        registerCommand(AT_USE_TALENT, Cmd_Frame.onServerUseTalentTree);
        registerCommand(AT_TALENT_LEVEL_UP, Cmd_Frame.onServerTalentLevelUp);
        registerCommand(AT_TALENT_RESET, Cmd_Frame.onServerResetTalent);
        registerCommand(AT_KILL_BOSS, Cmd_Frame.onServerAddKillBossID);
        registerCommand(AT_RENAME, Cmd_Frame.onReName);
        registerCommand(AT_STOP_DIALOGUE, Cmd_Frame.onStopDialogue);
        registerCommand(AT_GEM_REVERT, Cmd_Frame.onGemRevert);
        registerCommand(AT_GUILD_SKILL_LVUP, Cmd_Frame.onGuildSkillLevelUp);
        registerCommand(AT_SELECT_CURSE, Cmd_Frame.onSelectCurse);
    }

    /// <summary>Executes an action if its player is in the battle or joins with it.</summary>
    public void parseAction(Battle battle, uint frameCount, ProtoC.Action action)
    {
        BattlePlayer? player = battle.playerControl.getPlayerDataByPlayerId(action.PlayerID);
        if (action.type >= m_commands.Length)
        {
            reportUnknownType(battle, frameCount, player);
            return;
        }

        if (player == null && action.type != (byte)AT_PUTUNIT)
        {
            if (battle.frame.isValidateMode())
                warn("[{0}] can't find player:{1},frame:{2}", battle.id, action.PlayerID, frameCount);
            return;
        }

        var monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_FUNC);
        m_commands[action.type]?.Invoke(battle, frameCount, action);
        monitor?.stop("cost:{0}   parseAction: {1} function", action.index.ToString(CultureInfo.InvariantCulture), "");
    }

    private void registerCommand(ActionType actionType, FRAME_FUNC func) => m_commands[(int)actionType] = func;

    /// <summary>An unmodified client never sends such an action.</summary>
    private static void reportUnknownType(Battle battle, uint frame, BattlePlayer? player)
    {
        if (!battle.frame.isValidateMode())
            return;
        warn("battle:{0},frame:{1},invalidate action type", battle.id, frame);
        if (player != null && battle.unitPool.findActiveObject(player.handle) is { } hero)
            hero.asHero().noteViolation("invalid action type");
    }

    private static void warn(string format, params ReadOnlySpan<FormatValue> values) =>
        ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING, xstring.get().format(format, values));
}
