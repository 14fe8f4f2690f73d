using Assets.Scripts.game.ui.uidata.raid.challenge;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.e;
using brav.vrk.rank;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.raid.challenge;

/// <summary>The challenges, which are fought alone or in a room of up to three.</summary>
public sealed class ChallengeUIData() : RaidLobbyScreen(DIFFICULTY_TYPE.DT_CHALLENGE)
{
    private const byte RAID_TYPE = (byte)DIFFICULTY_TYPE.DT_CHALLENGE;

    private ChallengeDetail m_detail;
    private Node m_mode_Tab;
    private Toggle m_mode_Single;
    private Toggle m_mode_Team;
    private Node m_enterSingle;
    private Node m_single;
    private bool m_singleMode;

    protected override BaseRaidDetail detail => m_detail;

    protected override void Initialize()
    {
        base.Initialize();
        m_detail = new ChallengeDetail(Node.Need("Mission/Detail"));
        m_mode_Tab = Node.Need("Mission/Tabs");
        m_mode_Single = m_mode_Tab.OnClick("Single", () => doChangeMode(singleMode: true)).Need<Toggle>();
        m_mode_Team = m_mode_Tab.OnClick("Team", () => doChangeMode(singleMode: false)).Need<Toggle>();
        m_enterSingle = Node.OnClick("Team/Lobby/EnterSingle", () => withSelectedRaid(enterSingle));
        m_single = Node.Need("Team/Single");
        m_single.OnClick("Quit", () => enterLobby(isFirst: false));
        m_single.OnClick("StartBattle", () => withSelectedRaid(raidID => rooms.createChallengeBattle(RAID_TYPE, raidID)));
        takeEvent<LevelRankBank.GetDataEvent>(e => m_detail.onRankingLoaded(e.checkPoint, e.data));
    }

    protected override void ShowImp()
    {
        m_singleMode = true;
        base.ShowImp();
    }

    protected override RaidDetailData[] getRaids() => rooms.getChallenges(m_singleMode);

    protected override void toastSearchFailure(int code) =>
        Toast.middle(code == SearchRoomEvent.NOT_OPEN
            ? ChallengeStringTable.ThatChallengeNoOpened
            : RoomStringTable.RoomInfoError);

    protected override void enterLobby(bool isFirst)
    {
        base.enterLobby(isFirst);
        m_single.Active = false;
        m_mode_Tab.Active = true;
        (m_singleMode ? m_mode_Single : m_mode_Team).Value = true;
        m_enterSingle.Active = m_singleMode;
        if (m_singleMode)
            lobby.hide();
    }

    protected override void showDetail(RaidDetailData raid)
    {
        base.showDetail(raid);
        m_mode_Tab.Active = m_enterSingle.Active = m_single.Active = false;
    }

    private void doChangeMode(bool singleMode)
    {
        m_singleMode = singleMode;
        enterLobby(isFirst: false);
    }

    private void enterSingle(uint raidID)
    {
        showDetail(rooms.getRaidDetailData(RAID_TYPE, raidID, singleMode: true)!);
        m_single.Active = true;
    }
}
