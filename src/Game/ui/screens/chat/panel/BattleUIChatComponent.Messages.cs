using System.Globalization;
using brav.vrk.account;
using brav.vrk.chat;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace game.ui.uidata.chat;

// Sending messages, and sorting the incoming ones into the view or the unread dots.
public sealed partial class BattleUIChatComponent
{
    public void receiveNewChatInfo(ChatInfo info)
    {
        if (account?.chatControl is not { } chat || info.type is (byte)CCT_ROOM or (byte)CCT_BATTLE)
            return;
        var isOwn = info.speaker.userID == account.userID;
        if (isInOpenView(info, isOwn))
        {
            markAsRead(chat);
            m_chatMessageUI.receiveNewChatInfo(info);
        }
        if (info.type == (byte)CCT_PRIVATE && !isOwn)
            listPartners();
        if (isOwn)
        {
            updateWorldChatCost();
            m_chat_input.showWorldCost();
        }
        updateNewInfo();
    }

    /// <summary>Returns null for the tabs that aren't one public channel.</summary>
    private static CHAT_CHANNEL_TYPE? channelOf(ChannelType tab) => tab switch
    {
        ChannelType.World => CCT_WORLD,
        ChannelType.Team => CCT_TEAM,
        ChannelType.MPRaid => CCT_MPRAID,
        ChannelType.Guild => CCT_GUILD,
        _ => null,
    };

    private static void handleSendChat(ChannelType tab, ChatUser? partner, FChatContent content)
    {
        if (account is not { } sender || tab == ChannelType.Blacklist)
            return;
        var cardLevel = sender.seasonControl.getActiveCard().ToString(CultureInfo.InvariantCulture);
        if (tab == ChannelType.Guild)
            sender.chatControl.sendGuildChat(cardLevel, content);
        else if (channelOf(tab) is { } channel)
            sendWorldChat(sender, channel, cardLevel, content);
        else if (partner != null)
            sender.chatControl.sendPrivateChat(cardLevel, partner, content);
        else
            Toast.middle(ChatStringTable.SelectPrivateChatTarget);
    }

    private static void sendWorldChat(Account sender, CHAT_CHANNEL_TYPE channel, string cardLevel, FChatContent content)
    {
        var cost = GlobalConfigReader.getInstance().world_chat_cost;
        if (sender.dailyRecordControl.getWorldChatFreeTImes() > 0)
            sender.chatControl.sendWorldChat(channel, cardLevel, content, useMCash: 0);
        else if (sender.userData.mcash < cost)
            Toast.middle(CommonStringTable.NotEnoughMcash);
        else
            sender.chatControl.sendWorldChat(channel, cardLevel, content, useMCash: 1, () =>
                Toast.middle(ChatStringTable.WorldChatCost.format(cost)));
    }

    private bool isInOpenView(ChatInfo info, bool isOwn) => info.type == (byte)CCT_PRIVATE
        ? m_p_chat_users.getSelectedChatUser()?.userID == (isOwn ? info.target : info.speaker).userID
        : (CHAT_CHANNEL_TYPE)info.type == channelOf(m_channel);

    private void markAsRead(ChatControl chat)
    {
        if (m_channel == ChannelType.Guild)
            chat.clearGuildNew();
        else if (channelOf(m_channel) is { } channel)
            chat.clearWorldNew(channel);
        else if (m_p_chat_users.getSelectedChatUser() is { } partner)
            chat.clearPrivateNew(partner);
    }

    private void updateNewInfo()
    {
        if (account?.chatControl is not { } chat)
            return;
        m_channel_comp.setNewInfoActive(ChannelType.World, chat.hasWorldNew());
        m_channel_comp.setNewInfoActive(ChannelType.Team, chat.hasTeamNew());
        m_channel_comp.setNewInfoActive(ChannelType.MPRaid, chat.hasMPRaidNew());
        m_channel_comp.setNewInfoActive(ChannelType.Friend, chat.hasFriendNew());
        m_channel_comp.setNewInfoActive(ChannelType.Stranger, chat.hasStrangerNew());
        m_channel_comp.setNewInfoActive(ChannelType.Guild, chat.hasGuildNew());
        m_p_chat_users.updateNewInfo(chat);
    }
}
