using brav.vrk.battle.logic.net;
using game.ui.uidata.chat;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace brav.vrk.chat;

// Sending adds nothing to the records: the player's own messages come back from the server like all others. Each method returns
// false for a message that can't be sent now.
public sealed partial class ChatControl
{
    private const string BAN_END_FORMAT = "yyyy-MM-dd  HH:mm:ss";

    private int m_forbidSpeakTime = -1;
    private bool m_isSending;
    private Action? m_onSent;

    /// <summary>The server time until which the player may not speak.</summary>
    public int getForbidTime() => m_forbidSpeakTime;

    public void setForbidTime(int forbiddenTime) => m_forbidSpeakTime = forbiddenTime;

    /// <param name="channel">The world, team or raid channel.</param>
    /// <param name="useMCash">1 pays for the message with diamonds.</param>
    /// <param name="onSent">Runs if the server accepts the message.</param>
    public bool sendWorldChat(CHAT_CHANNEL_TYPE channel, string speakerCardLevel, FChatContent content, byte useMCash, Action? onSent = null) =>
        startSendChat(channel, speakerCardLevel, content, target: null, useMCash, onSent);

    public bool sendPrivateChat(string speakerCardLevel, ChatUser target, FChatContent content) =>
        startSendChat(CCT_PRIVATE, speakerCardLevel, content, target);

    public bool sendBattleChat(string speakerCardLevel, FChatContent content) => startSendChat(CCT_BATTLE, speakerCardLevel, content);

    public bool sendRoomChat(string speakerCardLevel, FChatContent content) => startSendChat(CCT_ROOM, speakerCardLevel, content);

    public bool sendGuildChat(string speakerCardLevel, FChatContent content) => startSendChat(CCT_GUILD, speakerCardLevel, content);

    /// <summary>Allows the next message, after the server's answer or the loss of the connection.</summary>
    public void sendChatFinish(bool isAccepted)
    {
        var onSent = m_onSent;
        (m_isSending, m_onSent) = (false, null);
        if (isAccepted)
            onSent?.Invoke();
    }

    private static bool refuse(string? reason, int length = ToastLength.Long)
    {
        ToastModule.getInstance().show(reason, ToastLocation.Mid, length);
        return false;
    }

    private bool startSendChat(
        CHAT_CHANNEL_TYPE channel, string speakerCardLevel, FChatContent content, ChatUser? target = null, byte useMCash = 0, Action? onSent = null)
    {
        var session = BattleSessionModule.getInstance().getSession();
        if (!checkSendChannel(channel) || session.getLinkState() != SessionC.LINK_STATE.LS_CONNECTED)
            return false;
        session.sendChatRequest(new P_CS_Chat_Req
        {
            type = (byte)channel,
            speakerColor = speakerCardLevel,
            target = target ?? new ChatUser(),
            contents = content,
            useMCash = useMCash,
        });
        (m_isSending, m_onSent) = (true, onSent);
        return true;
    }

    /// <summary>Returns whether the player may speak now, and shows the reason if not.</summary>
    private bool checkSendChannel(CHAT_CHANNEL_TYPE channel)
    {
        if (m_isSending)
            return refuse(CommonStringTable.ChatSending, ToastLength.Short);
        if (time.now() < m_forbidSpeakTime)
            return refuse(CommonStringTable.BanChat.format(time.toString(m_forbidSpeakTime, BAN_END_FORMAT)));
        if (GameDataCenter.getInstance().currentCharacter is not { } character)
            return false;
        var requiredLevel = GlobalConfigReader.getInstance().world_chat_level_condition;
        if (character.charData.level < requiredLevel)
            return refuse(CommonStringTable.LevelCondition.format(requiredLevel));
        return channel != CCT_GUILD || checkSendGuild();
    }

    private bool checkSendGuild()
    {
        if (!m_account.guildControl.checkHaveMyGuild())
            return refuse(ChatStringTable.SelfNotInGuildList);
        var banEnd = m_account.guildControl.getGuildForbidTime();
        if (time.now() < banEnd)
            return refuse(ChatStringTable.BanGuildChat.format(time.toString(banEnd, BAN_END_FORMAT)));
        return true;
    }
}
