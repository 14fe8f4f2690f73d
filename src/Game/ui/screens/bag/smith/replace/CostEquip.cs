using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The piece that is consumed, with the chance of each entry to replace the selected one.</summary>
internal sealed class CostEquip(Node go) : ReplaceSide(go, pos: 1)
{
    private const float HALF_RATE = 0.5f;
    private const float NORMAL_RATE = 1;
    private const float DOUBLE_RATE = 2;

    private readonly CostInfo[] m_infos = [.. go.Need("InfoList").Children.Select(static row => new CostInfo(row))];
    private readonly Label m_extraDetail_lbl = go.Need<Label>("ExtraDetail");
    private List<ReplaceEntry> m_entries = [];
    private int m_total_Percent;

    /// <summary>Whether any entry can replace the selected one.</summary>
    public bool hasChance { get; private set; }

    /// <summary>Shows the entries as they would be on the target. Does nothing for a piece without entries.</summary>
    public void setData(Item item, ReplaceMode mode, Item target)
    {
        if (ReplaceRateInfoReader.getInstance().getItem(item.getGenerateInfo().quality) is not { } rates)
            return;
        if (!checkHasEntries(item, mode))
            return;
        var isTwoHanded = ItemReader.getInstance().isTwoHandWeapon(target);
        var rate = getAttrChangeRate(ItemReader.getInstance().isTwoHandWeapon(item), isTwoHanded);
        var entries = mode == ReplaceMode.Skill
            ? item.body.equip.skillList.Select(ReplaceEntry.of)
            : item.body.equip.randomAttrList.Select(attr => ReplaceEntry.of(attr, target.body.equip.level, isTwoHanded, rate));
        m_total_Percent = mode == ReplaceMode.Skill ? rates.replaceSkillRate : rates.replaceAttrRate;
        show(item, entries, rate);
    }

    /// <param name="showHint">Whether to ask for a piece, which makes sense only once there is a target.</param>
    public void resetData(bool showHint)
    {
        show(null, [], NORMAL_RATE);
        setDefaultActive(showHint);
    }

    public void setDefaultActive(bool active) => m_default.Active = active && slot.isEmpty;

    /// <summary>Splits the total chance among all entries. One that duplicates another entry of the target shows 0%.</summary>
    /// <param name="selectedID">Null hides the chances.</param>
    public void updateInfoList(IEnumerable<int> ownedIDs, int? selectedID)
    {
        hasChance = false;
        for (var i = 0; i < m_infos.Length; i++)
        {
            m_infos[i].setActive(i < m_entries.Count);
            if (i >= m_entries.Count)
                continue;
            var entry = m_entries[i];
            var isEffected = selectedID != null && (entry.id == selectedID || !ownedIDs.Contains(entry.id));
            var percent = isEffected ? m_total_Percent / m_entries.Count : 0;
            hasChance |= percent > 0;
            m_infos[i].setData(entry.text, selectedID == null ? "" : $"{percent}%", isEffected);
        }
    }

    private static float getAttrChangeRate(bool fromTwoHands, bool toTwoHands) => (fromTwoHands, toTwoHands) switch
    {
        (false, true) => DOUBLE_RATE,
        (true, false) => HALF_RATE,
        _ => NORMAL_RATE,
    };

    private void show(Item? item, IEnumerable<ReplaceEntry> entries, float rate)
    {
        m_entries = [.. entries.Take(m_infos.Length)];
        showPiece(item);
        updateInfoList([], selectedID: null);
        m_extraDetail_lbl.Text = rate switch
        {
            DOUBLE_RATE => BagStringTable.ReplaceEquipUIDetail_OneHandToTwoHand.getText(),
            HALF_RATE => BagStringTable.ReplaceEquipUIDetail_TwoHandToOneHand.getText(),
            _ => "",
        };
    }

    private sealed class CostInfo(Node row)
    {
        private static readonly Color EFFECT = ItemUIUtils.hexToColor("94FFD2FF");
        private static readonly Color UNEFFECT = ItemUIUtils.hexToColor("8A8A8AFF");

        private readonly Label m_label = row.Need<Label>("Label");
        private readonly Label m_percent = row.Need<Label>("Percent");

        public void setActive(bool active) => row.Active = active;

        public void setData(string text, string percent, bool isEffected)
        {
            m_label.Text = text;
            m_percent.Text = percent;
            m_label.Color = m_percent.Color = isEffected ? EFFECT : UNEFFECT;
        }
    }
}
