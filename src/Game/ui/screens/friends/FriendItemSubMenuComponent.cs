using System.Numerics;
using brav.vrk.battle.logic.net.command;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.friend;

/// <summary>The menu beside the selected friend: talk, invite into the guild, delete.</summary>
public sealed class FriendItemSubMenuComponent
{
    private static readonly Vector3 OFFSET_FROM_ROW = new(-430, 0, 0);

    public Action<uint>? onOpenPrivateChat;
    public Action? onDeleteNonExistedFriend;

    /// <summary>Called before the server's answer, which would otherwise move the rows under the player's finger.</summary>
    public Action<uint>? onDeleteFriend;

    private readonly Node m_gameObject;
    private readonly Grid m_grid;
    private readonly Node m_buttonGuildInvite;
    private readonly Node m_banTalk;
    private readonly Node m_banInvite;
    private FriendDesc m_friend;

    public FriendItemSubMenuComponent(Node go)
    {
        m_gameObject = go;
        m_grid = go.Need<Grid>("Grid");
        go.OnClick("Escape", hide);
        go.OnClick("Grid/Delete", onClickDelete);
        m_banTalk = go.OnClick("Grid/Talk", onClickTalk).Need("Ban");
        m_buttonGuildInvite = go.OnClick("Grid/GuildInvite", onClickGuildInvite);
        m_banInvite = m_buttonGuildInvite.Need("Ban");
    }

    private static bool canTalk => LocalPlayer.account?.chatControl.shouldShowChat() == true;

    public void setGuildInviteActive(bool active)
    {
        m_buttonGuildInvite.Active = active;
        m_grid.Reposition();
    }

    public void attach(FriendItem row)
    {
        m_friend = row.DescInfo;
        m_gameObject.Active = true;
        m_gameObject.WorldPosition = row.getTransform().ToWorld(OFFSET_FROM_ROW);
        m_banTalk.Active = !canTalk;
        m_banInvite.Active = GuildInviteRules.findObstacle(m_friend) != null;
    }

    public void hide() => m_gameObject.Active = false;

    private void onClickTalk()
    {
        if (!canTalk)
        {
            Toast.low(FriendStringTable.BattleNOPrivateChat);
            return;
        }
        hide();
        onOpenPrivateChat?.Invoke((uint)m_friend.userID);
    }

    private void onClickGuildInvite()
    {
        hide();
        if (GuildInviteRules.findObstacle(m_friend) is { } obstacle)
            Toast.middle(obstacle);
        else
            Requests.send(new GuildInvitationCommand((int)m_friend.userID));
    }

    private void onClickDelete()
    {
        hide();
        var userID = m_friend.userID;
        CommitTip.confirm(FriendStringTable.ConfirmDeleteFriend.getText() + Markup.Escape(m_friend.name), () => delete(userID));
    }

    private void delete(ulong userID)
    {
        if (LocalPlayer.account?.friendControl.hasFriend(userID) == true)
        {
            Requests.send(new DeleteFriendCommand((uint)userID));
            onDeleteFriend?.Invoke((uint)userID);
            return;
        }
        Toast.middle(FriendStringTable.NoExistFriend);
        onDeleteNonExistedFriend?.Invoke();
    }
}
