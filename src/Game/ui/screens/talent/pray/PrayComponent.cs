using System.Numerics;
using brav.vrk.item;
using brav.vrk.talent;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using static game.ui.uidata.talent.TalentUIData;

namespace game.ui.uidata.talent;

/// <summary>The panel where the player gives up equipment or stones for talent points.</summary>
internal sealed partial class PrayComponent
{
    /// <summary>How faintly the empty slot shows the equipment that a special prayer is for.</summary>
    private const float PLACEHOLDER_ALPHA = 0.35f;

    private readonly Node m_trans;
    private readonly FUITexture m_bg1;
    private readonly PraySlot m_slot;
    private readonly Button m_prayButton_btn;
    private readonly Label m_prayButton_label;
    private readonly Label m_name_lbl;
    private readonly Node m_tipPosL;
    private readonly Node m_tipPosR;
    private readonly PrayGrid m_grid;
    private readonly PrayEquipComponent m_prayEquipComponent;
    private readonly PrayCommitTip m_prayCommitTip;
    private readonly VrkHelpBox m_helpbox;
    private readonly RequestLock m_request = new();

    /// <summary>The tree of a special prayer; null in a common one.</summary>
    private TalentTabData? m_talentData;

    private PrayItemData? m_dragData;

    /// <summary>What lies in the slot.</summary>
    private PrayItemData? m_itemData;

    /// <summary>Identifies it, because the hero's item objects are reused when items move or change.</summary>
    private ChosenItem? m_chosen;

    private bool m_isPlayingEffect;

    public PrayComponent(Node root)
    {
        m_trans = root;
        m_bg1 = root.Need<FUITexture>("bg1/qifu_icon");
        m_tipPosL = root.Need("bg1/TipPos");
        m_tipPosR = root.Need("bg2/TipPos");
        m_name_lbl = root.Need<Label>("TalentTitle/Label");
        m_prayButton_btn = root.OnClick("bg1/PrayButton", onPray).Need<Button>();
        m_prayButton_label = root.Need<Label>("bg1/PrayButton/Label");
        m_prayEquipComponent = new PrayEquipComponent(root.Need("Tabs"), handleSelectEquip);
        m_prayCommitTip = new PrayCommitTip(root.Need("Tip"));
        m_helpbox = new VrkHelpBox(root.Need("Guide"));
        m_grid = new PrayGrid(root.Need("bg2"), () => isLocked) { onTabChanged = showTabPicture };
        Array.ForEach(m_grid.cells, bindCell);
        m_slot = new PraySlot(0, root.Need("bg1/PraySlot"))
        {
            onClick = _ => onContainerClick(),
            onDoubleClick = _ => onContainerDoubleClick(),
            onDropItem = (_, _) => onDragDropSlot(),
        };
        root.OnClick("Close_Button", close);
        root.OnClick("Help", m_helpbox.toggle);
        root.OnClick("TalentTitle/help", onShowTips);
    }

    /// <summary>Shows or hides what the panel takes the place of.</summary>
    public required Action<bool> showButton { get; init; }

    /// <summary>Flies an effect from a place to the tree of an item, and returns its seconds.</summary>
    public required Func<uint, Vector3, float> moveToTreeEffect { get; init; }

    public required Action updateTalentCount { get; init; }

    public required Action dragEnd { get; init; }

    /// <summary>Holds from a prayer's request to the end of its effects.</summary>
    public bool isLocked => m_request.isHeld || m_isPlayingEffect;

    private static bool isTutorial => !LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_PRAY);

    public bool isActive() => m_trans.Active;

    public void show(TalentTabData? tree, PrayType type)
    {
        reset();
        m_talentData = type == PrayType.Special ? tree : null;
        m_trans.Active = true;
        m_trans.Need("bg").Active = m_trans.Need("TalentTitle").Active = m_talentData != null;
        m_name_lbl.Text = m_talentData?.getInfo().name.getText();
        m_prayEquipComponent.setData(m_talentData);
        m_grid.open(loadData(), m_talentData?.treeID ?? 0);
        putIntoSlot(null);
    }

    /// <summary>Forgets a prayer that was under way.</summary>
    public void reset()
    {
        m_request.release();
        m_isPlayingEffect = false;
        m_itemData = null;
        m_dragData = null;
        m_prayCommitTip.hide();
    }

    public void close()
    {
        if (!isActive() || isLocked)
            return;
        m_trans.Active = false;
        m_helpbox.setActive(false);
        BagUIUtils.hideTip();
        showButton(true);
    }

    /// <summary>Updates the slot and the lock marks after an item was locked or unlocked in its tip.</summary>
    public void finishLock(string uuid, bool isItemLocked)
    {
        BagUIUtils.hideTip();
        if (m_itemData?.item.getUuid() == uuid)
            onContainerDoubleClick();
        foreach (PrayGrid.ItemUI cell in m_grid.cells.Where(cell => cell.data?.item.getUuid() == uuid))
            cell.setLock(isItemLocked);
    }

    /// <summary>After a refusal, replaces the tutorial's offering by the player's own.</summary>
    public void endTutorial()
    {
        if (isActive() && !m_isPlayingEffect)
            show(tree: null, PrayType.Common);
    }

    /// <summary>Reads the offerings again, because the server replaces an item when it changes, for example by a lock.</summary>
    public void reloadItems()
    {
        if (isActive() && !isLocked && !isTutorial)
            m_grid.setItems(loadData());
    }

    private static void showTip(PrayItemData entry, Node anchor) =>
        BagUIUtils.showItemTip(entry.item, anchor.WorldPosition, LocalPlayer.hero);

    private static bool checkLimit(PrayItemData entry) => entry.isEquip && PrayControl.isTooGrown(entry.item);

    private static string getLimitText()
    {
        byte level = AffixLevelUpReader.getInstance().getLevelByExp(
            (uint)GlobalConfigReader.getInstance().inheritEquip_limit_Exp);
        return PrayStringTable.TooGrown.format(AffixLevelQualityReader.getInstance().getQualityNameByLevel(level));
    }

    private List<PrayItemData> loadData() =>
        isTutorial ? [PrayOfferings.createGuideItem()] : PrayOfferings.list(withTreeStones: m_talentData != null);

    private void bindCell(PrayGrid.ItemUI cell)
    {
        Listener listener = Listener.Of(cell.icon);
        listener.Clicked = _ => showTip(cell.data!, m_tipPosL);
        listener.DoubleClicked = _ =>
        {
            onSelectData(cell.data);
            dragEnd();
        };
        VRKUIDragDropItem dragItem = cell.icon.Need<VRKUIDragDropItem>();
        dragItem.onDragDropEndDel = _ => dragEnd();
        dragItem.onDragDropStartDel = () =>
        {
            BagUIUtils.hideTip();
            m_dragData = cell.data;
        };
    }

    private void onShowTips() => BagUIUtils.showTip(Tip.TalentTree, m_talentData, m_trans.Need("TipPos").WorldPosition);

    private void showTabPicture(PrayGrid.TabType tab)
    {
        if (PrayTypeReader.getInstance().getItem((uint)tab + 1)?.bgPath is { Length: > 0 } picture)
            m_bg1.assetPath = picture;
    }

    private void onDragDropSlot()
    {
        onSelectData(m_dragData);
        m_dragData = null;
    }

    private void onSelectData(PrayItemData? entry)
    {
        if (entry == null || isLocked || (m_talentData != null && m_prayEquipComponent.selected == null))
            return;
        if (!fitsSelectedEquipment(entry))
            Toast.middle(PrayStringTable.ItemTypeError);
        else if (!entry.isEquip || BagUIUtils.checkItemAbandon(entry.item, ItemAbandonType.Pray))
            putIntoSlot(entry);
    }

    /// <summary>A special prayer takes stones, and copies of the equipment that it is for.</summary>
    private bool fitsSelectedEquipment(PrayItemData entry) =>
        m_talentData == null || !entry.isEquip || entry.item.id == m_prayEquipComponent.selected?.id;

    private void handleSelectEquip()
    {
        if (!isLocked)
            putIntoSlot(m_itemData != null && fitsSelectedEquipment(m_itemData) ? m_itemData : null);
    }

    private void onContainerClick()
    {
        if (!isLocked && m_itemData != null)
            showTip(m_itemData, m_tipPosR);
    }

    private void onContainerDoubleClick()
    {
        if (!isLocked)
            putIntoSlot(null);
    }

    private void putIntoSlot(PrayItemData? entry)
    {
        m_itemData = entry;
        m_chosen = entry == null ? null : choose(entry.item);
        m_grid.updateSelected(entry);
        // A stone appears as a tag on the equipment that it stands in for.
        m_slot.setData(m_prayEquipComponent.selected);
        if (entry != null)
            m_slot.setData(entry.item.getInfo());
        m_slot.highLight(entry != null);
        m_slot.setAlpha(entry == null ? PLACEHOLDER_ALPHA : 1);

        bool isTooGrown = entry != null && checkLimit(entry);
        m_prayButton_btn.IsEnabled = !isTooGrown;
        m_prayButton_label.Text = isTooGrown ? getLimitText() : PrayStringTable.Pray;
        if (entry == null)
            BagUIUtils.hideTip();
        else
            showTip(entry, m_tipPosR);
    }
}
