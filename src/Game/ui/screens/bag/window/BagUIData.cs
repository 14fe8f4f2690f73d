using brav.audio;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.common;
using brav.vrk.item.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// The hero's bags, character tabs and money, beside one detail: the worn equipment, an altar, the warehouse, a shop or a
/// smith's operation. It is loaded before any battle exists, so <see cref="Initialize"/> must not touch the hero.
/// </summary>
public sealed partial class BagUIData : UIBaseData
{
    public const string FRAME = "Container/Rolebginfo_Bg/";
    public const string TABS = FRAME + "Tabs/";

    /// <summary>The altar, merchant, furnace or smith that the screen was opened at.</summary>
    public BattleUnit? m_altarUnit;
    public List<uint>? m_shopIDList;
    public OpenForgeType m_openForgeType;

    private Handle m_altarHandle;
    private Node m_money;
    private Node m_shade;
    private RequestLock m_lock;
    private OptGiftPanel m_optGiftPanel;
    private WaitingOfferPanel m_waitingOffer;
    private BagTutorial m_tutorial;

    public Battle? m_battle => LocalPlayer.battle;
    public BattleUnit? m_hero => LocalPlayer.hero;
    public BagItem m_bagItem { get; private set; }

    public int getCurrBagIndex() => m_bagItem.getCurrBagIndex();

    /// <summary>Finds a worn or carried item of the hero.</summary>
    public Item? getItem(string uuid) => m_hero?.equip.findItemByUuid(uuid) ?? m_hero?.asHero().bag.findItemByUuid(uuid);

    /// <summary>Shows a bag in the grid. Does nothing while the shade is up, which hides a result until its animation ends.</summary>
    public void setupBagItem(int bagIndex)
    {
        if (m_shade.Active)
            return;
        m_bagItem.setUpData(bagIndex);
        handleCheckWeaponGuideFlag();
    }

    /// <summary>Redraws the equipment tab, unless the shade is up.</summary>
    public void setupBagEquip()
    {
        if (!m_shade.Active && m_currTab == Tab.Equip)
            m_tabEquip.setUpData();
    }

    /// <summary>Redraws the equipment tab and the bag that is shown.</summary>
    public void setupGrids()
    {
        setupBagEquip();
        setupBagItem(getCurrBagIndex());
    }

    /// <summary>Covers the bag and the tabs while an operation's animation runs.</summary>
    public void lockRoleInfo() => m_shade.Active = true;

    public void unlockRoleInfo() => m_shade.Active = false;

    /// <summary>Blocks all input until an answer arrives, or until no request is left.</summary>
    public void setLock(bool isLock) => m_lock.setHeld(isLock);

    public void setMoneyActive(bool active) => m_money.Active = active;

    protected override void Initialize()
    {
        Node.OnClick(FRAME + "Close_Button", closeSelf);
        m_money = Node.Need(FRAME + "Money");
        m_shade = Node.Need(FRAME + "Shade");
        m_lock = new RequestLock(Node.Need("LockPanel"));
        m_optGiftPanel = new OptGiftPanel(Node.Need("OptGiftPanel"));
        m_waitingOffer = new WaitingOfferPanel(this);
        m_tutorial = new BagTutorial(this);
        m_bagItem = Node.Need<BagItem>(FRAME + "Bag");
        m_bagItem.init(m_bagItem.Node);

        createTabs();
        initializeSelection();
        createDetails();
        initializeAmulets();
        registerEvents();
    }

    protected override void ShowImp()
    {
        if (m_hero is not { } hero)
            return;
        var opening = args as BagUIDataParams? ?? new BagUIDataParams(DetailType.Normal);
        m_altarUnit = opening.eventUnit;
        m_shopIDList = opening.shopIDList;
        m_openForgeType = opening.openForgeType;
        m_altarHandle = m_altarUnit?.handle ?? Handle.INVALID;
        var tab = isHidden && m_currTab == Tab.Skill ? Tab.Skill : Tab.Attribute;

        m_bagItem.open(hero, draggable: true);
        resetLocalVars();
        setStage(opening.type, hero);
        BagTutorial.checkAmuletTutorialFlag(hero);
        m_equipTabBar.showUnlocked(hero);
        changeDetailType(opening.type, (byte)tab);
        updateUIDetail();
        setupBagItem(isHidden ? getCurrBagIndex() : 0);
        resetAmuletPanels(hero);
        setMoneyActive(true);
        askForOffer(hero);
        Run(update());
    }

    protected override void HideImp()
    {
        base.HideImp();
        if (m_hero is { } hero)
        {
            focusCamera(CameraType.Main, hero);
            if (m_currDetailType == DetailType.Normal)
                m_tabSkill.resetSkillDetails(hero);
        }
        m_bagItem.close();
        m_bin.hideCountPicker();
        m_optGiftPanel.onClose();
        currentDetail?.hideImp();
        m_lastDetailType = m_currDetailType = DetailType.Count;
        m_tutorial.hideTutorial();
    }

    private void askForOffer(BattleUnit hero)
    {
        m_waitingOffer.hide();
        if (hero.isInLobby() && hero.shouldSaveDB() && BattleSessionModule.getInstance().getSession().hasExtensions)
            Requests.send(new GetOfferCommand());
    }

    private void resetLocalVars()
    {
        unlockRoleInfo();
        resetTabs();
        clearPendingOperation();
        m_selectedSlot = null;
        m_bin.setActive(false);
    }

    /// <summary>Sets the camera, the sound and the tab bars for a detail.</summary>
    private void setStage(DetailType type, BattleUnit hero)
    {
        if (EquipTabBar.tabOf(type) is { } tab)
        {
            focusCamera(CameraType.Forge, m_altarUnit);
            selectEquipTab(tab);
            return;
        }
        showNormalTab();
        switch (type)
        {
            case DetailType.Normal:
                focusCamera(CameraType.Hero, hero);
                UISfxModule.getInstance().playByName("openBag");
                break;
            case DetailType.SoulAltar:
                focusCamera(CameraType.SoulAltar, m_altarUnit);
                UISfxModule.getInstance().playByName("openAltar");
                break;
            case DetailType.ReEquipAffix or DetailType.ReCurse:
                hideTab();
                break;
        }
    }

    private void focusCamera(CameraType type, BattleUnit? focus)
    {
        var cameras = m_battle?.getControl<CameraGroupControl>();
        cameras?.selectCamera(type);
        cameras?.locateTransform(focus?.pgoControl?.getGameObject());
    }
}
