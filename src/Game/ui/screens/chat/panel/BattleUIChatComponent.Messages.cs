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

    /// <summary>Shows which tabs have unread messages.</summary>
    public void updateNewInfo()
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

    /// <summary>Returns null for the tabs that aren't one public channel.</summary>
    private static CHAT_CHANNEL_TYPE? channelOf(ChannelType tab) => tab switch
    {
        ChannelType.World => CCT_WORLD,
        ChannelType.Team => CCT_TEAM,
        ChannelType.MPRaid => CCT_MPRAID,
        ChannelType.Guild => CCT_GUILD,
        _ => null,
    };

    private static bool handleSendChat(ChannelType tab, ChatUser? partner, FChatContent content)
    {
        if (account is not { } sender || tab == ChannelType.Blacklist)
            return false;
        var cardLevel = sender.seasonControl.getActiveCard().ToString(CultureInfo.InvariantCulture);
        if (tab == ChannelType.Guild)
            return sender.chatControl.sendGuildChat(cardLevel, content);
        if (channelOf(tab) is { } channel)
            return sendWorldChat(sender, channel, cardLevel, content);
        if (partner != null)
            return sender.chatControl.sendPrivateChat(cardLevel, partner, content);
        Toast.middle(ChatStringTable.SelectPrivateChatTarget);
        return false;
    }

    private static bool sendWorldChat(Account sender, CHAT_CHANNEL_TYPE channel, string cardLevel, FChatContent content)
    {
        var cost = GlobalConfigReader.getInstance().world_chat_cost;
        if (sender.dailyRecordControl.getWorldChatFreeTImes() > 0)
            return sender.chatControl.sendWorldChat(channel, cardLevel, content, useMCash: 0);
        if (sender.userData.mcash >= cost)
            return sender.chatControl.sendWorldChat(channel, cardLevel, content, useMCash: 1, () =>
                Toast.middle(ChatStringTable.WorldChatCost.format(cost)));
        Toast.middle(CommonStringTable.NotEnoughMcash);
        return false;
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
}
