using brav.vrk.battle.logic.framesynchr.command;
using game.ui.mpraid.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads the owner of the team room and who is ready.</summary>
public sealed class GetBattleDataCommand : SessionCommand
{
    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        session.requestGetBattleData();
        onAnswer<P_BC_GetBattleData_Ack>(ack =>
        {
            if (ack.code == 0 && account != null)
            {
                account.teamRoomControl.updateCharacterStateData(ack.roomState);
                account.teamRoomControl.setOwnerID(ack.roomOwner);
            }

            // Whatever the server says, the scene waits behind this in the queue, and a failure would remove it.
            finish(true);
        });
    }
}

/// <summary>Reports the player as ready or not. Sends nothing outside a team room.</summary>
public sealed class ChangeBattleRoomStateCommand(bool isReady) : SessionCommand
{
    public override void start()
    {
        if (session.getBattle()?.floor.isTeamRoom() != true)
        {
            finish(true);
            return;
        }

        session.requestChangeBattleRoomState(isReady);
        onAnswer<P_BC_ChangeBattleRoomState_Ack>(ack =>
        {
            if (ack.code == 0)
                EventModule.raise<FinishEvent>();
            else
                debuger.error("change battle state to : {0}", isReady);
            finish(ack.code == 0);
        });
    }

    public sealed class FinishEvent : EventBase;
}

/// <summary>Asks how far the members of the team have come in the team room's raid.</summary>
public sealed class QueryMpRaidDataCommand(uint raidID, List<uint> uidList) : SessionCommand
{
    private bool m_success;

    /// <summary>Returns null without a battle.</summary>
    public static QueryMpRaidDataCommand? fastConstruct()
    {
        if (BattleModule.getInstance().getBattle() is not { } battle)
            return null;
        var team = battle.playerControl.getLocalPlayerBattleUnit()?.asHero().team.getTeam();
        var members = team?.members.Select(battle.unitPool.findActiveUnit).OfType<BattleUnit>().Select(member => (uint)member.getPlayerID());
        return new(battle.floor.raidID, [.. members ?? [(uint)battle.localPlayerID]]);
    }

    public override void start()
    {
        session.queryMpRaidData(raidID, uidList);
        onAnswer<P_SC_QueryMpRaidData_Ack>(ack =>
        {
            m_success = ack.code == 0 && account != null;
            if (m_success)
                account!.teamRoomControl.updateQueryMPRaidResult(ack.queryResultList);
            finish(m_success);
        });
    }

    public override void onFinish()
    {
        base.onFinish();
        EventModule.raise<FinishEvent>(e => e.result = m_success);
    }

    public sealed class FinishEvent : EventBase
    {
        public bool result;
    }
}

/// <summary>Invites a friend into the team room if the friend has passed a level of its raid.</summary>
public sealed class QueryFriendMpRaidDataCommand(uint raidID, uint userID) : SessionCommand
{
    /// <summary>Returns null without a battle.</summary>
    public static QueryFriendMpRaidDataCommand? inviteFriend(uint userID) =>
        BattleModule.getInstance().getBattle() is { } battle ? new(battle.floor.raidID, userID) : null;

    public override void start()
    {
        session.queryMpRaidData(raidID, [userID]);
        onAnswer<P_SC_QueryMpRaidData_Ack>(ack =>
        {
            if (ack is not { code: 0, queryResultList: [var friend, ..] } || BattleModule.getInstance().getBattle() is not { } battle)
                toast(CommonStringTable.SendInviteFail);
            else if (friend.maxLevel < 0)
                toast(CommonStringTable.ThisFriendNoCondition);
            else
                CommandModule.getInstance().addCommand(new InviteFriendCommand(userID, (int)raidID, battle.mplayerRaidControl.selectedLevel));
            finish(true);
        });
    }

    public override void onFinish()
    {
        base.onFinish();
        EventModule.raise<FinishMpRaidInviteEvent>();
    }
}

/// <summary>Joins a team room of the raid, or opens one if there is none.</summary>
public sealed class QuickJoinMPRaidBattleCommand(uint raidID) : SessionCommand
{
    public const ushort NO_ROOM = 2;

    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        if (account == null)
        {
            finish(false);
            return;
        }

        session.quickJoinRaidBattle((byte)DIFFICULTY_TYPE.DT_TEAMROOM, raidID);
        onAnswer<P_BC_QuickJoinBattle_Ack>(ack =>
        {
            if (ack.code == 0)
                Cmd_Frame.unitLeaveBattle.inviteBattle(leaveTeam: false, inviter: 0, ack.address, ack.battleID);
            else if (ack.code == NO_ROOM)
                BattleModule.getInstance().startTeamRoom(raidID);
            finish(ack.code is 0 or NO_ROOM);
        });
    }
}

/// <summary>Asks whether the team room that the captain has gone on to can still be joined.</summary>
public sealed class JoinWaitRoomCommand(string battleID) : SessionCommand
{
    public override void start()
    {
        session.joinWaitRoom(battleID);
        onAnswer<P_SC_JoinWaitRoom_Ack>(ack =>
        {
            if (account != null)
                EventModule.raise<JoinWaitRoomEvent>(e => e.code = ack.code);
            finish(account != null);
        });
    }
}
