using brav.vrk.battle.logic.room.e;

namespace brav.vrk.battle.logic.room;

// The lines of the room's chat that the client keeps itself.
public sealed partial class ChallengeRoomControl
{
    public const int MAX_CHAT_COUNT = 30;

    /// <summary>The oldest first.</summary>
    private readonly List<RoomChatContent> m_roomChatContent = [];

    /// <summary>Adds a line, dropping the oldest one if the list is full.</summary>
    public void addChatContent(string speaker, string speakerColor, List<ChatContent> contents)
    {
        if (m_roomChatContent.Count >= MAX_CHAT_COUNT)
            m_roomChatContent.RemoveAt(0);
        var index = m_roomChatContent.Count;
        m_roomChatContent.Add(new RoomChatContent(speaker, speakerColor, contents));
        EventModule.raise<RoomChatEvent>(e => (e.isAdd, e.chatContentIndex) = (true, index));
    }

    /// <summary>Returns the speaker followed by what was said, or null if there is no such line.</summary>
    public List<ChatContent>? getChatContentByindex(int index) => m_roomChatContent.ElementAtOrDefault(index)?.getData();

    private sealed record RoomChatContent(string speaker, string speakerColor, List<ChatContent> chatContent)
    {
        private const string TAIL = "：";

        public List<ChatContent> getData() => [new ChatContent { content = speaker + TAIL, contentColor = speakerColor }, .. chatContent];
    }
}
