/*
 * Shows possible private chat partners as rows, either friends or strangers, and remembers the
 * chosen one by user ID. Rows come from setupFriends or setupStrangers, and both drop blacklisted
 * users and put the latest chat first. A tap goes through autoSelect, which marks the row and
 * calls the host back; the host then reads getSelectedChatUser. The setup methods leave the unread
 * marks alone, so updateNewInfo has to follow them.
 */
using System.Numerics;
using brav.vrk.account;
using brav.vrk.chat;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>The list of partners for private chat, which unfolds beside the chat panel.</summary>
public sealed class PrivateChatComponent
{
    private const float UNFOLD_SECONDS = 0.1f;

    /// <summary>Not quite zero, because the rows are laid out in the space of this node.</summary>
    private static readonly Vector3 FOLDED = new(0.001f, 1, 1);

    private readonly Node m_go;
    private readonly ChatUserList<PrivateChatUser> m_list;
    private readonly Action m_onSelectChatUser;
    private uint? m_selectChatUserID;

    public PrivateChatComponent(Node go, Action onSelectChatUser)
    {
        m_go = go;
        m_onSelectChatUser = onSelectChatUser;
        m_list = new(go, "", user => autoSelect(user.userID));
        go.LocalScale = FOLDED;
        // Serves both directions: after close the scale equals FOLDED and the node is switched
        // off, after open it is One and the node stays on.
        go.GetOrAdd<TweenScale>().Finished += _ => go.Active = go.LocalScale != FOLDED;
    }

    public void open()
    {
        m_selectChatUserID = null;
        // The node is switched on before the tween starts, since the last close left it inactive.
        m_go.Active = true;
        TweenScale.Start(m_go, Vector3.One, UNFOLD_SECONDS);
    }

    public void close()
    {
        m_selectChatUserID = null;
        TweenScale.Start(m_go, FOLDED, UNFOLD_SECONDS);
    }

    public void setupFriends(Account account) => setup(account.chatControl, account.friendControl.friendList.Select(toChatUser));

    public void setupStrangers(Account account) => setup(
        account.chatControl,
        account.chatControl.PrivateRecordsIterator
            .Select(record => record.Key)
            .Where(user => !account.friendControl.hasFriend(user.userID)));

    /// <summary>Chooses a partner, if listed.</summary>
    public void autoSelect(uint userID)
    {
        // Only present rows are searched, so a setup method must run first. For an unlisted user
        // the old selection stays and the callback isn't called.
        if (find(userID) == null)
            return;
        m_selectChatUserID = userID;
        showSelection();
        m_onSelectChatUser();
    }

    /// <summary>
    /// Null without a selection, and also when the chosen user is missing from the rows now shown.
    /// </summary>
    public ChatUser? getSelectedChatUser() => find(m_selectChatUserID);

    public void updateNewInfo(ChatControl chat)
    {
        foreach (var row in m_list.rows)
            row.setNew(chat.hasPrivateNewByChatUser(row.user));
    }

    private static ChatUser toChatUser(FriendDesc friend)
    {
        var user = new ChatUser();
        user.initFromFriendDesc(friend);
        return user;
    }

    private ChatUser? find(uint? userID) => m_list.rows.FirstOrDefault(row => row.user.userID == userID)?.user;

    private void setup(ChatControl chat, IEnumerable<ChatUser> users)
    {
        m_list.show(
            users.Where(user => !chat.inBlackList(user)).OrderByDescending(user => chat.getPrivateChatLastTime(user.userID)));
        // The rows are new but the selected ID outlives them, so the mark is set again.
        showSelection();
    }

    private void showSelection()
    {
        foreach (var row in m_list.rows)
            row.setSelected(row.user.userID == m_selectChatUserID);
    }

    private sealed class PrivateChatUser : ChatUserRow
    {
        public void setSelected(bool isSelected) => getTransform().Need("On").Active = isSelected;

        public void setNew(bool isNew) => getTransform().Need("New").Active = isNew;
    }
}
