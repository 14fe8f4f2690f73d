using brav.vrk.amulet;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net.command;
using brav.vrk.chat.net;
using brav.vrk.item;
using brav.vrk.mokuai;
using brav.vrk.quest;

namespace brav.vrk.battle.logic.net;

// Who handles what the server sends without being asked.
public partial class BattleSession
{
    private static void registerNotices(CommandFactory notices)
    {
        // The battle and its frames
        notices.registerNotice(BC_BATTLESTART_BRD, Cmd_Battle.onBattleStartBrd);
        notices.registerNotice(BC_FRAMESYNCHAR_NTF, Cmd_Battle.onFrameSyncharNtf);
        notices.registerNotice(BC_FRAMEACTION_NTF, Cmd_Battle.onFrameActionNtf);
        notices.registerNotice(BC_PUTUNITDATASTART_NTF, Cmd_Battle.onPutUnitDataStartNtf);
        notices.registerNotice(BC_PUTUNITDATA_NTF, Cmd_Battle.onPutUnitDataNtf);
        notices.registerNotice(BC_BATTLESAVEDATA_REQ, Cmd_Battle.onSaveDataReq);
        notices.registerNotice(BC_CONFIRMSINGLEBATTLEACTION_NTF, FrameCommandBank.onConfirmSingleBattleActionNtf);
        notices.registerNotice(BC_BORNEQUIPS_NTF, FrameCommandBank.onBornEquipsNtf);
        notices.registerNotice(BC_BECKON_REQ, Cmd_Battle.onBeckonReq);
        notices.registerNotice(BC_NEXTFLOOR_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_CORPSEDATA_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_REVIVECOUNT_NTF, Cmd_Battle.ignore);
        notices.registerNotice(BC_UNLOCK_NTF, Cmd_Battle.onUnlockNtf);
        notices.registerNotice(SC_KILLBOSS_NTF, Cmd_Battle.onKillBossNtf);
        notices.registerNotice(BC_CHECKFRAME_NTF, Cmd_Battle.onCheckFrameNtf);
        notices.registerNotice(SC_BATTLECMD_NTF, Cmd_Battle.onBattleCmdAck);
        notices.registerNotice(SC_UDPCONVCHANGE_NTF, Cmd_Battle.onUdpConvNtf);
        notices.registerNotice(BC_SAVECORPSE_ACK, Cmd_Battle.ignore);
        notices.registerNotice(SC_RESETBATTLE_NTF, Cmd_Battle.onResetBattle);
        notices.registerNotice(BC_MPRAIDKICKUSER_NTF, Cmd_Battle.onMpRaidKickUserNtf);
        notices.registerNotice(BC_REPORTDAMAGE_ACK, Cmd_Battle.onReportDamageAck);
        notices.registerNotice(BC_LASTBATTLEINFO_NTF, Cmd_Battle.onLastBattleNtf);

        // Rooms, friends, chat, mail and the guild
        notices.registerNotice(SC_UPDATEROOMDATA_NTF, Cmd_Battle.onUpdateRoomDataNtf);
        notices.registerNotice(SC_CHANGEPASSWORD_NTF, Cmd_Battle.onUpdateRoomPasswordNtf);
        notices.registerNotice(SC_STATECHANGE_NTF, Cmd_Battle.onUpdateCharStateNtf);
        notices.registerNotice(SC_STARTBATTLE_NTF, Cmd_Battle.onRoomStartBattleNtf);
        notices.registerNotice(SC_ROOMENTERBATTLE_NTF, Cmd_Battle.onRoomEnterBattleNtf);
        notices.registerNotice(SC_INVITEFRIENDJOINROOM_NTF, Cmd_Battle.onInviteFriendJoinRoomNtf);
        notices.registerNotice(SC_UPDATEMAIL_NTF, Cmd_Battle.onNewMailListNtf);
        notices.registerNotice(SC_BROADCASTMESSAGE_NTF, Cmd_Battle.onBroadCastMessage);
        notices.registerNotice(SC_CHAT_BRD, Cmd_Battle.onChatBrd);
        notices.registerNotice(SC_FORBIDDENSPEAKTIME_NTF, Cmd_Chat.onForbidSpeakTime);
        notices.registerNotice(SC_CHAT_ACK, Cmd_Chat.onChatAck);
        notices.registerNotice(SC_GUILDFORBIDDENSPEAK_NTF, Cmd_Chat.onGuildForbidSpeakTime);
        notices.registerNotice(SC_INVITEFRIEND_NTF, Cmd_Battle.onInviteFriend);
        notices.registerNotice(SC_NEWFRIEND_NTF, Cmd_Battle.onNewFriend);
        notices.registerNotice(SC_DELETEFRIEND_NTF, Cmd_Battle.onDeleteFriendNotify);
        notices.registerNotice(BC_INVITEDBATTLE_NTF, Cmd_Battle.onInvitedBattle);
        notices.registerNotice(BC_REFUSEDINVITEBATTLE_NTF, Cmd_Battle.onRecvRefuseInvitaion);
        notices.registerNotice(BC_CHANGEBATTLEROOMSTATE_NTF, Cmd_Battle.onChangeBattleRoomStateNotify);
        notices.registerNotice(BC_ROOMOWNERCHANGE_NTF, Cmd_Battle.onRoomOwnerChangedNotify);
        notices.registerNotice(SC_INITIATION_NTF, Cmd_Battle.onInitiationNtf);
        notices.registerNotice(SC_LEAVEGUILD_NTF, Cmd_Battle.onLeaveGuildNtf);
        notices.registerNotice(SC_GUILDINVITATION_NTF, Cmd_Battle.onGuildInvitationNtf);
        notices.registerNotice(SC_GUILDNOTICE_NTF, Cmd_Battle.onGuildNoticeNtf);
        notices.registerNotice(SC_GUILDDECLARATION_NTF, Cmd_Battle.onGuildDeclarationNtf);
        notices.registerNotice(SC_GUILDDONATE_NTF, Cmd_Battle.onGuildDonateNtf);
        notices.registerNotice(SC_GUILDCHANGEPOSITION_NTF, Cmd_Battle.onGuildChangePositionNtf);
        notices.registerNotice(SC_JOINGUILD_NTF, Cmd_Battle.onJoinGuildNtf);
        notices.registerNotice(SC_NEWUSERJOINGUILD_NTF, Cmd_Battle.onNewUserJoinGuildNtf);
        notices.registerNotice(SC_GUILDGCASHCHANGE_NTF, Cmd_Battle.onGuildGcashChangeNtf);
        notices.registerNotice(SC_GUILDDEVELOPMENT_NTF, Cmd_Battle.onGuildDevelopmentNtf);
        notices.registerNotice(SC_GUILDSKILLLEVELUP_NTF, Cmd_Battle.onGuildSkillLevelUpNtf);
        notices.registerNotice(SC_CHANGEICON_NTF, Cmd_Battle.onChangeGuildIconNtf);
        notices.registerNotice(SC_GUILDLEVELUP_NTF, Cmd_Battle.onGuildLevelUpNtf);

        // Items, magic blocks and amulets
        notices.registerNotice(SC_UPDATEITEM_NTF, Cmd_Item.onUpdateItemNtf);
        notices.registerNotice(SC_DELETEITEM_NTF, Cmd_Item.onDeleteItemNtf);
        notices.registerNotice(BC_UPDATEBATTLEITEM_BRD, Cmd_Item.onUpdateBattleItemBrd);
        notices.registerNotice(SC_UPDATEMOKUAI_NTF, Cmd_Mokuai.onUpdateMokuaiNtf);
        notices.registerNotice(SC_REMOVEMOKUAI_NTF, Cmd_Mokuai.onRemoveMokuaiNtf);
        notices.registerNotice(SC_DEBUGCREATE_ACK, Cmd_Mokuai.onDebugCreateAck);
        notices.registerNotice(SC_MOKUAIEXPCHANGE_NTF, Cmd_Mokuai.onMokuaiExpChangeNtf);
        notices.registerNotice(SC_UPDATEEXTRACTORDATA_NTF, Cmd_Mokuai.onUpdateExtractorDataNtf);
        notices.registerNotice(SC_AMULETFRAGMENTCHANGE_NTF, Cmd_Amulet.onUpdateAmuletFragmentNtf);
        notices.registerNotice(SC_AMULETEXPCHANGE_NTF, Cmd_Amulet.onUpdateAmuletExpNtf);

        // Sign-in, quests, records, currencies, payments and activities
        notices.registerNotice(SC_WORLDLIST_NTF, Cmd_Login.onWorldListNtf);
        notices.registerNotice(BC_DEBUGUNLOCK_ACK, Cmd_Battle.onDebugUnlockAck);
        notices.registerNotice(SC_UPDATEDAILYRECORD_NTF, Cmd_Battle.onUpdateDailyRecordNtf);
        notices.registerNotice(SC_UPDATEWEEKLYRECORD_NTF, Cmd_Battle.onUpdateWeeklyRecordNtf);
        notices.registerNotice(SC_UPDATEMONTHLYRECORD_NTF, Cmd_Battle.onUpdateMonthlyRecordNtf);
        notices.registerNotice(SC_UPDATEONELYRECORD_NTF, Cmd_Battle.onUpdateOnelyRecordNtf);
        notices.registerNotice(SC_MONEYCHANGE_NTF, Cmd_Battle.onMoneyChange);
        notices.registerNotice(BC_DEBUGADDRCASH_ACK, Cmd_Battle.onDebugAddRCashAck);
        notices.registerNotice(SC_ACCEPTQUEST_NTF, Cmd_Battle.onAcceptQuest);
        notices.registerNotice(SC_FINISHQUEST_NTF, Cmd_Battle.onFinishQuest);
        notices.registerNotice(SC_UPDATEQUEST_NTF, Cmd_Battle.onUpdateQuest);
        notices.registerNotice(SC_ACCEPTACHIEVEMENT_NTF, Cmd_Battle.onAcceptAchievement);
        notices.registerNotice(SC_FINISHACHIEVEMENT_NTF, Cmd_Battle.onFinishAchievement);
        notices.registerNotice(SC_UPDATEACHIEVEMENT_NTF, Cmd_Battle.onUpdateAchievement);
        notices.registerNotice(SC_UPDATEGROWTHFUND_NTF, Cmd_Battle.onUpdateGrowth);
        notices.registerNotice(SC_ACCEPTGROWTHFUND_NTF, Cmd_Battle.onAcceptGrowth);
        notices.registerNotice(SC_DIRECTPAYAVAILABLE_NTF, Cmd_Battle.onDirectPayAvailableNtf);
        notices.registerNotice(SC_DIRECTPAYDATA_NTF, Cmd_Battle.onLoadDirectPayDataNtf);
        notices.registerNotice(SC_DIRECTPAYFINISH_NTF, Cmd_Battle.onDirectPayFinishNtf);
        notices.registerNotice(SC_LOADRECHARGEHISTORYDATA_NTF, Cmd_Battle.onLoadHistoyPayNtf);
        notices.registerNotice(SC_UPDATEFASHIONDATA_NTF, Cmd_Battle.onUpdateFashionNtf);
        notices.registerNotice(SC_REFRESHQUEST_NTF, Cmd_Quest.onRefreshDailyQuests);
        notices.registerNotice(SC_ACTIVITYINFO_NTF, Cmd_Battle.onUpdateActivityNtf);
        notices.registerNotice(SC_UPDATESIGNDATA_NTF, Cmd_Battle.onUpdatePaySignNtf);
        notices.registerNotice(SC_ACTIVITYINSTANCETIMEOUT_NTF, Cmd_Battle.onActivityInstanceTimeOutNtf);
        notices.registerNotice(SC_KICKUSER_NTF, Cmd_Battle.onKickUserNtf);
        notices.registerNotice(SC_WALLOWKICKUSER_NTF, Cmd_Battle.onWallowKickUserNtf);
        notices.registerNotice(SC_HUNTINGREWARDINFO_NTF, Cmd_Battle.onHuntingRewardInfoNtf);
        notices.registerNotice(SC_RECHARGESUCCESS_NTF, Cmd_Battle.onRechargeResultNtf);
        notices.registerNotice(SC_ACTIVITYRECHARGEDATACHANGE_NTF, Cmd_Battle.onActivityRechargeResultNtf);
        notices.registerNotice(SC_SEASONCARDCHANGE_NTF, Cmd_Battle.onSeasonCardChangeNtf);
        notices.registerNotice(SC_REALMONEHCARDRECHARGED_NTF, Cmd_Battle.onRealMonthCardRechargedNtf);
        notices.registerNotice(SC_USEGIFTCODE_ACK, Cmd_Battle.onUseGiftCodeAck);
        notices.registerNotice(SC_PASSENDLESS_NTF, Cmd_Battle.onPassEndNtf);
        notices.registerNotice(SC_HUNTINGPASS_NTF, Cmd_Battle.onHuntingPassNtf);
        notices.registerNotice(SC_PASSACTIVITYINSTANCE_NTF, Cmd_Battle.onActivityPassNtf);
    }
}
