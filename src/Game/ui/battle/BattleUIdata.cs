using System.Numerics;
using brav.vrk.battle.logic.attribute.e;
using Engine;
using Engine.Stage;
using Engine.Widgets;
using game.ui.common;
using game.ui.common.joystick;
using game.ui.uidata.bag;
using game.ui.uidata.battle.team;
using game.ui.uidata.mall;

namespace game.ui.uidata.battle;

/// <summary>
/// The screen of every floor, the camp included. It composes the panels and refreshes them once a frame. It only reads
/// the battle: all input is sent as actions.
/// </summary>
public sealed partial class BattleUIdata : UIBaseData
{
    private const int ITEMQUICKUSESLOT_CNT = 5;

    private RoleInfo m_roleInfo;
    private RoleTips m_roleTips;
    private BossInfo m_bossInfo;
    private common.FloorInfo m_floorInfo;
    private CornerButtons m_corner;
    private RightSidebar m_rightSidebar;
    private JoyStickController m_joystickController;
    private Node m_itemQuickUseRoot;
    private ItemQuickUseButton[] m_itemQuickUseButtons;
    private BattlePickUIComponent m_battlePickUI;
    private BattleInfoTextPool m_battleInfoTextPool;
    private UIMiniMap m_miniMap;
    private TeamUI m_teamUI;
    private TeamVoiceComponent m_teamVoiceComponent;
    private FubenReadyComponent m_fubenReadyComponent;
    private FloorNotices m_floorNotices;
    private CallBoard m_callBoard;
    private Attention m_attention;
    private ScreenWarning m_screenWarning;
    private UIDamageStatistics m_damageStatistics;
    private Statistics m_statistics;
    private DebugLabels m_debugLabels;
    private LinkFunctions m_linkFunc;
    private LockBoard m_lockBoard;
    private AdvertisementComponent m_advertisement;
    private DirectGiftBtnComponent m_directGiftCom;
    private BattleGuides m_guides;
    private readonly CampPrompts m_prompts = new();

    /// <summary>The HUD is on. After every show it stays off until the hero has landed.</summary>
    private bool m_isUIActive;

    public BattlePickUIComponent getPickUI() => m_battlePickUI;

    public Statistics getStatistics() => m_statistics;

    public ScreenWarning getScreenWarning() => m_screenWarning;

    public JoyStickController getJoystickController() => m_joystickController;

    /// <summary>Converts a world position, raised by a height, to a position on this screen. Returns false when it is off screen.</summary>
    public bool calcUIPos(Vector3 pos, float height, out Vector3 uiPos) =>
        UIPanelUtils.WorldToPanelPosition(Camera.Main, m_mainPanel!, pos, height, out uiPos);

    /// <summary>Returns the bag button's position in the world.</summary>
    public Vector3 getBagIconPostion() => Node.Find("RightSidebar/Bag")?.WorldPosition ?? Vector3.Zero;

    /// <summary>Shows a floating text over a unit.</summary>
    public void ShowBattleInfoText(Handle handle, ReadOnlySpan<char> value, BattleInfoType type)
    {
        if (LocalPlayer.battle?.unitPool.findActiveObject(handle) is { } unit)
            m_battleInfoTextPool.show(unit, value, type);
    }

    /// <summary>Shows or hides the area in which a skill is cancelled.</summary>
    public void CastSkillView(bool enabled) => m_rightSidebar.showCancelArea(enabled);

    /// <summary>Shows or hides the developer's statistics.</summary>
    public void switchStatistics(bool onOff) => m_statistics.Node.Active = onOff;

    /// <summary>Shows or hides the panels that the current floor uses.</summary>
    public void setActive(bool active)
    {
        var battle = LocalPlayer.battle;
        var floor = active ? battle?.floor : null;
        var isInTeamRoom = floor?.isTeamRoom() == true;
        if (isInTeamRoom)
            m_fubenReadyComponent.initData(battle!);
        m_fubenReadyComponent.setActive(isInTeamRoom);
        m_linkFunc.setActive(floor?.isLobby() == true && !LocalPlayer.nerverEnterHole);
        m_miniMap.setAlpha(floor?.hasMiniMap() == true ? 1 : 0);
        m_teamVoiceComponent.SetActive(battle, active && battle?.perfromMapControl?.UseTeamVoice == true);
        m_corner.setActive(active);
        m_teamUI.setActive(active);
        m_floorNotices.setActive(active);
        setControlsActive(active);
        m_isUIActive = active;
    }

    /// <summary>Shows or hides the controls and panels. They are hidden while the hero is dead in a guild battle.</summary>
    public void setSkillButtonActive(bool active)
    {
        setControlsActive(active);
        m_floorInfo.setActive(active);
    }

    protected override void Initialize()
    {
        m_roleInfo = new(Node.Need("RoleInfo"));
        m_roleTips = new(Node.Need("RoleInfo"));
        m_bossInfo = new(Node.Need("BossInfo"));
        m_floorInfo = new(Node.Need("FloorInfo"));
        m_corner = new(Node.Need("FloorInfo/Corner"));
        m_rightSidebar = new(Node.Need("RightSidebar"));
        m_joystickController = Node.Need<JoyStickController>("Joystick");
        m_joystickController.sticks.setNeedCheckSensitivity(false);
        m_itemQuickUseRoot = Node.Need("ItemQuickUse");
        m_itemQuickUseButtons =
            m_itemQuickUseRoot.numbered("Grid/Slot", ITEMQUICKUSESLOT_CNT, slot => new ItemQuickUseButton(slot));
        m_battlePickUI = new(Node, this);
        m_battleInfoTextPool = new(Node.Need("BattleInfoTextPool"), this);
        m_miniMap = new(Node.Need("minimap"));
        m_teamUI = new(Node.Need("TeamInfo/TeamUI"));
        m_teamVoiceComponent = new(Node.Need("RightSidebar/TeamVoice"));
        m_fubenReadyComponent = new(Node.Need("FubenReady"));
        m_floorNotices = new(Node);
        m_callBoard = new(Node.Need("CallBoard"));
        m_attention = new(Node.Need("Attention"));
        m_screenWarning = new(Node.Need("ScreenWarning"));
        m_damageStatistics = new(Node.Need("DamageAnibg"));
        m_statistics = Node.Need<Statistics>("statistics");
        m_debugLabels = new(Node);
        m_linkFunc = new(Node.Need("LinkGroup"));
        m_lockBoard = new(Node.Need("LockBoard"));
        m_advertisement = new(Node.Need("Advertisement"));
        m_directGiftCom = new(Node.Need("FloorInfo/Corner/Chongzhi/DirectGift"));
        initializeSocial();
        registerEvents();
    }

    protected override void InitTutorial() => m_guides = new BattleGuides(Node, m_battlePickUI);

    protected override void ShowImp()
    {
        // True when the hero has just arrived. Cleared so that it doesn't apply again when an overlay closes.
        var isFirst = args is true;
        args = false;

        Touches.Several = true;
        if (isFirst)
        {
            m_prompts.expectSignIn();
            m_battleFriendUI.reset();
        }
        m_floorInfo.setActive(true);
        m_floorInfo.setData(playSplash: isFirst);
        m_miniMap.initData(LocalPlayer.battle);
        setActive(false);
        CastSkillView(false);
        m_battlePickUI.show();
        m_floorNotices.reset();
        m_damageStatistics.reset();
        m_debugLabels.reset();
        m_screenWarning.reset();
        m_attention.hide();
        m_corner.updateRewardMark();
        m_chatEntrance.setActive(false);
        m_guides.reset();
        BagUIUtils.hideTip();
        Run(mainLoop());
    }

    protected override void HideImp()
    {
        StopTasks();
        Touches.Several = false;
        m_expressionComponent.hide();
        m_chatComponent.hide();
        m_battlePickUI.hide();
        m_battleInfoTextPool.hideAll();
        m_bossInfo.reset();
        m_rightSidebar.hideButtons();
        LocalPlayer.battle?.skillPrepare?.reset();
    }

    private void setControlsActive(bool active)
    {
        m_joystickController.setActive(active);
        m_roleInfo.setActive(active);
        m_rightSidebar.setActive(active);
        foreach (var button in m_itemQuickUseButtons)
            button.setActive(active);
    }
}
