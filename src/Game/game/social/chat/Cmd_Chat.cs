using brav.vrk.account;

namespace brav.vrk.chat.net;

/// <summary>Handles the answer to a chat message and the notices of speaking bans.</summary>
public static class Cmd_Chat
{
    private const int NOT_ENOUGH_MCASH = 3;
    private const int BUSY = 9;

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    public static void onChatAck(P_SC_Chat_Ack ack)
    {
        if (ack.code is BUSY or NOT_ENOUGH_MCASH)
        {
            var reason = ack.code == BUSY ? CommonStringTable.ChatBusy : CommonStringTable.NotEnoughMcash;
            ToastModule.getInstance().show(reason, ToastLocation.Mid, ToastLength.Long);
        }
        account?.chatControl.sendChatFinish(isAccepted: ack.code == 0);
    }

    public static void onForbidSpeakTime(P_SC_ForbiddenSpeakTime_Ntf notice) => account?.chatControl.setForbidTime(notice.forbiddenTime);

    public static void onGuildForbidSpeakTime(P_SC_GuildForbiddenSpeak_Ntf notice) =>
        account?.guildControl.refreshGuildForbidTime(notice.forbiddenSpeakTime);
}
