/*
 * Handles the popup for one teammate at a time. show fills it, places it and plays its opening
 * tween; hide rewinds the tween. The owner is expected to pass the last clicked node to check,
 * which closes the menu unless the tap was on the menu or on the name that opened it.
 */
using System.Numerics;
using Assets.Scripts.game.ui.uidata.battle;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle.team;

/// <summary>The small menu that a tap on a teammate's name opens.</summary>
internal sealed class OptionMenuComponent
{
    private readonly Node m_go;
    private readonly TweenScale m_tween;
    private readonly Label m_name;
    private readonly Node m_addFriend;
    private readonly Label m_isFriend;
    private Node? m_clickGo; // the name that opened it

    public OptionMenuComponent(Node go)
    {
        m_go = go;
        m_tween = go.Need<TweenScale>("Info");
        m_name = go.Need<Label>("Info/Name");
        m_addFriend = go.OnClick("Info/Grid/AddFriend", onAddFriend);
        m_isFriend = go.Need<Label>("Info/IsFriend");
        go.OnClick("Escape", hide);
    }

    public void show(string nickname, bool isFriend, Vector3 worldPosition, Node clicked)
    {
        m_clickGo = clicked;
        m_name.Text = nickname;
        m_addFriend.Active = !isFriend;
        m_isFriend.Text = isFriend ? CommonStringTable.AlreadyFriend : "";
        m_go.WorldPosition = worldPosition;
        m_go.Active = true;
        m_tween.PlayForward();
    }

    public void hide()
    {
        // Rewound so that the next show plays the opening from its start.
        m_tween.Reset();
        m_go.Active = false;
    }

    /// <summary>Closes the menu after a tap on anything else.</summary>
    public void check(Node? lastClicked)
    {
        // The opening name is excepted, or the very tap that opened the menu would close it.
        if (m_go.Active && lastClicked != null && lastClicked != m_clickGo && !lastClicked.IsBelow(m_go))
            hide();
    }

    private void onAddFriend()
    {
        hide();
        // hide leaves the name label untouched, so it still holds the nickname to invite.
        Requests.send(new AddFriendCommand(m_name.Text));
        Toast.middle(TeamStringTable.FriendInviteHasSend);
    }
}
