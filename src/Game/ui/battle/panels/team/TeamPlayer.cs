/*
 * Draws one team row, either for a teammate or as a free invitation slot, and handles its taps.
 * TeamMemberComponent calls setUnitInfo or setWaitInviteInfo on each update, and both record the
 * occupant through setPlayer. The stored ID then decides what a tap means: 0 invites a friend, any
 * other asks to remove that player, while a tap on the name opens the shared option menu. A guard
 * restarts whenever the occupant changes, so the button doesn't act at once on somebody new.
 */
using System.Numerics;
using brav.vrk.account;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.transport;

namespace game.ui.uidata.battle.team;

/// <summary>A teammate's name and bars. In a team room it also has the ready state and a button to kick or invite.</summary>
internal sealed class TeamPlayer
{
    private const string SPRITE_INVITE = "Zudui";
    private const string SPRITE_KICK = "NO";

    private static readonly LangText WAIT_INVITE_TIP = StringTable.getText("可邀请");
    private static readonly LangText STATE_WAIT_TIP = StringTable.getText("未准备");
    private static readonly LangText STATE_READY_TIP = StringTable.getText("已准备");

    private readonly Node m_go;
    private readonly Label m_info_Name;
    private readonly Slider m_info_Hp_Slider;
    private readonly Slider m_info_shield_slider;
    private readonly Sprite m_funtionSprite;
    private readonly Label m_ready_tip_label;
    private readonly Sprite m_leader_sprite;
    private uint m_playerID; // 0 for an invitation slot
    private EntryGuard m_guard;

    public TeamPlayer(Node go, OptionMenuComponent menu)
    {
        m_go = go;
        m_info_Name = go.Need<Label>("Info/name");
        m_info_Hp_Slider = go.Need<Slider>("Info/Hp");
        m_info_shield_slider = go.Need<Slider>("Info/shield_bar");
        m_funtionSprite = go.Need<Sprite>("Info/function");
        m_ready_tip_label = go.Need<Label>("Info/function/readymark");
        m_leader_sprite = go.Need<Sprite>("Info/function/leadermark");
        m_funtionSprite.Node.OnClick("", onFunction);
        // The ID, name and friendship are read at the tap, since a row can change occupants after
        // this is wired up. Invitation slots open no menu.
        Listener.Of(m_info_Name.Node).Clicked = name =>
        {
            if (m_playerID != 0)
                menu.show(m_info_Name.Text, LocalPlayer.account?.friendControl.hasFriend(m_playerID) == true, go.WorldPosition, name);
        };
    }

    public void setActive(bool active) => m_go.Active = active;

    public void setUnitInfo(BattleUnit member, Account account, uint characterId)
    {
        // The ID and name come first, so the row identifies its teammate even when the checks
        // below return early.
        setPlayer(characterId);
        m_info_Name.Text = member.nickname();
        if (!member.location.isInMap)
            return;
        if (member.isDead())
        {
            m_info_Hp_Slider.Value = 0;
            return;
        }

        var maxHp = member.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        // Health and shield are both shares of maximum health: 500 health and 250 shield of 1000
        // give 0.5 and 0.25.
        m_info_Hp_Slider.Value = member.attribute.hp.shareOf(maxHp);
        m_info_shield_slider.Value = member.shield.getTotalValue().shareOf(maxHp);
        // Outside a team room nobody can be removed, so the button goes, and with it the ready and
        // leader marks, which are its children.
        if (!member.getBattle().floor.isTeamRoom())
        {
            m_funtionSprite.Node.Active = false;
            return;
        }
        var room = account.teamRoomControl;
        changeFunction(SPRITE_KICK, size: 32);
        updateTeamRoomInfo(isLeader: room.getOwnerID() == characterId, room.isPlayerReady((int)characterId));
    }

    public void setWaitInviteInfo()
    {
        // ID 0 turns the button's tap into an invitation and restarts the guard if a player has
        // just left the row.
        setPlayer(0);
        m_info_Name.SetText(WAIT_INVITE_TIP.getText());
        m_info_Hp_Slider.Value = m_info_shield_slider.Value = 0;
        changeFunction(SPRITE_INVITE, size: 48);
        updateTeamRoomInfo(isLeader: false, isReady: false);
    }

    private void setPlayer(uint id)
    {
        // Updates repeat with the same ID; restarting the guard each time would keep putting off
        // the moment it accepts taps.
        if (m_playerID == id)
            return;
        m_playerID = id;
        m_guard.restart();
    }

    private static void inviteFriend()
    {
        // With the friend window already showing, a tap gives a message instead of opening it
        // again.
        if (UIModule.getInstance().getUIData<TransportFriendUIData>() is { shown: true })
            Toast.middle(StringTable.getText("正在邀请好友"));
        else
            UIModule.getInstance().open(UIPaths.CALL_FRIEND);
    }

    private void updateTeamRoomInfo(bool isLeader, bool isReady)
    {
        m_ready_tip_label.SetText((isReady ? STATE_READY_TIP : STATE_WAIT_TIP).getText());
        m_leader_sprite.Enabled = isLeader;
    }

    /// <summary>
    /// Switches the button on as well, because setUnitInfo may have hidden it. The size is used for
    /// both width and height.
    /// </summary>
    private void changeFunction(string spriteName, float size)
    {
        m_funtionSprite.Node.Active = true;
        m_funtionSprite.SpriteName = spriteName;
        m_funtionSprite.Size = new Vector2(size);
    }

    private void onFunction()
    {
        // Turns away a tap that was aimed at the row's previous occupant.
        if (!m_guard.acceptsTaps)
            return;
        if (m_playerID == 0)
            inviteFriend();
        else if (LocalPlayer.account is { } account)
            kickFriend(account);
    }

    private void kickFriend(Account account)
    {
        // The kick icon appears for all members of the room, so ownership is checked here, at the
        // tap. Without a session the request is skipped silently.
        if (account.teamRoomControl.isTeamRoomOwner())
            BattleSessionModule.getInstance().getSession()?.requestMPRaidKickUser(m_playerID, m_info_Name.Text);
        else
            Toast.middle(StringTable.getText("只有队长才能请人离开"));
    }
}
