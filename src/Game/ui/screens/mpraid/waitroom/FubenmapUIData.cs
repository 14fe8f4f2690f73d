/*
 * Shows the raid's map and the team, and lets the room's owner choose the level. A selected point
 * goes to onRaidWorldMapPoint, which sends a command. The team list is reloaded by refresh when
 * the room's state, its owner or the level changes. The screen can be closed only when every
 * listed member may play the selected level.
 */
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team.e;
using brav.vrk.mpraid.e;
using brav.vrk.mpraid.etc;
using Engine.Widgets;
using game.ui.uidata.mpraid.worldmap;

namespace game.ui.uidata.mpraid.fubenmap;

/// <summary>The owner of a team room picks the level here, and sees who may play it.</summary>
public sealed class FubenmapUIData : UIBaseData
{
    private PlayerEntryGroup m_playerEntryGroup;
    private RaidWorldMap m_raidWorldMap;
    private Label m_title;

    protected override void Initialize()
    {
        m_playerEntryGroup = new PlayerEntryGroup(Node.Need("Team"));
        m_raidWorldMap = new RaidWorldMap(Node.Need("Map"), onRaidWorldMapPoint);
        m_title = Node.Need<Label>("Title/Label");
        Node.OnClick("Close", onClickClose);
        takeEvent<BattleRoomChangeStateEvent>(_ => refresh());
        takeEvent<BattleRoomOwnerChangeEvent>(_ => refresh());
        takeEvent<MPRaidLevelChangedEvent>(_ => refresh());
    }

    protected override void ShowImp()
    {
        // Everything below needs the account and the battle, so without either the screen closes
        // itself and shows nothing.
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle)
        {
            Run(closeNextFrame());
            return;
        }

        var raid = MPRaidInfoReader.getInstance().getItem(battle.floor.raidID)!;
        refresh();
        m_raidWorldMap.update(new FubenInfoEntryData(raid, account));
        // Selecting a point by code also calls onRaidWorldMapPoint, so on the owner's client
        // opening the screen sends the current level once more.
        m_raidWorldMap.selectPoint(battle.mplayerRaidControl.selectedLevel);
        m_title.Text = raid.name;
    }

    private static void onRaidWorldMapPoint(int level)
    {
        // The points react to touch for other members too, but only the owner's choice is sent.
        if (LocalPlayer.account?.teamRoomControl.isTeamRoomOwner() == true)
            Cmd_Frame.selectMPlayerRaidLevel((byte)level);
    }

    private void refresh()
    {
        if (LocalPlayer.account is { } account && LocalPlayer.battle is { } battle)
            m_playerEntryGroup.load(battle, account.teamRoomControl);
    }

    private void onClickClose()
    {
        // A member may have left since the list was filled.
        refresh();
        // The flag was recomputed by the refresh above, so a member who has left no longer keeps
        // the screen open.
        if (m_playerEntryGroup.hasNotAvaliablePlayer)
            Toast.middle(MPRaidStringTable.ExistNotMeetConditionPlayer);
        else
            closeSelf();
    }
}
