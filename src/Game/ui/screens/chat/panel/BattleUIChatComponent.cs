using brav.conf;
using brav.vrk.account;
using brav.vrk.chat;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.chat;

/// <summary>The battle screen's chat panel: a tab for each channel, its messages and the input bar.</summary>
public sealed partial class BattleUIChatComponent
{
    /// <summary>Runs after the player has closed the panel.</summary>
    public Action? onCloseUI;

    private readonly Node m_go;
    private readonly ChatInputComponent m_chat_input;
    private readonly ReportChatWindow m_report_window;
    private readonly PrivateChatComponent m_p_chat_users;
    private readonly ChatChannelComponent m_channel_comp;
    private readonly BlacklistView m_black_list_view;
    private readonly ChatMessageUI m_chatMessageUI;
    private readonly WorldChatOnOff m_worldChatOnOff;
    private ChannelType m_channel = ChannelType.Count;
    private BATTLEFIELD_TYPE m_battleType = BATTLEFIELD_TYPE.BFT_LOBBY;

    public BattleUIChatComponent(Node go)
    {
        m_go = go;
        m_chat_input = new(go.Need("Window/Bar"));
        m_report_window = new(go.Need("Report"));
        m_p_chat_users = new(go.Need("Window/Partners"), onSelectChatUser);
        m_channel_comp = new(go.Need("Window/Tabs"), onSelectChannel);
        m_black_list_view = new(go.Need("Window/Blacklist"));
        m_chatMessageUI = new(go.Need("Window/Messages"));
        m_chatMessageUI.setDragStartListener(onDragStart);
        m_worldChatOnOff = new(go.Need("Window/Follow"), startScroll);
        go.OnClick("CloseCollider", onClickClose);
        go.OnClick("Window/Close", onClickClose);
    }

    /// <summary>Whether a private or guild message waits to be read.</summary>
    public static bool hasNew =>
        account?.chatControl is { } chat && (chat.hasFriendNew() || chat.hasStrangerNew() || (hasGuild && chat.hasGuildNew()));

    private static Account? account => LocalPlayer.account;

    private static bool hasGuild => account?.guildControl is { } guild && guild.checkLevelCondition() && guild.checkHaveMyGuild();

    private bool isPrivateTab => m_channel is ChannelType.Friend or ChannelType.Stranger;

    private bool canInvite => m_channel switch
    {
        ChannelType.Team => m_battleType == BATTLEFIELD_TYPE.BFT_LOBBY,
        ChannelType.MPRaid => m_battleType == BATTLEFIELD_TYPE.BFT_TEAMROOM,
        ChannelType.Guild => m_battleType is BATTLEFIELD_TYPE.BFT_LOBBY or BATTLEFIELD_TYPE.BFT_TEAMROOM,
        _ => isPrivateTab,
    };

    public bool isShown() => m_go.Active;

    /// <summary>Opens the panel on the world tab.</summary>
    public void show(BattleUnit hero)
    {
        m_go.Active = true;
        m_battleType = (BATTLEFIELD_TYPE)hero.getBattle().battleBuildParam.type;
        m_channel_comp.setChannelActive(ChannelType.Team, m_battleType != BATTLEFIELD_TYPE.BFT_TEAMROOM);
        m_channel_comp.setChannelActive(ChannelType.Guild, hasGuild);
        m_channel_comp.select(ChannelType.World);
        m_chat_input.show(hero);
    }

    public void hide()
    {
        if (!isShown())
            return;
        m_channel = ChannelType.Count;
        m_p_chat_users.close();
        m_report_window.hide();
        BagUIUtils.hideTip();
        m_go.Active = false;

        // Saves the read marks of the private conversations.
        PlayerConfigCenter.save();
    }

    public void updateUI()
    {
        if (isShown())
            m_chatMessageUI.updateFirstAndLast();
    }

    public void updateWorldChatCost() => m_chat_input.setupWorldCost(account?.dailyRecordControl.getWorldChatFreeTImes() ?? 0);

    public void startPrivateChat(uint userID)
    {
        m_channel_comp.select(privateTabOf(userID));

        // The tab may have been open before the user was known.
        listPartners();
        m_p_chat_users.autoSelect(userID);
    }

    public void startReportChat(ChatUser user, string content, int time) => m_report_window.show(user, content, time);

    public void selectSlot(IUISlot? slot, Item? item, byte showTip) => m_chat_input.selectSlot(slot, item, showTip);

    public void additem() => m_chat_input.additem();

    public void onGuildForbidSpeakResult(int errorCode) => ChatUserActions.onGuildForbidSpeakResult(errorCode);

    public void finishAddBlackList() => refreshOpenTab();

    public void finishRemoveBlackList() => refreshOpenTab();

    private static ChannelType privateTabOf(uint userID) =>
        account?.friendControl.hasFriend(userID) == true ? ChannelType.Friend : ChannelType.Stranger;

    private void onClickClose()
    {
        hide();
        onCloseUI?.Invoke();
    }

    private void onSelectChannel(ChannelType channel)
    {
        if (channel == m_channel)
        {
            updateNewInfo();
            return;
        }

        m_channel = channel;
        if (isPrivateTab)
            m_p_chat_users.open();
        else
            m_p_chat_users.close();
        m_chat_input.changeChatType(channel switch
        {
            ChannelType.World or ChannelType.Team or ChannelType.MPRaid => CHAT_TYPE.WORLD,
            ChannelType.Guild => CHAT_TYPE.GUILD,
            _ => CHAT_TYPE.NORMAL,
        });
        updateWorldChatCost();
        refreshOpenTab();
    }

    private void onSelectChatUser()
    {
        showChatMessageUI();
        updateNewInfo();
    }

    private void refreshOpenTab()
    {
        if (!isShown())
            return;
        listPartners();
        showChatMessageUI();
        updateNewInfo();
    }

    private void listPartners()
    {
        if (account != null && m_channel == ChannelType.Friend)
            m_p_chat_users.setupFriends(account);
        else if (account != null && m_channel == ChannelType.Stranger)
            m_p_chat_users.setupStrangers(account);
    }

    /// <summary>Shows the open tab's messages, and makes its channel the input bar's target.</summary>
    private void showChatMessageUI()
    {
        var channel = m_channel;
        var partner = m_p_chat_users.getSelectedChatUser();
        m_chat_input.onSendChat = content => handleSendChat(channel, partner, content);
        m_worldChatOnOff.setActive(!isPrivateTab && channel != ChannelType.Blacklist);
        m_worldChatOnOff.setScrollEnable(true);
        if (channel == ChannelType.Blacklist)
        {
            m_chatMessageUI.hide();
            m_black_list_view.show();
            return;
        }

        m_black_list_view.hide();
        m_chatMessageUI.show(
            new ChatMessageParam(autoScroll: true, canInvite, guildForbidSpeakEnable: channel == ChannelType.Guild));
        if (account?.chatControl is not { } chat)
            return;
        markAsRead(chat);
        m_chatMessageUI.refreshChatInfoList(
            getCurrentChatInfos(chat)?.Where(info => !chat.inBlackList(info.speaker) && !chat.inBlackList(info.target)));
    }

    private List<ChatInfo>? getCurrentChatInfos(ChatControl chat) => m_channel switch
    {
        ChannelType.World => chat.getWorldChatInfo(),
        ChannelType.Team => chat.getTeamChatInfo(),
        ChannelType.MPRaid => chat.getMPRaidChatInfo(),
        ChannelType.Guild => chat.getGuildChatInfo(),
        _ => m_p_chat_users.getSelectedChatUser() is { } partner ? chat.getPrivateChatInfo(partner) : null,
    };

    private void onDragStart()
    {
        if (isPrivateTab)
            return;
        m_worldChatOnOff.setScrollEnable(false);
        m_chatMessageUI.setAutoScrollActive(false);
    }

    private void startScroll()
    {
        m_chatMessageUI.setAutoScrollActive(true);
        m_chatMessageUI.updateMessageList();
    }
}
