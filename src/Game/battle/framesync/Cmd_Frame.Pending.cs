namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    /// <summary>Sends the hero to the result screen.</summary>
    [Pending]
    public static void enterSummation(BattleUnit hero) { }

    [Pending]
    public static void onBattlePass(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onBoPi(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onChangeFashion(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onDiamondRevive(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onEnterSummation(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onGemRevert(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onGoTargetBattle(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onGuildSkillLevelUp(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onLeaveTeam(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onMPRaidKickUser(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onMPRaidSelectLevel(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onNextFloor(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onNextFloorInvite(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onPrepareExit(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onPutUnit(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onReName(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onRevive(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onReviveFriend(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSelectCurse(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSelectGemPlan(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerAddKillBossID(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerClearBag(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerResetTalent(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerTalentLevelUp(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUnlockPlayer(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateBattleExtractor(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateBattleItem(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateIncreaseData(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitBopiCount(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitHandBook(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitItem(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitMoney(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitMopanCell(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUseTalentTree(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSoulBind(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onTeamInviteAck(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onTurnCompass(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onUnitLeaveBattle(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onUpdateBattleData(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void sendRevive(Handle unitHandle, byte type) { }

    /// <summary>The ways out of a battle.</summary>
    [Pending]
    public static class unitLeaveBattle
    {
        /// <summary>Goes on to a floor.</summary>
        public static void goNext(bool leaveTeam, int floor, int optionIndex) { }

        public static void goHome(bool leaveTeam) { }

        public static void inviteBattle(bool leaveTeam, uint inviter, string serverInfo, string battleID) { }
    }
}
