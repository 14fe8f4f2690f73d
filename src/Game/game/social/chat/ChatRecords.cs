public static partial class ProtoC
{
    [Record]
    public partial class ChatUser
    {
        public uint userID;
        public byte characterIndex;
        public UTF8String nickname;
    }

    /// <summary>A chat message.</summary>
    [Record]
    public partial class ChatInfo
    {
        public byte type; // CHAT_CHANNEL_TYPE
        public int time;
        public ChatUser speaker;
        public string speakerColor; // level of the speaker's season card
        public FChatContent content;
        public ChatUser target; // of a private message
    }

    [Record]
    public partial class FChatContent
    {
        public UTF8String content;
        public PyxoArray<FChatItem> attachedItem;
    }

    [Record]
    public partial class FChatItem
    {
        public byte index;
        public Item item;
    }
}
