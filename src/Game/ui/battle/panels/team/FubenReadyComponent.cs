/*
 * Runs the room's title, its one main button and the requests behind them. The button starts the
 * instance for the owner and toggles readiness for the others. Opening the level map and launching
 * both need the members' progress first, so a tap queues a query and notes what it is for;
 * finishQueryMpRaidData then carries out the noted action. The request lock is shared by the query
 * and the ready change, so one has to be released before another is sent.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using brav.vrk.mpraid.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle.fubenready;

namespace game.ui.uidata.battle;

/// <summary>The waiting room of a team instance: the owner picks the level and starts it, the others report ready.</summary>
public sealed class FubenReadyComponent
{
    private readonly Node m_gameObject;
    private readonly Label m_raidName;
    private readonly Label m_levelName;
    private readonly Label m_goBattleButtonText;
    private readonly RequestLock m_request = new();
    private bool m_state; // the local player is ready

    // What the members' progress is being queried for:
    private bool m_waitOpen;
    /// <summary>
    /// Set while a launch waits for the answer; the level is read when the answer arrives, not when
    /// the button is tapped.
    /// </summary>
    private bool m_waitLaunch;

    public FubenReadyComponent(Node go)
    {
        m_gameObject = go;
        m_raidName = go.Need<Label>("Title/Fubenname/Name");
        m_levelName = go.Need<Label>("Title/Fubenname/Level");
        m_goBattleButtonText = go.Need<Label>("Ready/Label");
        m_raidName.Node.OnClick("", onClickLevelName);
        // Ownership is checked at the tap, so a change of owner while the room is open switches
        // what the button does.
        go.OnClick("Ready", () =>
        {
            if (isOwner)
                GoBattle();
            else
                ChangeState();
        });
    }

    /// <summary>
    /// False without an account, so the button then acts as a member's.
    /// </summary>
    private static bool isOwner => LocalPlayer.account?.teamRoomControl.isTeamRoomOwner() == true;

    public void setActive(bool active) => m_gameObject.Active = active;

    /// <summary>
    /// Drops the lock and the pending actions of an earlier room, so a late answer can't open the
    /// map or launch in this one.
    /// </summary>
    public void initData(Battle battle)
    {
        m_request.release();
        m_waitOpen = m_waitLaunch = false;
        updateData(battle);
    }

    public void updateData(Battle battle)
    {
        updateLevelInfo(battle);
        // Read from the room control instead of flipped locally, so the label follows the state
        // that the room reports.
        m_state = LocalPlayer.account is { } account && account.teamRoomControl.isPlayerReady(account.userID);
        var memberText = m_state ? FubenReadyStringTable.CANCEL : FubenReadyStringTable.READY;
        m_goBattleButtonText.SetText((isOwner ? FubenReadyStringTable.GO : memberText).getText());
    }

    public void updateLevelInfo(Battle battle)
    {
        if (MPRaidInfoReader.getInstance().getItem(battle.floor.raidID) is not { } raid)
            return;
        m_raidName.SetText(raid.name.getText());
        // A level index outside the list gives null here instead of throwing.
        m_levelName.SetText(raid.levels.ElementAtOrDefault(battle.mplayerRaidControl.selectedLevel)?.name.getText());
    }

    /// <summary>The server has answered the change of the ready state.</summary>
    public void updateRoomState() => m_request.release();

    /// <summary>Handles the members' progress from the server.</summary>
    public void finishQueryMpRaidData(bool result)
    {
        if (m_waitOpen && result)
            UIModule.getInstance().openOverlay(UIPaths.FUBEN_MAP);
        if (m_waitLaunch && result)
            tryLaunch();
        // Cleared on failure too; the player has to tap again, and a later answer doesn't trigger
        // an old wish.
        m_waitOpen = m_waitLaunch = false;
    }

    /// <summary>
    /// The local player is exempt: the owner who starts the battle has no ready state to report, as
    /// their button launches instead.
    /// </summary>
    private static bool checkPlayerReady(Account account, Battle battle) => battle.playerControl.playerList.TrueForAll(
        player => player.characterId == account.userID || account.teamRoomControl.isPlayerReady((int)player.characterId));

    private static void tryLaunch()
    {
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle)
            return;
        var level = battle.mplayerRaidControl.selectedLevel;
        // Checked after the query, so it judges the level by the members' fresh progress.
        if (account.teamRoomControl.checkMPLevelAvaliable(level))
            BattleModule.getInstance().startTeamRaid((uint)battle.battleBuildParam.body.teamRoom.raidID, level);
        else
            Toast.middle(StringTable.getText("有部分玩家不满足出击条件，请重新选择关卡"));
    }

    /// <summary>Returns whether a query was queued.</summary>
    private bool queryMpRaidData()
    {
        // The lock is tested first, so no command is built while another request is running.
        if (m_request.isHeld || QueryMpRaidDataCommand.fastConstruct() is not { } query)
            return false;
        m_request.send(query);
        return true;
    }

    private void ChangeState()
    {
        if (!m_request.isHeld)
            m_request.send(new ChangeBattleRoomStateCommand(!m_state));
    }

    private void onClickLevelName()
    {
        if (!isOwner)
            Toast.middle(FubenReadyStringTable.PICK_LEVEL_TIP);
        else
            m_waitOpen |= queryMpRaidData();
    }

    private void GoBattle()
    {
        // Comparing with false also stops the launch when there is no hero, because the result is
        // then null.
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle || LocalPlayer.hero?.isLeaving() != false)
            return;
        if (!checkPlayerReady(account, battle))
            Toast.middle(FubenReadyStringTable.PLAYER_READY_TIP);
        else
            m_waitLaunch |= queryMpRaidData();
    }
}
