/*
 * Compares an amulet at its current level with the next one and requests the rise. The base class
 * fills the slot and calls updateUI, which derives everything from m_item and the level tables.
 * The costs and isOrderUp use m_item without a null check, so they may be read only once canRise
 * or an equal test has passed. The command is sent by onClickUp, after it has compared both costs
 * with the balances.
 */
using brav.vrk.amulet.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>Raises an amulet by a level, and shows its attributes before and after.</summary>
public sealed class AmuletUpLevelPanel : AmuletOperationPanel
{
    private static readonly Color s_normalColor = new Rgba(255, 156, 228);
    private static readonly Color s_redColor = new Rgba(206, 0, 0);

    public AmuletUpLevelPanel(Node go) : base(go, "bg/UpLevel/upLevelSlot/slot", ITEM_TYPE.IT_AMULET) =>
        go.OnClick("bg/Up_Button", onClickUp);

    private static AmuletLevelInfoReader levels => AmuletLevelInfoReader.getInstance();

    /// <summary>
    /// False for an empty slot as well as at the highest level.
    /// </summary>
    private bool canRise => m_item != null && getLevel(m_item) < levels.getMaxLevel();

    /// <summary>
    /// Looked up by the level that the amulet has now, not the one it will reach.
    /// </summary>
    private int expCost => levels.getAmuletUpUseExp(getLevel(m_item!));

    private int fragmentCost => levels.getAmuletUpUseFragment(getLevel(m_item!));

    /// <summary>A step to a new order leaves the rolled attribute as it is.</summary>
    private bool isOrderUp => getLevel(m_item!) % GlobalConfigReader.getInstance().amulet_orderup_levels == 0;

    public override void updateUI()
    {
        m_go.Need<Button>("bg/Up_Button").IsEnabled = canRise;
        m_go.Need("bg/UpLevel/curAttr/Desc").Active = m_item != null;
        // The preview and the costs make sense only if there is a next level, so they appear and
        // vanish together.
        m_go.Need("bg/UpLevel/nextAttr/Desc").Active = m_go.Need("bg/UpLevel/upLevelUse").Active = canRise;
        setText("bg/UpLevel/upLevelSlot/amuletName", m_item == null ? "" : $"{m_item.getInfo().name} Lv{getLevel(m_item)}");
        setText("bg/Up_Button/Label", getButtonText());
        if (m_item == null)
            return;
        showDesc("bg/UpLevel/curAttr/Desc/", m_item, isNext: false);
        // The texts of the next level are left as they were, since their nodes are hidden above.
        if (!canRise)
            return;
        showDesc("bg/UpLevel/nextAttr/Desc/", m_item, isNext: true);
        showCost("ExpUse", expCost, amulets?.amuletExp);
        showCost("FragmentUse", fragmentCost, amulets?.amuletFragment);
    }

    protected override void onPlaced(Item? item) => amulets?.upLevelSlotItem = item;

    private LangText getButtonText()
    {
        // Answers for an empty slot and the highest level first, because isOrderUp needs an item.
        if (!canRise)
            return m_item == null ? AmuletStringTable.UpLevel : AmuletStringTable.FullLevel;
        return isOrderUp ? AmuletStringTable.UpOrder : AmuletStringTable.UpLevel;
    }

    private void showDesc(string view, Item amulet, bool isNext)
    {
        var level = getLevel(amulet) + (isNext ? 1 : 0);
        setText(view + "Level", $" LV{level}");
        setText(view + "attrDesc", AmuletLevelAttrInfoReader.getInstance().getAttrDescByItemID(amulet.id, level));
        if (amulet.body.amulet.attrs is not [var attr, ..])
            return;
        var value = getValue(attr);
        // The growth is that of the target level and gives a range: a value of 20 that grows by 2
        // to 4 is shown as 22 to 24. It stays null for the current level and for a step to a new
        // order. If the order changes every 5 levels, going from 5 to 6 shows the plain value.
        var growth = isNext && !isOrderUp ? AmuletAttrInfoReader.getInstance().getAttrInfo((uint)level, attr.type) : null;
        var text = growth == null
            ? BagUIUtils.getAttrDesc(attr.type, value)
            : BagUIUtils.getAttrDesc(
                attr.type, value + growth.levenUpMinValue, 0, value + growth.levenUpMaxValue, 0, hasMax: true);
        setText(view + "affixDesc", text);
    }

    private void showCost(string name, int cost, int? balance)
    {
        var label = m_go.Need<Label>("bg/UpLevel/upLevelUse/" + name);
        label.Node.Active = cost != 0;
        label.Text = $"{cost}";
        // A balance equal to the cost is enough. Without an account the balance is null, the
        // comparison is false and the colour stays normal.
        label.Color = balance < cost ? s_redColor : s_normalColor;
    }

    private void onClickUp()
    {
        if (!canRise || amulets is not { } owned)
            return;
        // Experience is tested first, so a player who lacks both is told about experience only.
        if (owned.amuletExp < expCost)
            Toast.middle(AmuletStringTable.LackExp);
        else if (owned.amuletFragment < fragmentCost)
            Toast.middle(AmuletStringTable.LackFragment);
        else
            Requests.send(new AmuletUpLevelCommand(choose(m_item!)));
    }
}
