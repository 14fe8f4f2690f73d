using brav.audio;
using brav.conf;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

public sealed partial class BagUIData
{
    /// <summary>The character tabs; <see cref="Count"/> is none.</summary>
    public enum Tab
    {
        Attribute,
        Skill,
        Taoism,
        Equip,
        Amulet,
        Count,
    }

    private static readonly string[] s_tabButtonNames =
        ["TabB_Roleinfo", "TabB_Skillinfo", "TabB_Taoisminfo", "TabB_Equip", "TabB_Amulet"];

    /// <summary>Whether a tap on a character tab also switches to the detail that goes with it.</summary>
    public bool activeDetailTab = true;

    private IUITab[] m_tabs;
    private Toggle[] m_tabButtons;
    private Sprite[] m_tabIsNew;
    private Grid m_tabBar;
    private EquipTabBar m_equipTabBar;
    private TabTaoism m_tabTaoism;
    private TabEquip m_tabEquip;
    private TabAmulet m_tabAmulet;
    private TabWeapon m_tabWeapon;

    public TabSkill m_tabSkill { get; private set; }

    public Tab m_currTab { get; private set; } = Tab.Count;

    private IUITab? currentTab => m_currTab == Tab.Count ? null : m_tabs[(int)m_currTab];

    public Node getTabButton(Tab tab) => m_tabButtons[(int)tab].Node;

    /// <summary>Shows a tab's button; each opening of the screen starts with none.</summary>
    public void showTabButton(Tab tab)
    {
        getTabButton(tab).Active = true;
        m_tabBar.Reposition();
    }

    /// <summary>For a detail that stays while the player switches tabs: shows their buttons and opens one.</summary>
    public void openTabs(Tab selected, params ReadOnlySpan<Tab> others)
    {
        showTabButton(selected);
        foreach (var tab in others)
            showTabButton(tab);
        activeDetailTab = false;
        tapTab(selected);
    }

    public void tapTab(Tab tab)
    {
        if (tab == m_currTab || m_hero is not { } hero)
            return;
        if (currentTab is { } previous)
        {
            previous.close();
            hideAllTips();
        }
        m_tabButtons[(int)tab].Value = true;
        m_tabs[(int)tab].setUnit(hero);
        m_tabs[(int)tab].open();
        m_bagItem.Node.Active = tab is not (Tab.Taoism or Tab.Amulet);
        m_currTab = tab;
        setTutorialDirty();
    }

    public void showNormalTab() => showTabBars(character: true, equipment: false);

    public void hideTab() => showTabBars(character: false, equipment: false);

    public void selectEquipTab(EquipTab tab)
    {
        showTabBars(character: false, equipment: true);
        m_equipTabBar.select(tab);
    }

    public void setTutorialDirty() => m_tutorial.setTutorialDirty();

    private void createTabs()
    {
        var tabAttr = new TabAttr(Node.Need(TABS + "Attr"), showAttributeTips);
        tabAttr.setGuideFinishListener(handleCheckWeaponGuideFlag);
        m_tabSkill = new TabSkill(Node.Need(TABS + "Skill"));
        m_tabTaoism = new TabTaoism(Node.Need(TABS + "TaoismCompass"));
        m_tabEquip = new TabEquip(Node.Need(TABS + "Equip"));
        m_tabAmulet = new TabAmulet(Node.Need(TABS + "Amulet"));
        m_tabs = [tabAttr, m_tabSkill, m_tabTaoism, m_tabEquip, m_tabAmulet];
        m_tabWeapon = new TabWeapon(Node.Need(TABS + "WeaponWeakGuide"));

        m_tabBar = Node.Need<Grid>(FRAME + "TabButton");
        m_tabButtons =
            [.. s_tabButtonNames.Select((name, tab) => m_tabBar.Node.OnClick(name, () => onClickTab((Tab)tab)).Need<Toggle>())];
        m_tabIsNew = [.. m_tabButtons.Select(button => button.Node.Need<Sprite>("isNew"))];
        m_equipTabBar = new EquipTabBar(Node.Need(FRAME + "TabButton_equip"), onClickEquipTab);
    }

    private void resetTabs()
    {
        foreach (var tab in m_tabs)
            tab.reset();
        currentTab?.close();
        m_currTab = Tab.Count;
        foreach (var button in m_tabButtons)
            button.Value = button.Node.Active = false;
        m_tabWeapon.setGuideActive(false);
    }

    private void showTabBars(bool character, bool equipment)
    {
        m_tabBar.Node.Active = character;
        m_equipTabBar.setActive(equipment);
    }

    private void onClickTab(Tab tab)
    {
        UISfxModule.getInstance().playByName("changeBagTab");
        tapTab(tab);
        if (!activeDetailTab)
            return;
        setMoneyActive(tab != Tab.Taoism);
        if (m_hero is not { } hero || !hero.isInLobby())
            return;
        changeDetailType(tab == Tab.Amulet ? DetailType.Amulet : DetailType.Normal, (byte)m_currTab);
        showAmuletGuide();
    }

    private void onClickEquipTab(DetailType detail)
    {
        UISfxModule.getInstance().playByName("changeBagTab");
        // Without a last detail, the forge opens afresh.
        m_lastDetailType = DetailType.Count;
        changeDetailType(detail, 0);
    }

    /// <summary>Points at the first weapon in the bag, once the player has seen the attribute guide.</summary>
    private void handleCheckWeaponGuideFlag()
    {
        // Updated first, so that wearing the last weapon marks the hint as seen instead of only hiding it.
        m_tabWeapon.update();
        if (m_currDetailType != DetailType.Normal || m_hero is not { } hero
            || !Config.hasGuided(GuideFlag.BAG_GUIDE_ATTR) || Config.hasGuided(GuideFlag.BAG_GUIDE_WEAPON))
            return;
        m_tabWeapon.setUnit(hero);
        var pos = hero.asHero().bag.getMainWeaponSlotPosInBag(getCurrBagIndex());
        if (pos is >= 0 and < BagItem.ITEM_LST_CNT)
            m_tabWeapon.clickBag(m_bagItem.getItemSlot(pos).getPosition());
        else
            m_tabWeapon.setGuideActive(false);
    }
}
