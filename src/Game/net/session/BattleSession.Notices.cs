/*
 * Fills the table that decides which handler gets a message the server sends unasked.
 * BattleSession's constructor fetches the table for its own type from CommandFactory, calls
 * clearAnswers on it and passes it to registerNotices. An entry is either a raw handler, which
 * gets the undecoded message and returns a bool, or a typed one added through the local function
 * on, which decodes the body first. A message without a handler ends in onUnhandledMessage, which
 * only logs a warning, so a new notice needs an entry here.
 */
using brav.vrk.amulet;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net.command;
using brav.vrk.chat.net;
using brav.vrk.item;
using brav.vrk.mokuai;
using brav.vrk.quest;

namespace brav.vrk.battle.logic.net;

// The handlers of the notices, which the server sends without a request.
public partial class BattleSession
{
    /// <summary>
    /// Static, because nothing here belongs to one session: a handler is given its session when a
    /// message arrives, not when it is registered.
    /// </summary>
    private static void registerNotices(CommandFactory notices)
    {
        // The battle and its frames
        notices.registerNotice(BC_BATTLESTART_BRD, Cmd_Battle.onBattleStartBrd);
        // The frame notices are registered raw, so their handlers read the body themselves instead
        // of receiving a finished object.
        notices.registerNotice(BC_FRAMESYNCHAR_NTF, Cmd_Battle.onFrameSyncharNtf);
        notices.registerNotice(BC_FRAMEACTION_NTF, Cmd_Battle.onFrameActionNtf);
        notices.registerNotice(BC_PUTUNITDATASTART_NTF, Cmd_Battle.onPutUnitDataStartNtf);
        notices.registerNotice(BC_PUTUNITDATA_NTF, Cmd_Battle.onPutUnitDataNtf);
        // A request in the other direction: BC and SC messages come from the server, CB and CS
        // messages go to it. Here the server asks and the client has to supply the data.
        notices.registerNotice(BC_BATTLESAVEDATA_REQ, Cmd_Battle.onSaveDataReq);
        notices.registerNotice(BC_CONFIRMSINGLEBATTLEACTION_NTF, FrameCommandBank.onConfirmSingleBattleActionNtf);
        notices.registerNotice(BC_BORNEQUIPS_NTF, FrameCommandBank.onBornEquipsNtf);
        notices.registerNotice(BC_BECKON_REQ, Cmd_Battle.onBeckonReq);
        // Registered with ignore instead of being left out, since an id without a handler would go
        // to onUnhandledMessage and log a warning whenever it arrives.
        notices.registerNotice(BC_NEXTFLOOR_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_CORPSEDATA_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_REVIVECOUNT_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_UNLOCK_NTF, Cmd_Battle.onUnlockNtf);
        notices.registerNotice(SC_KILLBOSS_NTF, Cmd_Battle.onKillBossNtf);
        notices.registerNotice(BC_CHECKFRAME_NTF, Cmd_Battle.onCheckFrameNtf);
        notices.registerNotice(SC_BATTLECMD_NTF, Cmd_Battle.onBattleCmdAck);
        notices.registerNotice(SC_UDPCONVCHANGE_NTF, Cmd_Battle.onUdpConvNtf);
        // An ack among the notices: registered here, it is accepted without a command that waits
        // for it.
        notices.registerNotice(BC_SAVECORPSE_ACK, Cmd_Battle.ignore);
        notices.registerNotice(SC_RESETBATTLE_NTF, Cmd_Battle.onResetBattle);
        notices.registerNotice(BC_MPRAIDKICKUSER_NTF, Cmd_Battle.onMpRaidKickUserNtf);
        notices.registerNotice(BC_REPORTDAMAGE_ACK, Cmd_Battle.onReportDamageAck);
        notices.registerNotice(BC_LASTBATTLEINFO_NTF, Cmd_Battle.onLastBattleNtf);

        // Rooms, friends, chat, mail and the guild
        on<P_SC_UpdateRoomData_Ntf>(Cmd_Battle.onUpdateRoomDataNtf);
        // Registered by id, so the read in on doesn't run and no P_SC_ChangePassWord_Ntf is built.
        // The same goes for the state change below.
        notices.registerNotice(SC_CHANGEPASSWORD_NTF, Cmd_Battle.ignore);
        notices.registerNotice(SC_STATECHANGE_NTF, Cmd_Battle.ignore);
        // This message has no fields, so its handler learns only that the start was announced; the
        // battle's id and server come with P_SC_RoomEnterBattle_Ntf.
        on<P_SC_StartBattle_Ntf>(Cmd_Battle.onRoomStartBattleNtf);
        on<P_SC_RoomEnterBattle_Ntf>(Cmd_Battle.onRoomEnterBattleNtf);
        on<P_SC_InviteFriendJoinRoom_Ntf>(Cmd_Battle.onInviteFriendJoinRoomNtf);
        on<P_SC_UpdateMail_Ntf>(Cmd_Battle.onNewMailListNtf);
        on<P_SC_BroadCastMessage_Ntf>(Cmd_Battle.onBroadCastMessage);
        on<P_SC_Chat_Brd>(Cmd_Battle.onChatBrd);
        on<P_SC_ForbiddenSpeakTime_Ntf>(Cmd_Chat.onForbidSpeakTime);
        on<P_SC_Chat_Ack>(Cmd_Chat.onChatAck);
        on<P_SC_GuildForbiddenSpeak_Ntf>(Cmd_Chat.onGuildForbidSpeakTime);
        on<P_SC_InviteFriend_Ntf>(Cmd_Battle.onInviteFriend);
        on<P_SC_NewFriend_Ntf>(Cmd_Battle.onNewFriend);
        on<P_SC_DeleteFriend_Ntf>(Cmd_Battle.onDeleteFriendNotify);
        // Messages with the BC prefix arrive here like the SC ones, since this session is the one
        // connection for battles and everything else.
        on<P_BC_InvitedBattle_Ntf>(Cmd_Battle.onInvitedBattle);
        on<P_BC_RefusedInviteBattle_Ntf>(Cmd_Battle.onRecvRefuseInvitaion);
        on<P_BC_ChangeBattleRoomState_Ntf>(Cmd_Battle.onChangeBattleRoomStateNotify);
        on<P_BC_RoomOwnerChange_Ntf>(Cmd_Battle.onRoomOwnerChangedNotify);
        on<P_SC_Initiation_Ntf>(Cmd_Battle.onInitiationNtf);
        on<P_SC_LeaveGuild_Ntf>(Cmd_Battle.onLeaveGuildNtf);
        on<P_SC_GuildInvitation_Ntf>(Cmd_Battle.onGuildInvitationNtf);
        on<P_SC_GuildNotice_Ntf>(Cmd_Battle.onGuildNoticeNtf);
        on<P_SC_GuildDeclaration_Ntf>(Cmd_Battle.onGuildDeclarationNtf);
        on<P_SC_GuildDonate_Ntf>(Cmd_Battle.onGuildDonateNtf);
        on<P_SC_GuildChangePosition_Ntf>(Cmd_Battle.onGuildChangePositionNtf);
        on<P_SC_JoinGuild_Ntf>(Cmd_Battle.onJoinGuildNtf);
        on<P_SC_NewUserJoinGuild_Ntf>(Cmd_Battle.onNewUserJoinGuildNtf);
        on<P_SC_GuildGcashChange_Ntf>(Cmd_Battle.onGuildGcashChangeNtf);
        on<P_SC_GuildDevelopment_Ntf>(Cmd_Battle.onGuildDevelopmentNtf);
        on<P_SC_GuildSkillLevelUp_Ntf>(Cmd_Battle.onGuildSkillLevelUpNtf);
        on<P_SC_ChangeIcon_Ntf>(Cmd_Battle.onChangeGuildIconNtf);
        notices.registerNotice(SC_GUILDLEVELUP_NTF, Cmd_Battle.ignore);

        // Items, magic blocks and amulets
        notices.registerNotice(SC_UPDATEITEM_NTF, Cmd_Item.onUpdateItemNtf);
        notices.registerNotice(SC_DELETEITEM_NTF, Cmd_Item.onDeleteItemNtf);
        notices.registerNotice(BC_UPDATEBATTLEITEM_BRD, Cmd_Item.onUpdateBattleItemBrd);
        on<P_SC_UpdateMokuai_Ntf>(Cmd_Mokuai.onUpdateMokuaiNtf);
        on<P_SC_RemoveMokuai_Ntf>(Cmd_Mokuai.onRemoveMokuaiNtf);
        on<P_SC_DebugCreate_Ack>(Cmd_Mokuai.onDebugCreateAck);
        on<P_SC_MokuaiExpChange_Ntf>(Cmd_Mokuai.onMokuaiExpChangeNtf);
        on<P_SC_UpdateExtractorData_Ntf>(Cmd_Mokuai.onUpdateExtractorDataNtf);
        // The two amulet notices are raw like the item ones, while the mokuai notices above are
        // typed; a handler's signature decides which form fits.
        notices.registerNotice(SC_AMULETFRAGMENTCHANGE_NTF, Cmd_Amulet.onUpdateAmuletFragmentNtf);
        notices.registerNotice(SC_AMULETEXPCHANGE_NTF, Cmd_Amulet.onUpdateAmuletExpNtf);

        // Sign-in, quests, records, currencies, payments and activities
        notices.registerNotice(SC_WORLDLIST_NTF, Cmd_Login.onWorldListNtf);
        // BattleSession.hasExtensions is kept per connection and close() sets it to false, so
        // after a reconnect the server's announcement is needed again.
        notices.registerNotice(SC_EXTENSIONS_NTF, Cmd_Login.onExtensionsNtf);
        on<P_BC_DebugUnlock_Ack>(Cmd_Battle.onDebugUnlockAck);
        on<P_SC_UpdateDailyRecord_Ntf>(Cmd_Battle.onUpdateDailyRecordNtf);
        on<P_SC_UpdateWeeklyRecord_Ntf>(Cmd_Battle.onUpdateWeeklyRecordNtf);
        on<P_SC_UpdateMonthlyRecord_Ntf>(Cmd_Battle.onUpdateMonthlyRecordNtf);
        on<P_SC_UpdateOnelyRecord_Ntf>(Cmd_Battle.onUpdateOnelyRecordNtf);
        on<P_SC_MoneyChange_Ntf>(Cmd_Battle.onMoneyChange);
        on<P_BC_DebugAddRCash_Ack>(Cmd_Battle.onDebugAddRCashAck);
        on<P_SC_AcceptQuest_Ntf>(Cmd_Battle.onAcceptQuest);
        on<P_SC_FinishQuest_Ntf>(Cmd_Battle.onFinishQuest);
        on<P_SC_UpdateQuest_Ntf>(Cmd_Battle.onUpdateQuest);
        on<P_SC_AcceptAchievement_Ntf>(Cmd_Battle.onAcceptAchievement);
        on<P_SC_FinishAchievement_Ntf>(Cmd_Battle.onFinishAchievement);
        on<P_SC_UpdateAchievement_Ntf>(Cmd_Battle.onUpdateAchievement);
        on<P_SC_UpdateGrowthFund_Ntf>(Cmd_Battle.onUpdateGrowth);
        on<P_SC_AcceptGrowthFund_Ntf>(Cmd_Battle.onAcceptGrowth);
        // Three notices keep the offers current: this one brings a single offer, the next a list,
        // and the third only the id of an offer that was bought.
        on<P_SC_DirectPayAvailable_Ntf>(Cmd_Battle.onDirectPayAvailableNtf);
        on<P_SC_DirectPayData_Ntf>(Cmd_Battle.onLoadDirectPayDataNtf);
        on<P_SC_DirectPayFinish_Ntf>(Cmd_Battle.onDirectPayFinishNtf);
        on<P_SC_LoadRechargeHistoryData_Ntf>(Cmd_Battle.onLoadHistoyPayNtf);
        on<P_SC_UpdateFashionData_Ntf>(Cmd_Battle.onUpdateFashionNtf);
        notices.registerNotice(SC_REFRESHQUEST_NTF, Cmd_Quest.onRefreshDailyQuests);
        on<P_SC_ActivityInfo_Ntf>(Cmd_Battle.onUpdateActivityNtf);
        on<P_SC_UpdateSignData_Ntf>(Cmd_Battle.onUpdatePaySignNtf);
        on<P_SC_ActivityInstanceTimeOut_Ntf>(Cmd_Battle.onActivityInstanceTimeOutNtf);
        on<P_SC_KickUser_Ntf>(Cmd_Battle.onKickUserNtf);
        on<P_SC_WallowKickUser_Ntf>(Cmd_Battle.onWallowKickUserNtf);
        on<P_SC_HuntingRewardInfo_Ntf>(Cmd_Battle.onHuntingRewardInfoNtf);
        // The message has no fields, so the handler can't tell from it what was paid or how much.
        on<P_SC_RechargeSuccess_Ntf>(Cmd_Battle.onRechargeResultNtf);
        on<P_SC_ActivityRechargeDataChange_Ntf>(Cmd_Battle.onActivityRechargeResultNtf);
        on<P_SC_SeasonCardChange_Ntf>(Cmd_Battle.onSeasonCardChangeNtf);
        on<P_SC_SeasonExpChange_Ntf>(Cmd_Battle.onSeasonExpChangeNtf);
        on<P_SC_RealMonehCardRecharged_Ntf>(Cmd_Battle.onRealMonthCardRechargedNtf);
        on<P_SC_UseGiftCode_Ack>(Cmd_Battle.onUseGiftCodeAck);
        on<P_SC_PassEndless_Ntf>(Cmd_Battle.onPassEndNtf);
        notices.registerNotice(SC_HUNTINGPASS_NTF, Cmd_Battle.ignore);
        on<P_SC_PassActivityInstance_Ntf>(Cmd_Battle.onActivityPassNtf);

        // Takes the id from the message type, so id and decoded type can't drift apart as they
        // could with two separate arguments. For example, on<P_SC_SeasonExpChange_Ntf> registers
        // under 259, and its handler receives an object with level and exp already read. The
        // session is dropped; a handler that needs it must be registered raw.
        void on<T>(Action<T> handler) where T : Packable, new() => notices.registerNotice(MessageID<T>.value, (_, message) =>
        {
            // Decoding comes first, so if read throws, the handler doesn't run at all.
            handler(message.read<T>());
            // A typed handler returns nothing, so the result is fixed to true, as in
            // onUnhandledMessage. One that has to return false needs registerNotice directly.
            return true;
        });
    }
}
