using brav.vrk.battle.logic.team.e;
using brav.vrk.friend;

namespace brav.vrk.battle.logic.framesynchr.command;

// Where the hero arrives, and whose team it joins.
internal sealed partial class HeroArrival
{
    private void place()
    {
        var entrance = takeEntrance();
        var position = findInviterPosition() ?? entrance;
        m_unit.location.bornPosition = position;
        m_unit.location.enterMap(position, minDistance: 0, autoPadding: false);
    }

    /// <summary>In a guild battle on a single stage, each hero reserves a random entrance.</summary>
    private VInt3 takeEntrance()
    {
        var map = battle.mapControl;
        var free = map.tempEntrancePosList;
        if (free.Count == 0)
            return map.getEntrancePos()[0];
        if (!floor.isGuildBattle() || floor.getFloorInfo()?.body.staticLevel?.mapInfoList.Count != 1)
            return free[0];

        var index = battle.randomGenerator.getNextRandomNumber(0, free.Count - 1);
        var position = free[index];
        map.removeEntrancePos(index, hero.charDetailData.nickname);
        return position;
    }

    /// <summary>The inviter's gate, which is used up by this, or else the inviter itself.</summary>
    private VInt3? findInviterPosition()
    {
        if (saved.inviterUserID == 0)
            return null;

        var inviter = battle.playerControl.findUnitHandeByUserID(saved.inviterUserID);
        var gateID = GlobalConfigReader.getInstance().friend_teleport;
        if (findUnit(unit => unit.id == gateID && unit.camp.getCreater(recursively: false)?.handle == inviter) is not { } gate)
            return battle.unitPool.findActiveObject(inviter)?.location.position;

        var position = gate.location.position;
        FriendInviteUtils.finishTeleport(gate, gate.camp.getCreater(recursively: false)!);
        return position;
    }

    private void joinTeam()
    {
        var mate = floor.isTeamRoom() || floor.isRaid() ? findUnit(isOtherPlayersHero) : findPartyMember();
        if (mate == null)
            return;

        var team = mate.asHero().team.getTeam();
        var isNews = m_unit.isSelf() || (team == null && mate.isSelf());
        if (team != null)
            team.join(m_unit);
        else
            battle.team.createTeam(mate, m_unit);

        // A team that goes on to the next floor stays the same, and one in a team room hasn't set out yet.
        if (isNews && !isRestoring && !floor.isTeamRoom())
            EventModule.raise<JointeamEvent>(e =>
                (e.difficulty, e.battleFieldType, e.isFromRoom) = (floor.difficulty, (byte)floor.getBattleFieldType(), true));
    }

    private bool isOtherPlayersHero(BattleUnit unit) =>
        unit.isHero() && battle.playerControl.getPlayerDataByHandle(unit.handle) is { characterId: not 0 } player
        && player.characterId != playerID;

    /// <summary>The first member of the party from the floor before who has arrived already.</summary>
    private BattleUnit? findPartyMember()
    {
        var param = battle.battleBuildParam;
        if (saved.joinTeam == 0 || param.type != (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE
            || !param.body.adventure.teamInfo.Contains((int)playerID))
            return null;

        foreach (var member in param.body.adventure.teamInfo)
        {
            if (member != playerID && battle.unitPool.findActiveObject(battle.playerControl.findUnitHandeByUserID(member)) is { } mate)
                return mate;
        }
        return null;
    }
}
