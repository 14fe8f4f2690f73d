using Assets.Scripts.game.ui.uidata.selectPlayMode;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.room.e;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.raid;
using game.ui.uidata.selectPlayMode.e;
using game.ui.uidata.team;

namespace game.ui.uidata.transport;

/// <summary>
/// The choice of difficulty and floor. Alone, the start button leaves for it; in a team room the owner's choices go to the
/// server, and the screen follows the room's updates.
/// </summary>
public sealed partial class TransportUIData : UIBaseData
{
    public enum MODE
    {
        Single,
        Team,
    }

    /// <summary>The argument that the screen is opened with. Difficulty and floor are a single player's earlier choice; -1 for none.</summary>
    public readonly record struct Param(MODE mode, int difficulty, int floor);

    private const int TRANSPORT_FLOOR_CNT = 7;
    private const byte NONE = 255;

    private static readonly Color UNSELECT = new Rgba(36, 37, 41);

    private TransportFloor[] m_floors;
    private GrowingRows<TransportDifficulty> m_difficulty;
    private TabRow m_typeRow;
    private DifficultyClassComponent m_popup;
    private FloorRankButton m_rank;
    private Label m_description;
    private Node m_emptyInfo;
    private Button m_start;
    private Label m_startLabel;
    private Color m_startColor;
    private Param m_param;
    private bool m_startActive = true;

    private static TransportConditionInfoReader conditions => TransportConditionInfoReader.getInstance();

    private static RoomDetailData? room => LocalPlayer.character?.challengeRoomControl.getRoomDetailData();

    private bool isTeamMode => m_param.mode == MODE.Team;

    protected override void Initialize()
    {
        var main = Node.Need("Info/mainPanel");
        m_floors = main.Need("Grid").numbered("floor", TRANSPORT_FLOOR_CNT, (entry, index) =>
            new TransportFloor(entry.OnClick("", () => onFloorSelected(index))));
        m_typeRow = new TabRow(main.Need("Title"));
        m_difficulty = new GrowingRows<TransportDifficulty>(
            main.Need("Title/Grid"), (button, _) => new TransportDifficulty(button, onSelectTransportType));
        m_popup = new DifficultyClassComponent(main.Need("DifficultyChoices"), selectDifficulty);
        m_description = main.Need<Label>("DifficultyDes");
        m_emptyInfo = main.Need("emptyInfo");
        m_rank = new FloorRankButton(this, Node.Need("Ranking_Button"));
        m_start = Node.OnClick("Start", onClickStart).Need<Button>();
        m_startLabel = Node.Need<Label>("Start/Label");
        m_startColor = m_start.NormalColor;
        takeEvent<SelectPlayModeEvent>(e => m_startLabel.Text = SelectPlayStringTable.startText(e.type));
        takeEvent<ChangeRoomDataEvent>(e => showChoice(e.difficult, e.floor));
        takeEvent<RoomFriendListVisibleChangedEvent>(e => setAlpha(e.visible ? 0 : 1));
    }

    protected override void ShowImp()
    {
        if (LocalPlayer.account is not { } account)
            return;
        m_param = (Param)args!;
        var top = MappingDifficultInfoReader.getInstance().getMappingDifficult(account.topDifficult);
        List<TransportTypeInfo> types = [.. TransportTypeInfoReader.getInstance().getInfoList().Where(type =>
            type.difficulty <= top && conditions.getInfoListByType((byte)type.id) != null)];
        m_difficulty.show(types, static (button, type) => button.setType((byte)type.id));
        if (m_difficulty.shown is [.., var best])
            m_typeRow.reposition(best.node);

        m_popup.hide();
        defaultSelect();
        setAlpha(1);
        m_startLabel.Text = SelectPlayStringTable.startText(GameDataCenter.getInstance().mode);
        m_start.Node.Active = !isTeamMode;
        m_rank.refresh();
    }

    protected override void HideImp()
    {
        // The choice is still there when a ranking or a shop uncovers the screen.
        args = m_param with { difficulty = m_selectedDifficulty, floor = (int)m_selectFloor };
        m_selectedType = NONE;
        m_selectedDifficulty = NONE;
        m_selectFloor = 0;
        m_description.Node.Active = false;
    }

    private void onClickStart()
    {
        var (difficulty, floor) = (m_selectedDifficulty, m_selectFloor);
        if (!m_startActive || floor == 0)
        {
            Toast.low(TransportStringTable.NOFLOOR, ToastLength.Long);
        }
        else if (GameDataCenter.getInstance().mode == PlayMode.Team)
        {
            closeSelf();
            Departure.openTeamRoom(TeamUIData.SOURCE.TRANSPORT, difficulty, floor);
        }
        else
        {
            Departure.startAt(difficulty, (int)floor);
        }
    }
}
