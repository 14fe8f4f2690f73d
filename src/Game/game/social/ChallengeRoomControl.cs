using brav.vrk.account;

namespace brav.vrk.battle.logic.room;

/// <summary>The room of a challenge, a hunt or a multi-player raid.</summary>
[Pending]
public sealed class ChallengeRoomControl(RoomControl roomControl, Character owner)
{
    public RoomControl roomControl { get; } = roomControl;

    public Character owner { get; } = owner;

    public RoomDetailData? getRoomDetailData() => null;

    public bool isRoomOwner() => false;

    public void clearRoom() { }

    public void receiveStartBattle() { }

    public void enterBattle(string battleID, string server) { }

    public void receiveInvite(P_SC_InviteFriendJoinRoom_Ntf invitation) { }
}
