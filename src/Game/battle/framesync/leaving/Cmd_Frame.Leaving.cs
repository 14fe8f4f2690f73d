using brav.vrk.battle.logic.framesynchr.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.validate;
using brav.vrk.battle.perform.command;
using static ProtoC.Action.BODY;
using static ProtoC.SUMMATION_DETAIL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// A hero leaves the battle in the same frame on every peer; only its own client then moves on.
public static partial class Cmd_Frame
{
    /// <summary>The hero has stepped onto the exit.</summary>
    public static void onPrepareExit(Battle battle, uint frame, ProtoC.Action action)
    {
        var unit = findHero(battle, action.PlayerID);
        if (battle.frame.isValidateMode())
            warnOfOddExit(battle, frame, action.PlayerID, unit);
        if (unit == null)
            return;

        var hero = unit.asHero();
        if (unit.isDead())
        {
            hero.team.sendDeadToTeammates();
            return;
        }

        var errorCode = 0;
        hero.team.sendInviteToTeammates(ref errorCode);
        if (errorCode == UnitTeamControl.CANNOT_EXIT)
            return;
        hero.exitControl.setPrepareExit();
        if (hero.team.getTeam() == null)
            hero.exitControl.cancelPrepareExit(); // It waits for nobody, and may have to stay if the request fails.
        hero.team.clearInvitations(InviteType.NextFloor);
    }

    public static void onUnitLeaveBattle(Battle battle, uint frame, ProtoC.Action action)
    {
        if (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            battle.frame.setReadyFrame(frame);
        if (battle.playerControl.getPlayerDataByPlayerId(action.PlayerID) is not { } player || player.handle == Handle.INVALID)
            return;

        // A player whose unit is gone still has to leave the list, or the others would wait for it.
        if (battle.unitPool.findActiveObject(player.handle) is { } unit)
            leave(unit, action.body.unitLeaveBattle);
        else
            battle.playerControl.removePlayerData(action.PlayerID);
    }

    /// <summary>Another player has opened the way to a next battle.</summary>
    public static void onNextFloor(Battle battle, uint frame, ProtoC.Action action)
    {
        if (battle.playerControl.getLocalPlayerBattleUnit() is not { } local
            || GameDataCenter.getInstance().currentAccount is not { } account)
            return;

        var (next, floor) = (action.body.nextFloor, battle.floor);
        if (floor.isTeamRoom() && account.teamRoomControl.isBattleStart())
        {
            unitLeaveBattle.inviteBattle(leaveTeam: false, inviter: 0, next.server, next.battleID);
        }
        else if (floor.isTeamRaid())
        {
            if (next.userID == battle.battleBuildParam.createrData.playerID)
                account.teamRoomControl.setupNextServerBattle(next.server, next.battleID);
            EventModule.raise<MPRaidEvent>(e => e.leaveUserID = next.userID);
        }
        else if (floor.isAdventure() && local.asHero().exitControl.isPrepareExit() && !local.isDead())
        {
            unitLeaveBattle.inviteBattle(leaveTeam: false, (uint)next.userID, next.server, next.battleID);
        }
    }

    public static void sendUnitPrepareExit()
    {
        var action = ProtoC.Action.take(ActionType.AT_PREPARE_EXIT);
        action.body.unitPrepareExit ??= new();
        FrameCommandUtils.sendAction(action);
    }

    private static void leave(BattleUnit unit, UnitLeaveBattle leave)
    {
        var (battle, hero, playerID) = (unit.getBattle(), unit.asHero(), unit.getPlayerID());
        var hasSettled = hasSettledOnTheWay(unit, leave.reason);
        if (hasSettled)
            resumeRun(unit);
        if (hasDiedOnTheWay(unit, (LeaveKind)leave.battleType))
            unit.revive();
        var team = hero.team.getTeam();
        if (team != null && leave.leaveTeam)
            cancelExitOfTeammates(unit, team);
        if (team != null || hasSettled)
            trySendLoadingBattleCommand(unit, leave);

        ItemDrop.finishFlights(unit);
        hero.battleDataControl.updateData(SDT_FLOOR, 1, isAdd: true);
        hero.battleDataControl.countTime();
        hero.battleDataControl.countTeam();
        updateTeamRoom(battle, playerID, leave);
        hero.leaveReason = getLeaveReason(unit, (LeaveKind)leave.battleType);
        battle.leaveBattleUnitList.Add((uint)playerID);
        battle.validate.saveGains(unit, battle.frame.currentFrame);
        if (getWholeActionType(unit) != UNIT_ACTION_TYPE.UAT_DEAD)
            forceAction(unit, static context => context.setLeaveDead());
        if (unit.shouldSaveDB())
            moveOn(unit, leave);

        if (battle.floor.isGuildBattle())
            battle.mapControl.addEntrancePos(hero.charDetailData.nickname);
        hero.team.getTeam()?.leaveTeam(unit, isAtExit: (LeaveKind)leave.battleType is not (LeaveKind.Home or LeaveKind.SelectCharacter));
        battle.playerControl.removePlayerData(playerID);
        unit.location.position = LocationControl.DeadPosition;
        unit.location.leaveMap();
        if (unit.shouldSaveDB())
            countResults(battle, unit);
    }

    /// <summary>
    /// The server has sent the hero to the next floor before it knew of the death, so the departure wins. Only a team raid's
    /// dead leave in this way too: for their room, where everyone is well again.
    /// </summary>
    private static bool hasDiedOnTheWay(BattleUnit hero, LeaveKind kind) =>
        kind == LeaveKind.NextFloor && !hero.getBattle().floor.isTeamRaid() && hero.isRealDead();

    /// <summary>
    /// The hero has asked for the next floor and settled before the server answered, so the departure wins here too. Whoever
    /// follows an invitation from the result screen has another reason, and keeps what was settled.
    /// </summary>
    private static bool hasSettledOnTheWay(BattleUnit hero, string reason) =>
        reason == LeaveReason.GO_NEXT && hero.getBattle().floor.isAdventure() && hero.isEnterSummation();

    private static void cancelExitOfTeammates(BattleUnit leaver, Team team)
    {
        foreach (var member in team.members)
        {
            if (member != leaver.handle)
                leaver.getBattle().unitPool.findActiveObject(member)?.asHero().exitControl.cancelPrepareExit();
        }
    }

    /// <summary>The local player follows a teammate if it waits at the exit, or if the whole team is taken along.</summary>
    private static void trySendLoadingBattleCommand(BattleUnit leaver, UnitLeaveBattle leave)
    {
        var (battle, leaverID, kind) = (leaver.getBattle(), leaver.getPlayerID(), (LeaveKind)leave.battleType);
        if (kind == LeaveKind.Home || battle.frame.isValidateMode()
            || GameDataCenter.getInstance().currentAccount is not { } account || account.userID == leaverID
            || battle.playerControl.getLocalPlayerBattleUnit() is not { } local
            || !(waitsAtExitFor(leaver, local) || kind == LeaveKind.WholeTeam))
            return;

        var isCatchingUp = battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD
            && BattleModule.getInstance().getlastLoadingBattleID() == "";
        if (!isCatchingUp && local.location.position == LocationControl.DeadPosition)
            return;
        BattleModule.getInstance().follow(leave.battleID, leaverID, leave.serverAddress, leave.reason);
    }

    /// <summary>A leaver who has settled on the way is in no team any more, but its teammates still wait for it.</summary>
    private static bool waitsAtExitFor(BattleUnit leaver, BattleUnit hero)
    {
        var team = hero.asHero().team;
        return hero.asHero().exitControl.isPrepareExit()
            && (team.isTeamMate(leaver) || team.findGoTogetherInviteCache((uint)leaver.getPlayerID()) >= 0);
    }

    private static void updateTeamRoom(Battle battle, int leaverID, UnitLeaveBattle leave)
    {
        // A captain who goes on while this client is catching up must be noted, too.
        if (battle.playerControl.getLocalPlayerBattleUnit() is not { } local || !local.isSelf())
            return;

        var room = GameDataCenter.getInstance().currentAccount!.teamRoomControl;
        if (battle.floor.isTeamRoom() && (LeaveKind)leave.battleType != LeaveKind.Home && local.shouldSaveDB())
            room.startBattle();
        if (!battle.floor.isTeamRaid())
            return;
        if (leaverID == battle.battleBuildParam.createrData.playerID)
        {
            room.setTeamBroken(leave.leaveTeam);
            room.setupNextServerBattle(leave.serverAddress, leave.battleID);
        }
        EventModule.raise<MPRaidEvent>(e => e.leaveUserID = leaverID);
    }

    private static string getLeaveReason(BattleUnit unit, LeaveKind kind) => kind switch
    {
        LeaveKind.Home => LeaveReason.forGoingHome(unit),
        LeaveKind.GuildBattle when unit.getBattle().floor.isLobby() => LeaveReason.TO_GUILD_BATTLE,
        LeaveKind.NextFloor or LeaveKind.GuildBattle => LeaveReason.GO_NEXT,
        LeaveKind.SelectCharacter => LeaveReason.SELECT_CHARACTER,
        _ => LeaveReason.TRANSMIT,
    };

    /// <summary>The leaver's own client reports the gains and heads for what comes next.</summary>
    private static void moveOn(BattleUnit unit, UnitLeaveBattle leave)
    {
        unitLeaveBattle.update(unit);
        BattleTransition.closeScreens();
        var module = BattleModule.getInstance();
        module.leaveBattle(unit);
        switch (unit.asHero().leaveReason)
        {
            case LeaveReason.SELECT_CHARACTER:
                module.addLeaveBattleCommand(new AsyncLoadSceneCommand("Scenes/SelectChar"));
                break;
            case LeaveReason.TO_GUILD_BATTLE:
                module.addLeaveBattleCommand(new StartCreateGuildBattleCommand());
                break;
            default:
                module.enterBattle(leave.serverAddress, leave.battleID, leave.reason);
                break;
        }
    }

    private static void warnOfOddExit(Battle battle, uint frame, uint playerID, BattleUnit? unit)
    {
        var handle = battle.playerControl.findUnitHandeByUserID(playerID).ToString();
        if (unit == null)
        {
            warnValidator($"uint:{handle} is null");
        }
        else if (unit.isDead())
        {
            var timeDead = unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.getTime() ?? 0;
            var framesDead = battle.frame.m_frameDelta == 0 ? 0 : timeDead / battle.frame.m_frameDelta;
            warnValidator($"frame:{frame}\tuint:{handle} is Dead,DeadAction start frame is {battle.frame.currentFrame - framesDead}");
        }
    }

    private static void warnValidator(string text) => ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING, text);
}
