using brav.vrk.account;
using brav.vrk.chat.e;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace brav.vrk.chat;

/// <summary>The messages of each chat channel, their unread flags and the black list.</summary>
public sealed partial class ChatControl(Account m_account)
{
    private readonly List<ChatUser> m_blackList = [];
    private readonly ChatRecord m_worldChatRecord = new();
    private readonly ChatRecord m_teamChatRecord = new();
    private readonly ChatRecord m_mpraidChatRecord = new();
    private readonly ChatRecord m_guildChatRecord = new();
    private readonly OrderedDictionary<ChatUser, ChatRecord> m_privateChatRecordMap = new(ChatUserCmp.Instance);

    /// <summary>What was unread when its channel was cleared. The history brings it back, but can't tell that it is unread.</summary>
    private readonly List<ChatInfo> m_clearedUnread = [];

    /// <summary>The private conversations, in the order in which they began.</summary>
    public IEnumerable<KeyValuePair<ChatUser, ChatRecord>> PrivateRecordsIterator => m_privateChatRecordMap;

    /// <summary>Adds a live message.</summary>
    public void receiveChatInfo(ChatInfo newChatInfo)
    {
        var isUnread = isNew(newChatInfo);
        if (newChatInfo.type != (byte)CCT_PRIVATE)
        {
            getRecordByChannelType((CHAT_CHANNEL_TYPE)newChatInfo.type)?.add(newChatInfo, isUnread);
            return;
        }

        addPrivateChatInfo(newChatInfo, isUnread);
        if (isUnread)
            PrivateChatConfig.Instance.updateLog((int)newChatInfo.speaker.userID, newChatInfo.time);
    }

    /// <summary>Adds a message of the history. Unless it was unread before the load, only a private one can count as unread.</summary>
    public void addRecord(ChatInfo record)
    {
        var wasUnread = m_clearedUnread.RemoveAll(info =>
            info.type == record.type && info.time == record.time && info.speaker.userID == record.speaker.userID) > 0;
        if (record.type == (byte)CCT_PRIVATE)
            addPrivateChatInfo(record, wasUnread || isNew(record));
        else
            getRecordByChannelType((CHAT_CHANNEL_TYPE)record.type)?.add(record, wasUnread);
    }

    /// <summary>Clearing the world channel also clears the team and raid channels, because they are loaded together.</summary>
    public void clearRecord(CHAT_CHANNEL_TYPE channel)
    {
        switch (channel)
        {
            case CCT_WORLD:
                clear(m_worldChatRecord);
                clear(m_teamChatRecord);
                clear(m_mpraidChatRecord);
                break;
            case CCT_PRIVATE:
                foreach (var record in m_privateChatRecordMap.Values)
                    clear(record);
                m_privateChatRecordMap.Clear();
                break;
            case CCT_GUILD:
                clear(m_guildChatRecord);
                break;
        }
    }

    public void removeGuildMemberChatInfo(int userID) => m_guildChatRecord.removeFrom(userID);

    public List<ChatInfo> getWorldChatInfo() => m_worldChatRecord.m_chatInfoList;

    public List<ChatInfo> getTeamChatInfo() => m_teamChatRecord.m_chatInfoList;

    public List<ChatInfo> getMPRaidChatInfo() => m_mpraidChatRecord.m_chatInfoList;

    public List<ChatInfo> getGuildChatInfo() => m_guildChatRecord.m_chatInfoList;

    public List<ChatInfo>? getPrivateChatInfo(ChatUser user) => findPrivateRecord(user)?.m_chatInfoList;

    /// <summary>Returns the time of the newest message, or 0 if there is none.</summary>
    public int getPrivateChatLastTime(uint userID) => findPrivateRecord(new ChatUser { userID = userID })?.lastTime ?? 0;

    /// <summary>Begins an empty conversation with the user, unless there is one.</summary>
    public void addStranger(ChatUser user) => m_privateChatRecordMap.TryAdd(user, new ChatRecord());

    public bool hasWorldNew() => hasNewWorldChat(CCT_WORLD);

    public bool hasTeamNew() => hasNewWorldChat(CCT_TEAM);

    public bool hasMPRaidNew() => hasNewWorldChat(CCT_MPRAID);

    public bool hasGuildNew() => m_guildChatRecord.m_hasNew;

    public bool hasNewWorldChat(CHAT_CHANNEL_TYPE channel) => getWorldRecord(channel)?.m_hasNew == true;

    public bool hasPrivateNewByChatUser(ChatUser user) => findPrivateRecord(user)?.m_hasNew == true;

    public bool hasFriendNew() => hasPrivateNew(fromFriends: true);

    public bool hasStrangerNew() => hasPrivateNew(fromFriends: false);

    public void clearWorldNew(CHAT_CHANNEL_TYPE channel) => getWorldRecord(channel)?.markAsRead();

    public void clearGuildNew() => m_guildChatRecord.markAsRead();

    /// <summary>Also remembers on this device how far the conversation has been read.</summary>
    public void clearPrivateNew(ChatUser user)
    {
        if (findPrivateRecord(user) is not { } record)
            return;
        PrivateChatConfig.Instance.updateLog((int)user.userID, record.lastTime);
        record.markAsRead();
    }

    public List<ChatUser> getBlackList() => m_blackList;

    public bool inBlackList(ChatUser? user) => user != null && inBlackListByUserID(user.userID);

    public bool inBlackListByUserID(uint userID) => findBlackList(userID) >= 0;

    /// <summary>Returns the user's index in the black list, or -1.</summary>
    public int findBlackList(uint userID) => m_blackList.FindIndex(user => user.userID == userID);

    public void loadBlackList(List<ChatUser> list) => m_blackList.AddRange(list);

    public void addBlackList(ChatUser user)
    {
        m_blackList.Add(user);
        AddBlackListEvent.fireEvent(user);
    }

    public void rmvBlackList(int index)
    {
        var user = m_blackList[index];
        m_blackList.RemoveAt(index);
        RmvBlackListEvent.fireEvent(user);
    }

    /// <summary>Chat is only available in the camp and in team rooms.</summary>
    public bool shouldShowChat() => BattleModule.getInstance().getBattle()?.floor is { } floor && (floor.isLobby() || floor.isTeamRoom());

    private ChatRecord? getWorldRecord(CHAT_CHANNEL_TYPE channel) => channel switch
    {
        CCT_WORLD => m_worldChatRecord,
        CCT_TEAM => m_teamChatRecord,
        CCT_MPRAID => m_mpraidChatRecord,
        _ => null,
    };

    private ChatRecord? getRecordByChannelType(CHAT_CHANNEL_TYPE channel) => channel == CCT_GUILD ? m_guildChatRecord : getWorldRecord(channel);

    private ChatRecord? findPrivateRecord(ChatUser user) => m_privateChatRecordMap.GetValueOrDefault(user);

    private bool hasPrivateNew(bool fromFriends)
    {
        foreach (var (peer, record) in m_privateChatRecordMap)
            if (record.m_hasNew && !inBlackList(peer) && m_account.friendControl.hasFriend(peer.userID) == fromFriends)
                return true;
        return false;
    }

    private void clear(ChatRecord record)
    {
        m_clearedUnread.AddRange(record.m_unread);
        record.clear();
    }

    private bool isSelf(ChatUser user) => user.userID == (uint)m_account.userID;

    /// <summary>What the player wrote comes back from the server, and may do so after the chat has been closed.</summary>
    private bool isNew(ChatInfo info) =>
        !isSelf(info.speaker) && !inBlackList(info.speaker)
        && PrivateChatConfig.Instance.checkIsNew((int)info.speaker.userID, info.time);

    private void addPrivateChatInfo(ChatInfo info, bool isUnread)
    {
        debuger.assert(isSelf(info.speaker) || isSelf(info.target), "a private message must be from or to the player");
        var peer = isSelf(info.speaker) ? info.target : info.speaker;
        addStranger(peer);
        m_privateChatRecordMap[peer].add(info, isUnread);
    }

    /// <summary>The messages of one channel or private conversation, oldest first.</summary>
    public sealed class ChatRecord
    {
        public readonly List<ChatInfo> m_chatInfoList = [];
        public readonly List<ChatInfo> m_unread = [];

        public bool m_hasNew => m_unread.Count > 0;

        public int lastTime => m_chatInfoList.Count > 0 ? m_chatInfoList[^1].time : 0;

        /// <summary>Messages of the same second stay in the order of their arrival.</summary>
        public void add(ChatInfo info, bool isUnread)
        {
            if (isUnread)
                m_unread.Add(info);
            m_chatInfoList.Insert(m_chatInfoList.FindLastIndex(earlier => ChatInfo.compare(earlier, info) <= 0) + 1, info);
        }

        public void markAsRead() => m_unread.Clear();

        public void removeFrom(int speakerID)
        {
            m_chatInfoList.RemoveAll(info => info.speaker.userID == speakerID);
            m_unread.RemoveAll(info => info.speaker.userID == speakerID);
        }

        public void clear()
        {
            m_unread.Clear();
            m_chatInfoList.Clear();
        }
    }
}
