namespace brav.vrk.account;

/// <summary>Who owns the team room, and who is ready.</summary>
[Pending]
public sealed class AccountTeamRoomControl
{
    public void updateCharacterStateData(List<CharacterState> states) { }

    public void setOwnerID(int userID) { }

    public int getOwnerID() => 0;

    public bool isTeamRoomOwner() => false;

    public bool isPlayerReady(int userID) => false;

    public bool checkMPLevelAvaliable(byte level) => false;

    public bool isBattleStart() => false;

    public void startBattle() { }

    public void ressetStartBattle() { }

    public void setTeamBroken(bool isBroken) { }

    public void setupNextServerBattle(string server, string battleID) { }
}
