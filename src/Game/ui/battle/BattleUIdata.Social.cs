using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room.e;
using brav.vrk.chat.e;
using brav.vrk.friend;
using brav.vrk.guild.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.chat;
using game.ui.uidata.friend;
using game.ui.uidata.guild;
using game.ui.uidata.transport;

namespace game.ui.uidata.battle;

// Chat, expressions and friends.
public sealed partial class BattleUIdata
{
    private ChatEntrance m_chatEntrance;
    private BattleUIChatComponent m_chatComponent;
    private ExpressionUIComponent m_expressionComponent;
    private BattleFriendUI m_battleFriendUI;

    private void initializeSocial()
    {
        m_chatEntrance = new(Node.Need("Liaotian_s")) { onClick = () => tryShowChat() };
        m_chatComponent = new(Node.Need("Liantian_bg")) { onCloseUI = checkChatEntranceNewInfo };
        m_expressionComponent = new(Node.Need("Expression"));
        m_battleFriendUI = new(Node.Need("FriendsUI")) { onClose = onCloseFriends };
        Node.OnClick("RightSidebar/expression", () => m_expressionComponent.show(""));
        Node.Need<PTalk>("RightSidebar/quicktalk").onTalk = text =>
        {
            if (!string.IsNullOrEmpty(text))
                m_expressionComponent.show(text);
        };

        takeEvent<UpdateFriendCommand.FinishEvent>(openFriendsPanel);
        takeEvent<InviteFriendCommand.FinishEvent>(e => TransportStringTable.showInvitationResult(e.success));
        takeEvent<ConfirmFriendCommand.FinishEvent>(onConfirmFriendFinish);
        takeEvent<WorldChatCountChangedEvent>(_ => shownChat?.updateWorldChatCost());
        takeEvent<GuildForbidSpeakEvent>(e => m_chatComponent.onGuildForbidSpeakResult(e.errorCode));
        takeEvent<FinishGuildInvitationEvent>(e => m_battleFriendUI.onInviteGuildResult(e.errorCode));
        takeEvent<FinishHandleGuildInvitationEvent>(e => m_battleFriendUI.onHandleGuildInvitationResult(e.errorCode));
        takeEvent<GuildInvitationNotifyEvent>(_ => refreshGuildInvitations());
        takeEvent<UpdateMembersEvent>(_ => onGuildChatDeleted());
        takeEvent<SelfKickedOutGuildEvent>(_ => onGuildChatDeleted());
    }

    private BattleUIChatComponent? shownChat => m_chatComponent.isShown() ? m_chatComponent : null;

    private ExpressionUIComponent? shownExpressions => m_expressionComponent.isShown() ? m_expressionComponent : null;

    private BattleFriendUI? openFriends => m_battleFriendUI.isOpen() ? m_battleFriendUI : null;

    private static void onConfirmFriendFinish(ConfirmFriendCommand.FinishEvent e)
    {
        if (e.code != 0)
            Toast.middle(BattleStringTable.FriendRequestHasExpired);
    }

    /// <summary>An invite screen that has closed in the meantime also asked for its friends.</summary>
    private void openFriendsPanel(UpdateFriendCommand.FinishEvent e)
    {
        if (e.openPanel)
            m_battleFriendUI.open();
    }

    /// <summary>Where there is a chat, its ticker takes the place of the quick-use bar.</summary>
    private void showChatOrQuickUse()
    {
        var chat = LocalPlayer.account?.chatControl;
        var showsChat = chat?.shouldShowChat() == true;
        m_itemQuickUseRoot.Active = !showsChat;
        m_chatEntrance.setActive(showsChat);
        if (!showsChat)
            return;
        checkChatEntranceNewInfo();
        m_chatEntrance.showLastWorldChatInfo(chat!);
    }

    private void checkChatEntranceNewInfo() => m_chatEntrance.setNewMark(BattleUIChatComponent.hasNew);

    /// <summary>Shows the chat panel and returns it; returns null without a hero.</summary>
    private BattleUIChatComponent? tryShowChat()
    {
        if (LocalPlayer.hero is not { } hero)
            return null;
        if (shownChat == null)
            m_chatComponent.show(hero);
        return m_chatComponent;
    }

    private void receiveNewChatInfo(ChatInfo info)
    {
        if (LocalPlayer.hero == null || LocalPlayer.account is not { } account)
            return;
        m_chatEntrance.addWorldChatInfo(info);
        if (shownChat == null && info.speaker.userID != account.userID
            && (CHAT_CHANNEL_TYPE)info.type is (CHAT_CHANNEL_TYPE.CCT_PRIVATE or CHAT_CHANNEL_TYPE.CCT_GUILD))
            m_chatEntrance.setNewMark(true);
        shownChat?.receiveNewChatInfo(info);
    }

    private void startPrivateChat(uint userID)
    {
        if (LocalPlayer.account is not { } account)
            return;
        if (account.chatControl.inBlackListByUserID(userID))
            Toast.middle(BattleStringTable.ThePlayerIsOnTheBlackList);
        else
            tryShowChat()?.startPrivateChat(userID);
    }

    private void onCloseFriends()
    {
        UISfxModule.getInstance().playByName("closeUI");
        m_corner.updateFriendMarkNewInfo();
    }

    private void refreshGuildInvitations()
    {
        m_corner.updateFriendMarkNewInfo();
        m_battleFriendUI.refreshGuildInvitation();
    }

    private void onJoinGuildNotify(JoinGuildNotifyEvent e)
    {
        Toast.middle(GuildStringTable.JoinGuildSuccess.format(Markup.Escape(e.guildName)));
        refreshGuildInvitations();
    }

    /// <summary>The messages of a member who leaves are deleted, read or not, and all of them if the player has to leave.</summary>
    private void onGuildChatDeleted()
    {
        checkChatEntranceNewInfo();
        shownChat?.updateNewInfo();
    }

    /// <summary>Also runs while another screen covers this one, such as the list of guilds.</summary>
    [RegisterEvent(typeof(JoinGuildNotifyEvent))]
    public sealed class onJoinGuildNotifyEvent()
        : ScreenEventHandler<BattleUIdata, JoinGuildNotifyEvent>(static (screen, e) => screen.onJoinGuildNotify(e));

    [RegisterEvent(typeof(NewFriendEvent))]
    public sealed class onNewFriendEvent() : Handler<NewFriendEvent>(static (screen, _) =>
    {
        screen.m_corner.updateFriendMarkNewInfo();
        screen.openFriends?.refresh();
    });

    [RegisterEvent(typeof(NewInvitationEvent))]
    public sealed class onNewInvitationEvent() : Handler<NewInvitationEvent>(static (screen, _) =>
    {
        screen.m_corner.updateFriendMarkNewInfo();
        screen.openFriends?.refreshInvitation();
    });

    [RegisterEvent(typeof(DeleteFriendEvent))]
    public sealed class onDeleteFriendEvent() : Handler<DeleteFriendEvent>(static (screen, e) =>
    {
        if (!e.isNotify)
            screen.openFriends?.onDeleteFriend(e.userID);
    });

    [RegisterEvent(typeof(SelectSlotEvent))]
    public sealed class onSelectSlotEvent() : Handler<SelectSlotEvent>(static (screen, e) =>
    {
        if (!LocalPlayer.isHero(e.context.handle))
            return;
        screen.shownChat?.selectSlot(e.context.selectedSlot, e.context.item, e.context.showTip);
        screen.shownExpressions?.selectSlot(e.context.selectedSlot, e.context.item, e.context.showTip);
    });

    [RegisterEvent(typeof(ShareItemEvent))]
    public sealed class onShareItemEvent() : Handler<ShareItemEvent>(static (screen, e) =>
    {
        if (!LocalPlayer.isHero(e.handle))
            return;
        screen.shownChat?.additem();
        screen.shownExpressions?.additem();
    });

    [RegisterEvent(typeof(ReceiveNewChatEvent))]
    public sealed class onReceiveNewChatEvent()
        : Handler<ReceiveNewChatEvent>(static (screen, e) => screen.receiveNewChatInfo(e.newChatInfo));

    [RegisterEvent(typeof(OpenPrivateChatUserEvent))]
    public sealed class onOpenPrivateChatUserEvent()
        : Handler<OpenPrivateChatUserEvent>(static (screen, e) => screen.startPrivateChat(e.userID));

    [RegisterEvent(typeof(OpenReportChatUserEvent))]
    public sealed class onOpenReportChatUserEvent()
        : Handler<OpenReportChatUserEvent>(static (screen, e) =>
            screen.tryShowChat()?.startReportChat(e.chatUser, e.content, e.time));

    [RegisterEvent(typeof(AddBlackListEvent))]
    public sealed class onAddBlackListEvent() : Handler<AddBlackListEvent>(static (screen, _) =>
    {
        screen.checkChatEntranceNewInfo();
        screen.m_chatComponent.finishAddBlackList();
    });

    [RegisterEvent(typeof(RmvBlackListEvent))]
    public sealed class onRmvBlackListEvent()
        : Handler<RmvBlackListEvent>(static (screen, _) => screen.m_chatComponent.finishRemoveBlackList());
}
