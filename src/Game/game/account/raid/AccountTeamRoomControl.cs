using brav.vrk.battle.logic.net.command;
using brav.vrk.mpraid.e;

namespace brav.vrk.account;

/// <summary>The room in which a team gathers for a raid: its owner, who is ready, how far each has come and where the team goes next.</summary>
public sealed class AccountTeamRoomControl
{
    public const int PLAYER_COUNT = 5;

    private const int FREE = 0;

    private readonly List<CharacterState> m_characterStateList = [.. Enumerable.Range(0, PLAYER_COUNT).Select(_ => new CharacterState())];

    private List<QueryResult> m_queryMPRaidQueryResult = [];
    private int m_ownerID;
    private string m_nextServer = "";
    private string m_nextBattleID = "";
    private bool m_isTeamBroken;
    private bool m_startBattle;

    public void updateQueryMPRaidResult(List<QueryResult> results) => m_queryMPRaidQueryResult = results;

    public List<QueryResult> getQueryMPRaidResult() => m_queryMPRaidQueryResult;

    /// <summary>Whether every member of the last query may play a level.</summary>
    public bool checkMPLevelAvaliable(byte level) => m_queryMPRaidQueryResult.TrueForAll(member => member.canPlay(level));

    public List<CharacterState> getCharStateList() => m_characterStateList;

    /// <summary>Returns the user's slot, or -1.</summary>
    public int findCharacterStateData(int userID) => m_characterStateList.FindIndex(slot => slot.userID == userID);

    /// <summary>Returns the first free slot, or -1.</summary>
    public int findInsertCharacterStateDataPos() => findCharacterStateData(FREE);

    public bool isPlayerReady(int userID) => m_characterStateList.Exists(slot => slot.userID == userID && slot.state);

    /// <summary>Replaces the members.</summary>
    public void updateCharacterStateData(List<CharacterState> states)
    {
        resetNextServerBattle();
        resetCharacterStateData();
        foreach (var member in states)
        {
            var slot = addCharacter(member.userID);
            if (slot >= 0)
                m_characterStateList[slot].state = member.state;
        }
    }

    public void resetCharacterStateData() => m_characterStateList.ForEach(static slot => slot.reset());

    /// <summary>Returns the user's slot, or -1 if the room is full.</summary>
    public int addCharacter(int userID)
    {
        if (findCharacterStateData(userID) is >= 0 and var taken)
        {
            debuger.error("重复加入一个已经在副本队伍中的单位");
            return taken;
        }

        var slot = findInsertCharacterStateDataPos();
        if (slot < 0)
            debuger.error("没有可以插入的位置了");
        else
            m_characterStateList[slot].userID = userID;
        return slot;
    }

    public void rmvCharacterStateData(int userID) => findMember(userID, "想移除一个不在队伍中的单位")?.reset();

    public void setReady(int userID) => findMember(userID, "修改一个不在队伍中的单位状态")?.state = true;

    /// <summary>An owner has no ready button, so the client reports it as ready.</summary>
    public void setOwnerID(int userID)
    {
        m_ownerID = userID;
        if (isTeamRoomOwner() && !isPlayerReady(userID))
            CommandModule.getInstance().addCommand(new ChangeBattleRoomStateCommand(isReady: true));
        EventModule.raise<TeamRoomOwnerChangedEvent>();
    }

    public int getOwnerID() => m_ownerID;

    public bool isTeamRoomOwner() => GameDataCenter.getInstance().currentAccount?.userID == m_ownerID;

    /// <summary>Notes where the captain has gone after a raid.</summary>
    public void setupNextServerBattle(string server, string battleID) => (m_nextServer, m_nextBattleID) = (server, battleID);

    public void resetNextServerBattle() => (m_nextServer, m_nextBattleID, m_isTeamBroken) = ("", "", false);

    public string getNextServer() => m_nextServer;

    public string getNextBattleID() => m_nextBattleID;

    public bool hasServerBattle() => m_nextServer != "" && m_nextBattleID != "";

    public void setTeamBroken(bool isBroken) => m_isTeamBroken = isBroken;

    public bool isTeamBroken() => m_isTeamBroken;

    /// <summary>Notes that a member has left the room for the raid.</summary>
    public void startBattle() => m_startBattle = true;

    public void ressetStartBattle() => m_startBattle = false;

    public bool isBattleStart() => m_startBattle;

    private CharacterState? findMember(int userID, string errorIfMissing)
    {
        var member = m_characterStateList.Find(slot => slot.userID == userID);
        if (member == null)
            debuger.error(errorIfMissing);
        return member;
    }
}
