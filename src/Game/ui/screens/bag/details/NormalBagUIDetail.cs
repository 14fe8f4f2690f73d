/*
 * Ties the worn slots, the skill bar, the quick-use bar and the role info into one page of the bag
 * screen, all fed from the hero in BagUIData. showImp fills the parts and opens the tabs, and
 * hideImp hides them again. In between, update refreshes the role info and both bars, while
 * updateUI refills the grids after items or skills have changed. These methods do nothing while
 * there is no hero, except hideImp, which needs none. A selected skill or item reaches its slot in
 * two steps: collectHighlightSlots finds the targets and trySendToTarget sends the request.
 */
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.BagUIData;

namespace game.ui.uidata.bag;

/// <summary>The hero with what it wears, its skill bar and its quick-use slots.</summary>
public sealed partial class NormalBagUIDetail : IBagUIDetail
{
    private readonly BagUIData m_uiData;
    private readonly WornSlots m_wornSlots;
    private readonly SkillBar m_skillBar;
    private readonly QuickUseBar m_quickUseBar;
    private readonly RoleInfo m_roleInfo;

    internal NormalBagUIDetail(BagUIData uiData, WornSlots wornSlots, TabSkill skillTab)
    {
        m_uiData = uiData;
        m_wornSlots = wornSlots;
        var go = uiData.Node.Need("Normal");
        // The skill bar has no tip display of its own here; it is given the one of the worn slots.
        m_skillBar = new SkillBar(uiData, go.Need("SkillSlots"), skillTab, wornSlots.showTip);
        m_quickUseBar = new QuickUseBar(uiData, go.Need("ItemQuickUse"));
        m_roleInfo = new RoleInfo(go.Need("RoleInfo"));
        var moqiTipAnchor = go.Need("RoleInfo/Moqi/Tips/Tips");
        // The hero is read at the click and not at construction, so the tip follows a change of
        // hero.
        go.OnClick("RoleInfo/Moqi", () =>
            BagUIUtils.showTip(Tip.Moqi, uiData.m_hero?.asHero().magicGas.gas, moqiTipAnchor.WorldPosition, uiData.m_hero));
    }

    /// <param name="type">The character tab to open.</param>
    public void showImp(byte type)
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        m_wornSlots.show(hero, onPressWorn, onDoubleClickWorn);
        setAppearance(true);
        m_skillBar.open(hero);
        update();
        openTabButtons(hero, (Tab)type);
        m_quickUseBar.setupItemQuickUseGrid(hero);
    }

    /// <summary>
    /// Worn slots were handed in from outside and aren't covered by setAppearance, so they are
    /// hidden separately.
    /// </summary>
    public void hideImp()
    {
        m_wornSlots.hide();
        setAppearance(false);
    }

    /// <summary>
    /// Leaves the bag grids and worn slots alone; these are refilled by updateUI, which in turn
    /// doesn't touch the role info.
    /// </summary>
    public void update()
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        m_roleInfo.setData(hero);
        m_skillBar.setupUISkillGrid(hero);
        m_quickUseBar.update();
    }

    public void updateUI()
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        m_uiData.setupGrids();
        m_wornSlots.setupEquipSlotGrid(hero);
        m_quickUseBar.setupItemQuickUseGrid(hero);
        m_skillBar.setupEquipSkillGrid(hero);
    }

    /// <summary>Marks the equipment slots that the item fits.</summary>
    public void setEquipSlotEffectsEnable(Item? item) => m_wornSlots.markSlotsFor(item);

    public void hideAllEquipSlotEffects() => m_wornSlots.markSlotsFor(null);

    /// <summary>Adds the slots that the selected skill or item can be sent to by a tap.</summary>
    public void collectHighlightSlots(IUISlot selected, List<IUISlot> highlights)
    {
        // A skill item from the bag can go to the quick-use slots, and an equipped skill to the
        // targets that the skill bar names. An empty slot gives null here, which isn't true, so it
        // adds nothing.
        if (selected is BagItemSlot bagSlot && bagSlot.getData()?.isType(ITEM_TYPE.IT_SKILL) == true)
            highlights.AddRange(m_quickUseBar.slots);
        else if (selected is EquipSkillSlot skillSlot && skillSlot.getData() is { } skill)
            highlights.AddRange(m_skillBar.getTargetsFor(skill));
    }

    /// <summary>Sends the selected skill or item to a lit slot; returns whether a request went out.</summary>
    public bool trySendToTarget(IUISlot? selected, IUISlot target) => (selected, target) switch
    {
        (EquipSkillSlot, UISkillSlot place) => m_skillBar.tryEquip(place.getPos()),
        (BagItemSlot item, UIItemQuickUseSlot place) => QuickUseBar.tryEquip(item.getData(), place.getPos()),
        _ => false,
    };

    private void setAppearance(bool active)
    {
        m_skillBar.setActive(active);
        m_quickUseBar.setActive(active);
        m_roleInfo.setActive(active);
    }

    private void openTabButtons(BattleUnit hero, Tab tab)
    {
        m_uiData.showTabButton(Tab.Attribute);
        // On a novice level the shoes flag alone decides, so even a fiend with the flag gets the
        // Skill tab. On other levels everyone but a fiend gets it.
        if (hero.getBattle().floor.isNoviceLevel() ? hero.hasFlag(TUTORIAL_FLAG.TF_EQUIP_SHOES) : !BattleUIUtils.isFiend(hero))
            m_uiData.showTabButton(Tab.Skill);
        if (hero.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS))
            m_uiData.showTabButton(Tab.Taoism);
        if (hero.hasFlag(TUTORIAL_FLAG.TF_SK7))
            m_uiData.showTabButton(Tab.Amulet);
        m_uiData.activeDetailTab = true;
        // Tapped last, after the buttons of the unlocked tabs have been shown.
        m_uiData.tapTab(tab);
    }

    /// <summary>
    /// A fiend gets a different hint from the take-off one, in line with onDoubleClickWorn, which
    /// ignores a fiend's double click.
    /// </summary>
    private void onPressWorn(Item? item) =>
        m_wornSlots.showTip(
            Tip.Equip, item, BattleUIUtils.isFiend(m_uiData.m_hero) ? TipsStringTable.Tip_Fiend : TipsStringTable.Tip_Takeoff);

    private void onDoubleClickWorn(Item item)
    {
        if (m_uiData.m_hero is { } hero && !BattleUIUtils.isFiend(hero))
            ItemGestures.takeOff(hero, item);
    }
}
