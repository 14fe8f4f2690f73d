using System.Numerics;
using Assets.Scripts.game.ui.uidata.selectPlayMode;
using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.logic.bopi.net;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.mall;
using game.ui.uidata.selectPlayMode.e;
using game.ui.uidata.team;
using game.ui.uidata.transport;

namespace game.ui.uidata.selectPlayMode;

/// <summary>
/// Asks at the camp's exit whether the hero goes out alone, in the classic mode or in a team. Once the hero may travel freely,
/// the choice of floors opens beside it and takes over the start button.
/// </summary>
public sealed partial class SelectPlayModeUIData : UIBaseData
{
    private const int UNLOCK_CLASSICAL_FLOOR = 5;
    private const int UNLOCK_TEAM_FLOOR = 15;
    private const int DEFAULT_SELECT_BY_FLOOR = 15;
    private const byte NORMAL = (byte)DIFFICULTY_TYPE.DT_NORMAL;

    private static readonly Vector3 BESIDE_TRANSPORT = new(-230, 0, 0);

    /// <summary>Indexed by <see cref="PlayMode"/>.</summary>
    private ModeInfo[] m_modeInfos;

    private Node m_start_go;
    private Label m_startLabel;
    private Label m_bopiCount_lbl;
    private Label m_bopiTips;
    private Params m_params;
    private PlayMode m_curType = PlayMode.Count;

    protected override void Initialize()
    {
        m_modeInfos =
        [
            bindCard(PlayMode.Alone, ModeInfo.ALWAYS),
            bindCard(PlayMode.Classical, UNLOCK_CLASSICAL_FLOOR),
            bindCard(PlayMode.Team, UNLOCK_TEAM_FLOOR),
        ];
        m_start_go = Node.OnClick("Startpoint/Start", clickStart);
        m_startLabel = m_start_go.Need<Label>("Label");
        m_bopiCount_lbl = Node.Need<Label>("Startpoint/bg/Label");
        m_bopiTips = Node.Need<Label>("Startpoint/bg/Tips");
        Node.OnClick("Startpoint/bg/bopidao", openKnifeShop);
        Node.OnClick("bg", doClose);
        Node.OnClick("Close", doClose);
        takeEvent<BoPiUpdateCountEvent>(_ => setupBoPiCount());
    }

    protected override void ShowImp()
    {
        m_params = args as Params? ?? new Params(Handle.INVALID, EnterHoleMode.EnterHole);
        if (LocalPlayer.battle is not { } battle || LocalPlayer.character is not { } character)
        {
            Run(closeNextFrame());
            return;
        }

        var showTransport = battle.unitPool.findActiveUnit(m_params.exitHandle) != null && canTravelFreely();
        if (showTransport)
            Run(openTransportUI());
        Node.LocalPosition = showTransport ? BESIDE_TRANSPORT : Vector3.Zero;
        m_start_go.Active = !showTransport;

        var maxFloor = character.charData.getClampedMaxFloor(NORMAL);
        foreach (var card in m_modeInfos)
            card.setUnlock(maxFloor);
        if (isHidden)
            chooseMode(GameDataCenter.getInstance().mode); // Only another screen has covered this one.
        if (m_curType == PlayMode.Count)
            chooseMode(maxFloor > DEFAULT_SELECT_BY_FLOOR ? PlayMode.Classical : PlayMode.Alone);
        setupBoPiCount();
        Requests.send(new GetBoPiDataCommand());
    }

    protected override void HideImp() => m_curType = PlayMode.Count;

    private static bool canTravelFreely()
    {
        var condition = TransportConditionInfoReader.getInstance().getConditionListByDifficult(NORMAL)[0].condition;
        return !condition.validate || LocalPlayer.hero?.conditionControl.checkCondition(condition) == true;
    }

    private static IEnumerator<Wait> openTransportUI()
    {
        yield return Wait.NextFrame;
        UIModule.getInstance().open(
            UIPaths.TRANSPORT, new TransportUIData.Param(TransportUIData.MODE.Single, difficulty: -1, floor: -1));
    }

    private static void openKnifeShop()
    {
        var shop = new ShoppingMallUIData.ShoppingMallUIDataParams();
        shop.setShop(GlobalConfigReader.getInstance().bopidao_shop_id);
        UIModule.getInstance().openOverlay(UIPaths.SHOPPING_MALL, shop);
    }

    private ModeInfo bindCard(PlayMode mode, int unlockCondition) =>
        new(Node.OnClick($"Grid/{mode}", () => chooseMode(mode)), unlockCondition);

    private void chooseMode(PlayMode mode)
    {
        if (mode == m_curType || !m_modeInfos[(int)mode].isUnlocked)
            return;
        GameDataCenter.getInstance().mode = m_curType = mode;
        m_startLabel.Text = SelectPlayStringTable.startText(mode);
        foreach (var (index, card) in m_modeInfos.Index())
            card.setHighLight(index == (int)mode);
        EventModule.raise<SelectPlayModeEvent>(e => e.type = mode);
    }

    private void setupBoPiCount()
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        var config = GlobalConfigReader.getInstance();
        m_bopiCount_lbl.Text = $"{SelectPlayStringTable.HuntKnifeResidueNumber}{hero.asHero().bopi.times}/{config.bopi_max_count}";
        m_bopiTips.Text = SelectPlayStringTable.EveryDayIncrease.format(config.bopi_recover_count);
    }

    private void clickStart()
    {
        GameDataCenter.getInstance().mode = m_curType;
        if (m_curType == PlayMode.Team)
        {
            Departure.openTeamRoom(TeamUIData.SOURCE.EXIT, NORMAL, floor: 0);
            return;
        }

        closeSelf();
        if (m_params.enterHoleMode == EnterHoleMode.EnterHole)
            Cmd_Frame.sendTriggerEvent(m_params.exitHandle, hasTeam: false);
        else
            Departure.startAt(NORMAL, floor: 1);
    }

    private void doClose()
    {
        UIModule.getInstance().close(UIPaths.TRANSPORT);
        closeSelf();
    }
}
