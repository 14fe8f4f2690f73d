using Engine;
using Engine.Widgets;
using game.ui.uidata.friend;

namespace game.ui.uidata.raid;

/// <summary>The invitation list that slides into a room's screen.</summary>
public sealed class RaidInviteUI
{
    private readonly Node m_gameObject;
    private readonly InvitePicker m_picker;
    private readonly TweenPosition m_positionTween;
    private readonly Node m_outside;

    public RaidInviteUI(Node go)
    {
        m_gameObject = go;
        m_picker = new InvitePicker(go.Need("bg/InviteArea"), invite);
        m_positionTween = go.Need<TweenPosition>("bg");
        go.OnClick("bg/Close", hide);
        m_outside = go.OnClick("Outside", hide);
    }

    public bool isShown { get; private set; }

    public void show()
    {
        m_gameObject.Active = true;
        m_picker.show();
        m_positionTween.PlayForward();
        setShown(true);
    }

    public void hide()
    {
        m_positionTween.PlayBackward();
        setShown(false);
    }

    public void refreshFriend() => m_picker.refreshFriend();

    public void refreshMembers() => m_picker.refreshMembers();

    public void onSelfKickedOutGuild() => m_picker.onSelfKickedOutGuild();

    private static void invite(ulong accountID)
    {
        if (accountID != InvitePicker.NOBODY)
            RaidCommand.onRaidInvite(accountID);
    }

    private void setShown(bool visible)
    {
        isShown = m_outside.Active = visible;
        EventModule.raise<RoomFriendListVisibleChangedEvent>(e => e.visible = visible);
    }
}
