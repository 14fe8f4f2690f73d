/*
 * Decides which drawings the forge list may show, from the open tab, that tab's type strip, three
 * quality switches and a difficulty list. A change made by the player runs the callback, and the
 * owner then asks accepts about its drawings again. The quality switches are stored in the
 * preferences and read back by reset, while the tab, type and difficulty start afresh there. Tabs,
 * buttons and strips share one index, the number of the TabType.
 */
using brav.vrk.battle.logic.equip.etc;
using Engine;
using Engine.Widgets;
using static brav.setting.GameSetting;

namespace game.ui.uidata.bag;

/// <summary>The forge's tabs, type strips, quality switches and difficulty list.</summary>
internal sealed class DrawingFilters
{
    /// <summary>
    /// Zero is the stored value for a switch that is on, the reverse of the usual flag, so compare
    /// with these constants instead of testing for non-zero.
    /// </summary>
    private const int ON = 0;
    private const int OFF = 1;

    /// <summary>Indexed by <see cref="FilterOptionType"/>.</summary>
    private static readonly CharacterPref.Key[] s_preferenceKeys =
        [CharacterPref.DRAWING_SUIT_FLITER, CharacterPref.DRAWING_LEG_FLITER, CharacterPref.DRAWING_OTHER_FLITER];

    private readonly Action m_onChange;
    private readonly Toggle[] m_forgeEquipTabButtons;
    private readonly ForgeEquipTab[] m_forgeEquipTabs;
    private readonly Toggle[] m_fiterOptions;
    private readonly PopupList m_difficultFilter;
    private TabType m_currTabType;

    public DrawingFilters(Node go, Action onChange)
    {
        // The values come in ascending order, which lets (int)tab index both arrays below. The
        // names also build node paths, such as TabButton/TabB_Weapon and
        // FilterOptions/WeaponTypeGrid, so renaming a member breaks the lookup.
        var tabs = Enum.GetValues<TabType>();
        m_onChange = onChange;
        m_forgeEquipTabButtons =
            [.. tabs.Select(tab => go.OnClick($"TabButton/TabB_{tab}", () => changeTab(tab)).Need<Toggle>())];
        m_forgeEquipTabs = [.. tabs.Select(tab =>
            new ForgeEquipTab(go.Need($"FilterOptions/{tab}TypeGrid"), type => getTabTypeByEquipType(type) == tab, onChange))];
        m_fiterOptions =
        [
            .. s_preferenceKeys.Select((key, index) =>
                bindOption(go.Need<Toggle>($"FilterOptions/ButtonGrid/Filter ({index})"), key)),
        ];
        m_difficultFilter = go.Need<PopupList>("DifficultFilter");
        m_difficultFilter.Changed += _ => onChange();
    }

    public enum TabType
    {
        Weapon,
        Armour,
        Jewelry,
        Item,
    }

    private enum FilterOptionType
    {
        suit,
        legend,
        other,
    }

    /// <summary>Opens a tab with all its types and difficulties, and the qualities that the character chose last.</summary>
    public void reset(TabType tab)
    {
        for (var i = 0; i < m_fiterOptions.Length; i++)
            m_fiterOptions[i].SetSilently(Preferences.GetInt(s_preferenceKeys[i]) == ON);
        m_difficultFilter.Items =
            [.. DifficultFilterInfoReader.getInstance().getAllItem().Values.Select(static row => row.name.getText() ?? "")];
        m_difficultFilter.Value = m_difficultFilter.Items.FirstOrDefault("");
        // Comes last because openTab runs the callback, which filters with the switches and the
        // difficulty set above.
        openTab(tab);
    }

    public bool accepts(ForgeEquipData drawing)
    {
        var strip = m_forgeEquipTabs[(int)m_currTabType];
        // The strip for items other than equipment skips the quality and difficulty checks.
        return strip.accepts(drawing) && (!strip.isEquip() || (checkFilterOptions(drawing) && checkDifficultFilter(drawing)));
    }

    /// <summary>
    /// Never returns Item, so that tab's strip gets no types and counts as the one for other items.
    /// A type outside the three groups gives null and lands in no strip.
    /// </summary>
    private static TabType? getTabTypeByEquipType(EQUIP_TYPE type) => ItemReader.getInstance() switch
    {
        var items when items.isWeapon(type) => TabType.Weapon,
        var items when items.isArmor(type) => TabType.Armour,
        var items when items.isJewelry(type) => TabType.Jewelry,
        _ => null,
    };

    private Toggle bindOption(Toggle option, CharacterPref.Key key)
    {
        option.Changed += _ =>
        {
            Preferences.Set(key, option.Value ? ON : OFF);
            m_onChange();
        };
        return option;
    }

    private void changeTab(TabType tab)
    {
        // Tapping the open tab again keeps its chosen type, which openTab would set back to the
        // first button.
        if (tab != m_currTabType)
            openTab(tab);
    }

    private void openTab(TabType tab)
    {
        foreach (var strip in m_forgeEquipTabs)
            strip.close();
        // Must be set before the callback runs, because accepts picks the strip by it.
        m_currTabType = tab;
        m_forgeEquipTabButtons[(int)tab].Value = true;
        m_forgeEquipTabs[(int)tab].open();
        m_onChange();
    }

    private bool checkFilterOptions(ForgeEquipData drawing)
    {
        // Qualities other than suit and legend share the third switch.
        var option = (ITEM_QUALITY_TYPE)drawing.quality switch
        {
            ITEM_QUALITY_TYPE.SUIT => FilterOptionType.suit,
            ITEM_QUALITY_TYPE.LGD => FilterOptionType.legend,
            _ => FilterOptionType.other,
        };
        return m_fiterOptions[(int)option].Value;
    }

    /// <summary>A difficulty filter type is a 1-based position in the list. The first entry accepts every drawing.</summary>
    private bool checkDifficultFilter(ForgeEquipData drawing)
    {
        // The third entry has index 2 and gives 3, which matches drawings of filter type 3. A text
        // that isn't in the list gives -1 + 1 = 0, and of two entries with equal text the first
        // one counts.
        var position = m_difficultFilter.Items.IndexOf(m_difficultFilter.Value) + 1;
        return position == 1 || position == drawing.difficultFilterType;
    }
}
