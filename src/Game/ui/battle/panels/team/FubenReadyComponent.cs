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
    private bool m_state; // the local player is ready

    // Requests in flight. After a start, m_waitLaunch stays set so that there is no second one.
    private bool m_waitAck;
    private bool m_waitOpen;
    private bool m_waitLaunch;

    public FubenReadyComponent(Node go)
    {
        m_gameObject = go;
        m_raidName = go.Need<Label>("Title/Fubenname/Name");
        m_levelName = go.Need<Label>("Title/Fubenname/Level");
        m_goBattleButtonText = go.Need<Label>("Ready/Label");
        m_raidName.Node.OnClick("", onClickLevelName);
        go.OnClick("Ready", () =>
        {
            if (isOwner)
                GoBattle();
            else
                ChangeState();
        });
    }

    private static bool isOwner => LocalPlayer.account?.teamRoomControl.isTeamRoomOwner() == true;

    public void setActive(bool active) => m_gameObject.Active = active;

    public void initData(Battle battle)
    {
        m_waitAck = m_waitOpen = m_waitLaunch = false;
        updateData(battle);
    }

    public void updateData(Battle battle)
    {
        updateLevelInfo(battle);
        m_state = LocalPlayer.account is { } account && account.teamRoomControl.isPlayerReady(account.userID);
        var memberText = m_state ? FubenReadyStringTable.CANCEL : FubenReadyStringTable.READY;
        m_goBattleButtonText.SetText((isOwner ? FubenReadyStringTable.GO : memberText).getText());
    }

    public void updateLevelInfo(Battle battle)
    {
        if (MPRaidInfoReader.getInstance().getItem(battle.floor.raidID) is not { } raid)
            return;
        m_raidName.SetText(raid.name.getText());
        m_levelName.SetText(raid.levels.ElementAtOrDefault(battle.mplayerRaidControl.selectedLevel)?.name.getText());
    }

    /// <summary>The server has answered the change of the ready state.</summary>
    public void updateRoomState() => m_waitAck = false;

    /// <summary>Handles the members' progress from the server. One answer serves both the level map and the start.</summary>
    public void finishQueryMpRaidData(bool result)
    {
        if (m_waitOpen && result)
            UIModule.getInstance().openOverlay(UIPaths.FUBEN_MAP);
        m_waitOpen = false;
        m_waitLaunch &= result;
        if (m_waitLaunch)
            m_waitLaunch = tryLaunch();
    }

    private static bool checkPlayerReady(Account account, Battle battle) => battle.playerControl.playerList.TrueForAll(
        player => player.characterId == account.userID || account.teamRoomControl.isPlayerReady((int)player.characterId));

    /// <summary>Returns whether a query was queued.</summary>
    private static bool queryMpRaidData()
    {
        if (QueryMpRaidDataCommand.fastConstruct() is not { } query)
            return false;
        Requests.send(query);
        return true;
    }

    private static bool tryLaunch()
    {
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle)
            return false;
        var level = battle.mplayerRaidControl.selectedLevel;
        if (!account.teamRoomControl.checkMPLevelAvaliable(level))
        {
            Toast.middle(StringTable.getText("有部分玩家不满足出击条件，请重新选择关卡"));
            return false;
        }
        BattleModule.getInstance().startTeamRaid((uint)battle.battleBuildParam.body.teamRoom.raidID, level);
        return true;
    }

    private void ChangeState()
    {
        if (m_waitAck)
            return;
        m_waitAck = true;
        Requests.send(new ChangeBattleRoomStateCommand(!m_state));
    }

    private void onClickLevelName()
    {
        if (!isOwner)
            Toast.middle(FubenReadyStringTable.PICK_LEVEL_TIP);
        else if (!m_waitOpen)
            m_waitOpen = queryMpRaidData();
    }

    private void GoBattle()
    {
        if (LocalPlayer.account is not { } account || LocalPlayer.battle is not { } battle)
            return;
        if (!checkPlayerReady(account, battle))
            Toast.middle(FubenReadyStringTable.PLAYER_READY_TIP);
        else if (!m_waitLaunch)
            m_waitLaunch = queryMpRaidData();
    }
}
