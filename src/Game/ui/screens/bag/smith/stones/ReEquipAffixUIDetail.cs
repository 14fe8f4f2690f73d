/*
 * Checks an affix stone against a piece, previews the result and handles the answers to the roll.
 * setData stores the stone, getPutResult admits a piece, and showContent fills the current and new
 * sides. A regular stone is done after one answer. A random one takes two: the first leaves the
 * choice open in the double-check panel, and the second, after the player has chosen, ends the
 * process.
 */
using brav.vrk.item.command;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Gives a piece another affix: a fixed one at once, or a random one that the player may decline.</summary>
public sealed class ReEquipAffixUIDetail : StoneDetail
{
    private const byte FIRST_AFFIX = 0;

    private readonly AffixInfo m_curAffix;
    private readonly AffixInfo m_newAffix;
    private readonly AffixInfo m_keptAffix;
    private readonly AffixInfo m_rolledAffix;
    private readonly Node m_curNoAffix_go;
    private readonly Node m_newRandomAffix_go;
    private readonly Widget m_helpRandomAffixs;
    private readonly Label m_rate_lbl;
    private readonly Node m_guide_go;
    private AffixStoneData? m_data;

    public ReEquipAffixUIDetail(BagUIData uiData) : base(uiData, "ReIntensifyEquip")
    {
        m_curAffix = new AffixInfo(m_go.Need("Info/Current"));
        m_newAffix = new AffixInfo(m_go.Need("Info/New"));
        m_keptAffix = new AffixInfo(m_dbPanel.current);
        m_rolledAffix = new AffixInfo(m_dbPanel.rolled);
        m_curNoAffix_go = m_go.Need("Info/Current/NoAffix");
        m_newRandomAffix_go = m_go.Need("Info/New/RandomAffix");
        // The clicked widget is kept because showAffixsTip places the tip by its width.
        m_helpRandomAffixs = m_newRandomAffix_go.OnClick("help", showAffixsTip).Need<Widget>();
        m_rate_lbl = m_go.Need<Label>("Info/Rate");
        m_guide_go = m_go.Need("Guide");
        m_go.OnClick("Help", () => m_guide_go.Active = true);
        m_guide_go.OnClick("Steps/xilianGuide1", () => m_guide_go.Active = false);
    }

    protected override string stoneUuid => m_data?.itemUuid ?? "";
    protected override LangText noStoneText => ReAffix_NoneStone;
    protected override bool bringsOffer => !isRegular;

    /// <summary>
    /// Without a stone this is false, so bringsOffer is then true.
    /// </summary>
    private bool isRegular => m_data?.type == AffixStoneType.regular;

    public void setData(Item stone)
    {
        // An item of another type leaves the stored stone unchanged.
        if (stone.isType(ITEM_TYPE.IT_AFFIXSTONE))
            m_data = new AffixStoneData(stone.getInfo().body.affixStone, stone.getUuid());
    }

    public void showDoubleCheckPanel(uint affixID, EquipEntry entry)
    {
        // Both sides of the panel are described in terms of the piece in the slot, so nothing
        // opens without one.
        if (piece is not { } item)
            return;
        if (item.getAffix() is { } affix)
            m_keptAffix.setData(affix, item, affix.level);
        else
            m_keptAffix.setTexts("-", "--");
        m_rolledAffix.setRolled(affixID, entry, item);
        m_dbPanel.setActive(true);
    }

    /// <param name="checkRandom">True for the answer to the stone itself, false for the answer to the player's choice.</param>
    public void finishAffixStone(int code, bool success, bool checkRandom)
    {
        // An error code outranks the success flag. A regular stone then finishes whatever
        // checkRandom says, and the slot is reset after the effect. For a random stone, success
        // with checkRandom true does nothing here, because the player has yet to choose; the later
        // answer with false plays the effect and refreshes the same piece.
        if (code != 0)
            Toast.low(ReAffix_AffixStoneError);
        else if (!success)
            Toast.low(ReAffix_AffixStoneFailed);
        else if (isRegular)
            finish(resetData);
        else if (!checkRandom)
            finish(refreshUI);
    }

    protected override void resetData()
    {
        // This also runs when a piece is refused, so the title goes back to the stone's name.
        base.resetData();
        m_guide_go.Active = false;
        m_title.Text = m_data?.titleName;
    }

    protected override bool getPutResult(Item item)
    {
        if (m_data == null)
            return refuse(noStoneText);
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.ReAffix) || !checkQuality(item))
            return false;
        // A piece without a generation rule or affix group is turned down with no toast from here.
        // The group is needed next, as findObstacle compares the stone with its affixes.
        if (findAffixGroup(item) is not { } group)
            return false;
        if (m_data.findObstacle(item, group.items) is { } obstacle)
            return refuse(obstacle);
        return true;
    }

    protected override void showContent(Item item)
    {
        var affix = item.getAffix();
        // A configured rate of 3000 shows as 30%.
        m_rate_lbl.Text = $"{m_data!.rate}%";
        m_curNoAffix_go.Active = affix == null;
        if (affix != null)
            m_curAffix.setData(affix, item, affix.level);
        else
            m_curAffix.setTexts("", "");

        // Only a regular stone has an affix to preview; for the others the texts are emptied and
        // the node with the help button shows instead.
        m_newRandomAffix_go.Active = !isRegular;
        if (isRegular)
            m_newAffix.setPreview(m_data.affixID, item);
        else
            m_newAffix.setTexts("", "");
    }

    protected override Command createRollCommand(Item stone, Item item) => new AffixStoneCommand(choose(stone), choose(item), FIRST_AFFIX);

    protected override Command createConfirmCommand(bool isReplace) => new ReplaceAffixConfirm(isReplace);

    /// <summary>
    /// Takes two lookups: the piece's generateID leads to a rule, and the rule's affixGroupID to
    /// the group. Null if either is missing.
    /// </summary>
    private static AffixGroupInfo? findAffixGroup(Item item) =>
        EquipGeneraterRuleReader.getInstance().getItem((uint)item.body.equip.generateID) is { } rule
            ? AffixGroupReader.getInstance().getItem(rule.affixGroupID)
            : null;

    private void showAffixsTip()
    {
        if (piece is not { } item || findAffixGroup(item) is not { } group)
            return;
        // Half the width is an offset from the node's own position: a width of 40 gives x = 20
        // before the conversion to world space.
        var rightEdge = m_helpRandomAffixs.Node.ToWorld(new(m_helpRandomAffixs.Width / 2, 0, 0));
        BagUIUtils.showTip(Tip.AffixList, group, rightEdge);
    }
}
