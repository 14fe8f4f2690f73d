public static partial class ProtoC
{
    /// <summary>One part of a room's chat message: a text, or a link that holds a serialized item.</summary>
    [Record]
    public partial class ChatContent
    {
        public byte type; // CHAT_CONTENT_TYPE
        [OnlyWhen(nameof(type), 0)] public UTF8String content;
        [OnlyWhen(nameof(type), 0)] public string contentColor;
        [OnlyUnless(nameof(type), 0)] public TinyBinary data;
    }

    public enum CHAT_CONTENT_TYPE : byte
    {
        CCT_TEXT,
        CCT_ITEM,
    }
}
