namespace brav.vrk.battle.logic.net;

// Requests: team rooms, chat, mail and friends.
public partial class BattleSession
{
    public void sendSearchRoomReq(int roomID, string password) =>
        send(new P_CS_SearchRoom_Req { roomID = roomID, password = password });

    public void sendJoinRoomReq(int roomID, string password, CharacterDataDetail characterDataDetail, byte isInvited) =>
        send(new P_CS_JoinRoom_Req
        {
            roomID = roomID,
            password = password,
            charData = characterDataDetail,
            isInvite = isInvited,
        });

    public void sendLeaveRoomReq() => send(CS_LEAVEROOM_REQ);

    public void sendChangePasswordReq(string password) => send(new P_CS_ChangePassWord_Req { password = password });

    public void sendKickUserReq(int roomPos) => send(new P_CS_KickUser_Req { index = roomPos });

    public void changeRoomData(int roomID, byte type, int floor) =>
        send(new P_CS_ChangeRoomData_Req { roomID = roomID, instanceType = type, instanceID = floor });

    public void sendCreateRoomReq(
        byte raidType, uint raidID, int playerCount, string password, CharacterDataDetail characterDataDetail) =>
        send(new P_CS_CreateRoom_Req
        {
            password = password,
            instanceType = raidType,
            instanceID = (int)raidID,
            maxCount = playerCount,
            charData = characterDataDetail,
        });

    public void sendChangeStateReq(byte state) => send(new P_CS_SetStateRoom_Req { state = state });

    public void sendQuickStartReq(
        byte raidType, uint raidID, int playerCount, CharacterDataDetail characterDataDetail) =>
        send(new P_CS_QuickStart_Req
        {
            instanceType = raidType,
            instanceID = (int)raidID,
            maxCount = playerCount,
            charData = characterDataDetail,
        });

    public void sendStartBattleReq() => send(CS_STARTBATTLE_REQ);

    public void sendChatRequest(P_CS_Chat_Req pkt) => send(pkt);

    public void loadChatRecord(P_CS_LoadChatRecord_Req pkt) => send(pkt);

    public void getBlackList() => send(CS_GETBLACKLIST_REQ);

    public void reportChatUser(P_CS_ReportChat_Req pkt) => send(pkt);

    public void addBlackList(P_CS_AddBlackList_Req pkt) => send(pkt);

    public void rmvBlackList(P_CS_RemoveBlackList_Req pkt) => send(pkt);

    public void doGetAllMailListReq() => send(CS_GETMAILLIST_REQ);

    public void sendTakeMailRewardReq(List<string> mailList, List<IllegalBagPos> posList) =>
        send(new P_CS_TakeMailReward_Req { IDList = mailList, IllegalBagPosList = posList });

    public void sendDeleteMailReq(List<string> mailList) => send(new P_CS_DeleteMail_Req { IDList = mailList });

    public void sendReadMailReq(string mailID) => send(new P_CS_ReadMail_Req { id = mailID });

    public void loadFriend() => send(CS_LOADFRIEND_REQ);

    public void updateFriend() => send(CS_UPDATEFRIEND_REQ);

    public void addFriend(UTF8String nickname) => send(new P_CS_AddFriend_Req { nickname = nickname });

    public void confirmFriend(byte accept, FriendDesc friendDesc) => confirmFriend(accept, friendDesc.userID);

    public void confirmFriend(byte accept, ulong userID) =>
        send(new P_CS_ConfirmFriend_Req { accept = accept, userID = userID });

    public void deleteFriend(uint userID) => send(new P_CS_DeleteFriend_Req { userID = userID });

    public void sendRaidInvite(ulong accountID) => send(new P_CS_InviteFriendJoinRoom_Req { userID = (int)accountID });
}
