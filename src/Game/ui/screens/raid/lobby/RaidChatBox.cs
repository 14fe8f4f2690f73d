using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using game.ui.uidata.chat;

namespace game.ui.uidata.raid;

/// <summary>A room's chat: the input bar, the messages from the server, and bubbles for the lines that the client adds itself.</summary>
public sealed class RaidChatBox(Node go)
{
    private readonly Node m_messagePool = go.Need("MessagePool");
    private readonly Table m_messageTable = go.Need<Table>("MessageList/Scroll View/Grid");
    private readonly FChatUI m_chat = new(go.Need("Chat")) { sendChatHandle = onSendChat };
    private readonly ChatMessageUI m_chatMessageUI = new(go.Need("MessageCard"));

    private Node? oldestMessage => m_messageTable.Node.Children.LastOrDefault();

    public void show(BattleUnit hero)
    {
        go.Active = true;
        m_chat.changeChatType(CHAT_TYPE.NORMAL);
        m_chat.show(hero, initialText: "");
        m_chatMessageUI.show(new ChatMessageParam(
            autoScroll: true, inviteEnable: false, guildForbidSpeakEnable: false, chatPanelEnable: false));
        while (oldestMessage != null)
            deleteOldMessage();
    }

    public void hide() => go.Active = false;

    /// <summary>Puts a line at the top. Reuses the oldest line's bubble if no spare one is left.</summary>
    public void addMessage(List<ChatContent> contents)
    {
        var message = m_messagePool.Children.FirstOrDefault() ?? oldestMessage!;
        message.Attach(m_messageTable.Node);
        message.SiblingIndex = 0;
        var output = message.Need<VRKChatOutput>();
        output.Initialize();
        output.setData(contents);
        output.show(alpha: 1);
        m_messageTable.Reposition();
    }

    public void deleteOldMessage()
    {
        if (oldestMessage is not { } message)
            return;
        message.Active = false;
        message.Attach(m_messagePool);
    }

    public void receiveNewChatInfo(ChatInfo info) => m_chatMessageUI.receiveNewChatInfo(info);

    public void selectItem(IUISlot? slot, Item? item, byte tipType) => m_chat.selectItem(slot, item, tipType);

    public void addItem() => m_chat.addItem();

    private static bool onSendChat(FChatContent content) => LocalPlayer.character != null && LocalPlayer.account is { } account
        && account.chatControl.sendRoomChat($"{account.seasonControl.getActiveCard()}", content);
}
