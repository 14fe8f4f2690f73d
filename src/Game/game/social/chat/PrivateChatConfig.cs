using brav.conf;

namespace brav.vrk.chat;

/// <summary>Stores on this device the time up to which private messages have been read. Their content is never stored.</summary>
[PlayerConfig]
public sealed class PrivateChatConfig : PlayerConfig<PrivateChatConfig>
{
    public List<AccountChatLog>? accountChatLogs;

    /// <summary>The marks of the signed-in account.</summary>
    public AccountChatLog getChatLog()
    {
        accountChatLogs ??= [];
        var accountID = GameDataCenter.getInstance().currentAccount!.userID;
        var log = accountChatLogs.Find(log => log.accountID == accountID);
        if (log == null)
            accountChatLogs.Add(log = new AccountChatLog { accountID = accountID });
        return log;
    }

    public void updateLog(int userID, int lastChatTimeStamp) => getChatLog().updateLog(userID, lastChatTimeStamp);

    /// <summary>Whether a message is newer than what the player has read of its sender.</summary>
    public bool checkIsNew(int userID, int time) => getChatLog().checkIsNew(userID, time);

    public sealed class AccountChatLog
    {
        public int accountID;
        public List<PrivateChatLog>? chatLogs;

        public int findIndex(int userID) => chatLogs?.FindIndex(log => log.userID == userID) ?? -1;

        public PrivateChatLog getChatLog(int userID)
        {
            var index = findIndex(userID);
            if (index >= 0)
                return chatLogs![index];
            var log = new PrivateChatLog { userID = userID };
            (chatLogs ??= []).Add(log);
            return log;
        }

        public void updateLog(int userID, int lastChatTimeStamp) => getChatLog(userID).updateTime(lastChatTimeStamp);

        public bool checkIsNew(int userID, int time)
        {
            var index = findIndex(userID);
            return index < 0 || chatLogs![index].lastChatTimeStamp < time;
        }

        public void removeLog(int userID)
        {
            var index = findIndex(userID);
            if (index >= 0)
                chatLogs!.RemoveAt(index);
        }
    }

    public sealed class PrivateChatLog
    {
        public int userID;
        public int lastChatTimeStamp;

        public void updateTime(int t) => lastChatTimeStamp = t;
    }
}
