using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The piece that changes, with the entries of which the player chooses one.</summary>
internal sealed class TargetEquip : ReplaceSide
{
    private readonly ReplaceInfo[] m_infos;

    /// <summary>The types of the preset attributes, which a rolled attribute must not duplicate.</summary>
    private readonly List<int> m_replaceAttrList = [];
    private ReplaceInfo? m_selectedInfo;

    /// <param name="onSelect">Called when the player has chosen an entry.</param>
    public TargetEquip(Node go, Action onSelect) : base(go, pos: 0)
    {
        m_infos = [.. go.Need("InfoList").Children.Select(static row => new ReplaceInfo(row))];
        foreach (var info in m_infos)
            info.go.OnClick("", () =>
            {
                select(info);
                onSelect();
            });
    }

    /// <summary>The ids of the piece's listed entries and preset attributes.</summary>
    public IEnumerable<int> ownedIDs =>
        m_infos.Where(static info => info.go.Active).Select(static info => info.id).Concat(m_replaceAttrList);

    public int? selectedID => m_selectedInfo?.id;

    /// <summary>Returns -1 when no entry is chosen.</summary>
    public int getSelectInfoIndex() => Array.IndexOf(m_infos, m_selectedInfo);

    /// <summary>Shows a piece with no entry chosen. Returns false, and changes nothing, when it has no entries.</summary>
    public bool setData(Item item, ReplaceMode mode)
    {
        if (!checkHasEntries(item, mode))
            return false;
        var equip = item.body.equip;
        showPiece(item);
        showEntries(mode == ReplaceMode.Skill
            ? [.. equip.skillList.Select(ReplaceEntry.of)]
            : [.. equip.randomAttrList.Select(static attr => ReplaceEntry.of(attr))]);
        if (mode == ReplaceMode.Attribute)
            m_replaceAttrList.AddRange(equip.presetAttrList.Select(static attr => (int)attr.subItemAttr[0].type));
        return true;
    }

    public void resetData()
    {
        showPiece(null);
        showEntries([]);
    }

    /// <summary>Shows the new entry at once; the hero's item is updated a little later.</summary>
    public void replaceSuccess(Item item, int index, ReplaceEntry entry, ReplaceMode mode)
    {
        setData(item, mode);
        m_infos[index].setData(entry);
        UIParticle.playParticle(m_infos[index].go, UIParticle.Type.ACTIVE);
    }

    private void showEntries(List<ReplaceEntry> entries)
    {
        m_replaceAttrList.Clear();
        select(null);
        for (var i = 0; i < m_infos.Length; i++)
        {
            if (i < entries.Count)
                m_infos[i].setData(entries[i]);
            else
                m_infos[i].hide();
        }
    }

    private void select(ReplaceInfo? chosen)
    {
        m_selectedInfo = chosen;
        foreach (var info in m_infos)
            info.highLight(info == chosen);
    }

    private sealed class ReplaceInfo(Node row)
    {
        private static readonly Color SELECT = ItemUIUtils.hexToColor("5B5C60FF");
        private static readonly Color UNSELECT = ItemUIUtils.hexToColor("242529FF");

        private readonly Label m_label = row.Need<Label>("Label");
        private readonly Sprite m_bg = row.Need<Sprite>("Bg");
        private readonly Sprite m_mark = row.Need<Sprite>("Mark");

        public Node go => row;
        public int id { get; private set; }

        public void setData(ReplaceEntry entry)
        {
            id = entry.id;
            m_label.Text = entry.text;
            row.Active = true;
        }

        public void highLight(bool onOff)
        {
            m_bg.Color = onOff ? SELECT : UNSELECT;
            m_mark.Enabled = onOff;
        }

        public void hide()
        {
            UIParticle.playParticle(row, UIParticle.Type.IDLE);
            row.Active = false;
        }
    }
}
