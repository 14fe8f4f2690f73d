/*
 * Shows the hero's unworn amulets or chips in a paged grid and acts on a double tap. Opening the
 * view or changing the type goes through setType and reset, which load the items, sort them and
 * show page 0; updateUI reloads but stays on the current page. m_items holds the list, m_arrows
 * the page and m_fenJieComponent the checked items, and updateContainer combines the three into
 * the cells. Wearing, combining and decomposing change the hero's amulets elsewhere, so updateUI
 * has to be called afterwards for the grid to follow.
 */
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

public sealed partial class BagUIData : UIBaseData
{
    /// <summary>The spare amulets or chips, page by page. A double tap wears one, or hands it to the open panel.</summary>
    public sealed partial class AmuletBagUIDetail : IBagUIDetail
    {
        /// <summary>Gets the item of a double tap while an operation panel is open.</summary>
        public Action<Item>? feedOpenPanel;
        /// <summary>
        /// PutSlot makes a double tap wear the item; any other value passes it to feedOpenPanel.
        /// showImp sets it back to PutSlot.
        /// </summary>
        public DoubleClickType m_dcType;

        private readonly BagUIData m_uiData;
        private readonly Node m_go;
        private readonly Node m_frame;
        private readonly AmuletBagCell[] m_slotItems;
        private readonly FenJieComponent m_fenJieComponent;
        private readonly PageArrows m_arrows;
        /// <summary>
        /// Items are told apart by uuid, so two with the same id and level remain two entries.
        /// </summary>
        private readonly SteadyList<Item> m_items = new(static item => item.getUuid());
        private AmuletType m_curType;

        /// <summary>What the first cell shows.</summary>
        public Item? firstItem => m_items.places.FirstOrDefault();

        public AmuletBagUIDetail(BagUIData uiData)
        {
            m_uiData = uiData;
            m_go = uiData.Node.Need("AmuletBag");
            m_frame = m_go.Need("amuletBag/Bag_Bg");
            // Must exist before the cells, which take its onClickCheck. Its own callbacks use
            // m_slotItems and m_arrows, set further down, so they can't run before the constructor
            // is done.
            m_fenJieComponent = new FenJieComponent(m_frame.Need("FenJie"), updateContainer, hide);
            m_slotItems =
            [
                .. m_frame.Need("Item_Grid").Children
                    .Select((cell, index) => new AmuletBagCell(index, cell, onDoubleClick, m_fenJieComponent.onClickCheck, uiData.setTutorialDirty)),
            ];
            m_frame.OnClick("bagBtns/amuletBtn", () => changeBag(AmuletType.Amulet));
            m_frame.OnClick("bagBtns/chipBtn", () => changeBag(AmuletType.Chip));
            m_frame.OnClick("ChipUpOrder", onChipUpOrderFast);
            m_arrows = new(m_frame, "Shift/left", "Shift/right", showPage);
        }

        public void showImp(byte type)
        {
            m_uiData.tapTab(Tab.Amulet);
            m_dcType = DoubleClickType.PutSlot;
            m_go.Active = true;
            // Not changeBag, which does nothing if amulets are already the current type and would
            // leave the old page standing.
            setType(AmuletType.Amulet);
        }

        public void hideImp() => m_go.Active = false;

        public void update() { }

        /// <summary>Redraws the page. All that is still there keeps its place.</summary>
        public void updateUI()
        {
            loadItems();
            showPage(m_arrows.page);
        }

        /// <summary>Sorts the bag and shows its first page.</summary>
        public void reset()
        {
            loadItems();
            showFirstPage();
        }

        public void changeBag(AmuletType type)
        {
            if (type != m_curType)
                setType(type);
        }

        public void updateResource() => m_fenJieComponent.setExpFragment(amulets?.amuletExp ?? 0, amulets?.amuletFragment ?? 0);

        public void onFinishAmuletFenJie()
        {
            m_fenJieComponent.playEffect();
            Toast.middle(AmuletStringTable.FinishBreak);
            updateUI();
        }

        public void playChipUpFastEffects()
        {
            UIParticle.playParticle(m_frame.Need("Particles"), UIParticle.Type.ACTIVE);
            playSound("putGem");
        }

        private static void onChipUpOrderFast()
        {
            if (amulets?.checkChipUpOrderFast() == true)
                request(new ChipUpFastCommand());
            else
                Toast.middle(AmuletStringTable.NoChipUp);
        }

        /// <summary>
        /// A chip needs a slot of its colour, and a negative index means there is none. The index
        /// is passed on as a function, not as the number found here.
        /// </summary>
        private static void wear(AmuletControl owned, Item item)
        {
            if (item.isType(ITEM_TYPE.IT_AMULET))
                moveAmulet(item, owned.getAmuletSlotIndex);
            else if (AmuletControl.getChipColor(item) is var color && owned.getChipSlotIndex(color) >= 0)
                wearChip(owned, item, () => owned.getChipSlotIndex(color));
            else
                Toast.middle(AmuletStringTable.FoundNoChipSlot);
        }

        private void setType(AmuletType type)
        {
            // Set before reset, whose loadItems picks the bag by it.
            m_curType = type;
            m_frame.Need<Toggle>(type == AmuletType.Amulet ? "bagBtns/amuletBtn" : "bagBtns/chipBtn").Value = true;
            m_frame.Need("ChipUpOrder").Active = type == AmuletType.Chip;
            m_fenJieComponent.setAvailable(type == AmuletType.Amulet);
            reset();
        }

        private void loadItems()
        {
            if (amulets is not { } owned)
                return;
            var bag = m_curType == AmuletType.Amulet ? owned.amuletItems : owned.chipItems;
            // Highest level first, then lowest id, then affix: level 5 with id 20 comes before
            // level 3 with id 10.
            m_items.update(bag.present().OrderByDescending(getLevel).ThenBy(item => item.id).ThenBy(getAffixID));
            // The lessons point at the first cell.
            if (!LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_EQUIP_CHIP))
                m_items.sort();
            updateResource();
            m_fenJieComponent.updateSelection(m_items.entries);
        }

        /// <summary>Takes amulets out of the list that are about to be decomposed.</summary>
        private void hide(IEnumerable<Item> decomposed)
        {
            // Changes the shown list and not the hero's bag, so the next loadItems brings back
            // whatever is still there.
            m_items.update(m_items.entries.Except(decomposed));
            showFirstPage();
        }

        private void showFirstPage()
        {
            m_items.sort();
            showPage(0);
        }

        private void showPage(int page)
        {
            m_frame.Need("Empty").Active = m_items.entries.Count == 0;
            // Runs before the cells and the label are filled, since both read the page from
            // m_arrows. With 12 cells, 25 places make 3 pages.
            m_arrows.show(page, m_items.places.Count.dividedRoundingUp(m_slotItems.Length));
            BagUIUtils.hideTip();
            updateContainer();
            m_frame.Need<Label>("Shift/number_bg/Label").Text = $"{m_arrows.page + 1}/{m_arrows.pageCount}";
        }

        private void updateContainer()
        {
            foreach (var (index, cell) in m_slotItems.Index())
            {
                // With 12 cells, cell 3 of page 1 shows place 15. A place past the end gives null,
                // which hides the cell.
                var item = m_items.places.ElementAtOrDefault((m_arrows.page * m_slotItems.Length) + index);
                cell.setData(item, m_fenJieComponent.isChoosing, item != null && m_fenJieComponent.isChecked(item));
            }
        }

        private void onDoubleClick(Item item)
        {
            // Outside the lobby a double tap does nothing, whichever mode is set.
            if (!LocalPlayer.isInLobby || amulets is not { } owned)
                return;
            BagUIUtils.hideTip();
            if (m_dcType == DoubleClickType.PutSlot)
                wear(owned, item);
            else
                feedOpenPanel?.Invoke(item);
        }
    }
}
