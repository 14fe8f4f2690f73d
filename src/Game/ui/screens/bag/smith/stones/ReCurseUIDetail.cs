/*
 * Checks whether a nether stone fits a piece, shows the curse entries it will change, and compares
 * old and rolled entries afterwards. setData has to come first, since the checks and the shown
 * entries depend on the stone's config. The base class runs the checks when a piece is put in,
 * sends the roll command, and sends the confirm command once the player has chosen.
 */
using brav.vrk.item.command;
using Engine.Widgets;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Rerolls the curse entries of a purified piece.</summary>
public sealed class ReCurseUIDetail : StoneDetail
{
    private readonly Label m_srcAttr_lbl;
    private ItemInfo.BODY.NetherStone? m_curstStone;
    private string m_stoneUuid = "";

    public ReCurseUIDetail(BagUIData uiData) : base(uiData, "ReCurse") => m_srcAttr_lbl = m_go.Need<Label>("Info/Current/Desc");

    protected override string stoneUuid => m_stoneUuid;
    protected override LangText noStoneText => PurifyEquip_NoneStone;
    protected override bool bringsOffer => true;

    public void setData(Item stone)
    {
        m_curstStone = stone.getInfo().body.netherStone;
        m_stoneUuid = stone.getUuid();
    }

    /// <summary>
    /// The old side is the text that showContent last wrote, so it lists just the entries that the
    /// stone covers.
    /// </summary>
    public void showDoubleCheckPanel(List<EquipEntry> attrList) => m_dbPanel.show(m_srcAttr_lbl.Text, describe(attrList));

    public void finishCurseStone() => finish(refreshUI);

    protected override bool getPutResult(Item item)
    {
        if (m_curstStone is not { } stone)
            return refuse(noStoneText);
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Curse) || !checkQuality(item))
            return false;
        var entryCount = item.body.equip.curseEquipEntryList.Count;
        if (entryCount == 0)
            return refuse(PurifyEquip_TypeLimit);
        if (stone.curseClass != item.body.equip.curseClass)
            return refuse(PurifyEquip_CurseClassLimit);
        // With 2 entries, position 3 is refused, while 0 passes. This keeps the index in
        // showContent within the list.
        if (stone.slotPos.Any(position => position > entryCount))
            return refuse(PurifyEquip_CurseStoneLimit);
        return true;
    }

    protected override void showContent(Item item)
    {
        // Positions [1, 3] show entries[0] and entries[2]; an empty slotPos shows the whole list,
        // as 0 does.
        var entries = item.body.equip.curseEquipEntryList;

        // Positions count from 1; a single 0 means all entries.
        var rolled = m_curstStone!.slotPos is [not 0, ..] positions
            ? positions.Select(position => entries[position - 1])
            : entries;
        m_srcAttr_lbl.Text = describe(rolled);
    }

    protected override Command createRollCommand(Item stone, Item item) => new CurseStoneCommand(choose(stone), choose(item));

    protected override Command createConfirmCommand(bool isReplace) => new ReplaceCurseConfirm(isReplace);

    /// <summary>
    /// Entries without text are dropped so that they leave no blank lines.
    /// </summary>
    private static string describe(IEnumerable<EquipEntry> entries) =>
        string.Join('\n', entries.Select(BagUIUtils.getEquipEntryString).Where(static line => line != ""));
}
