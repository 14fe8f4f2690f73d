/*
 * Draws one worn amulet or chip and turns the gestures on its slot into tips, moves and requests.
 * The tab hands over the item through setData; the inner AmuletItemSlot then keeps it, and getData
 * reads it back for the gestures. m_isChip, fixed at construction, chooses between the chip and
 * the amulet path. The slot's callbacks don't supply the dragged item: onHover looks at dragItem
 * of the shared AmuletControl, and onDrop fetches it with takeDragItem.
 */
using System.Numerics;
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

public sealed partial class TabAmulet
{
    /// <summary>A worn amulet or chip with its name and attributes.</summary>
    private sealed class SlotItem
    {
        private const int TIP_WIDTH = 554;
        private const int SLOT_HALF_WIDTH = 55;

        private readonly int m_index;
        private readonly Node m_go;
        private readonly TabAmulet m_tab;
        private readonly bool m_isChip;
        private readonly AmuletItemSlot m_slot;

        public SlotItem(int index, Node go, BagUIData.AmuletType type, TabAmulet tab)
        {
            m_index = index;
            m_go = go;
            m_tab = tab;
            m_isChip = type == BagUIData.AmuletType.Chip;
            m_slot = new AmuletItemSlot(index, go.Need("slot"))
            {
                onClick = onClickSlot,
                onDoubleClick = _ => takeOff(),
                onHoverItem = (_, _, isOver) => onHover(isOver),
                onDropItem = (_, _) => onDrop(),
            };
            m_slot.setDraggable(false);
            // The function button is wired for amulets alone, so chip slots never raise
            // onClickFunction.
            if (!m_isChip)
                go.OnClick("button", onClickFuncBtn);
        }

        public Item? getData() => m_slot.getData();

        public void setData(Item? item)
        {
            m_slot.showPlain(item);
            m_go.Need<Label>("slot/simpleName").Text = getSimpleName(item);
            // A chip of level 3 ends in " R3" and an amulet of level 3 in " Lv.3". An empty slot
            // shows the general title of its kind.
            m_go.Need<Label>("title").Text = item != null
                ? $"{getFullName(item)}{(m_isChip ? " R" : " Lv.")}{getLevel(item)}"
                : $"{(m_isChip ? AmuletStringTable.ChipTitleName : AmuletStringTable.AmuletTitleName)}";
            if (m_isChip)
                showChip(item?.body.chip);
            else
                showAmulet(item);
        }

        private void showChip(Item.BODY.Chip? chip)
        {
            var socket = m_go.Need<Sprite>("slot/socket");
            // Needs amulets to be set. updateUI checks that before it calls setData.
            var icon = ChipColorInfoReader.getInstance().getIconByColor(amulets!.getColorIndexByChipPos(m_index));
            // The socket is visible while the position has a colour icon and no chip covers it.
            socket.Enabled = icon != "" && chip == null;
            if (socket.Enabled)
                ItemUIUtils.setIcon(socket, icon, UIATLAS_TYPE.UIAT_OTHER);
            // Shows the first attribute type alone. An empty slot or an empty list fails the
            // pattern and leaves the text blank.
            m_go.Need<Label>("attribute").Text = chip?.attrTypes is [var type, ..]
                ? BagUIUtils.getAttrDesc(type, ChipAttrInfoReader.getInstance().getAttrValue(chip.level, type))
                : "";
        }

        private void showAmulet(Item? item)
        {
            // The first rolled attribute decides both labels: without one, the level attribute
            // stays blank too, although it is looked up by item id and level.
            var rolled = item?.body.amulet.attrs.FirstOrDefault();
            m_go.Need<Label>("attribute").Text =
                rolled == null ? "" : AmuletLevelAttrInfoReader.getInstance().getAttrDescByItemID(item!.id, getLevel(item));
            m_go.Need<Label>("randomAttribute").Text = rolled == null
                ? ""
                : BagUIUtils.getAttrDesc(rolled.type, getValue(rolled));
        }

        private void onClickSlot(Node cell)
        {
            // The tip is placed 554 + 55 = 609 units to the left of the cell's origin, measured in
            // the cell's own space.
            if (getData() is { } item)
                BagUIUtils.showTip(Tip.Amulet, item, cell.ToWorld(new Vector3(-(TIP_WIDTH + SLOT_HALF_WIDTH), 0, 0)));
            else
                BagUIUtils.hideTip();
        }

        private void onClickFuncBtn()
        {
            BagUIUtils.hideTip();
            m_tab.onClickFunction?.Invoke(getData());
        }

        private void takeOff()
        {
            if (amulets is not { } owned || getData() is not { } item)
                return;
            if (!m_isChip)
            {
                // The free position is passed as a function, so it is looked up when that function
                // is invoked and not at this line.
                moveAmulet(item, () => owned.slotPosToItemPos(owned.getEmptySlotPos(item)));
                return;
            }
            Requests.send(new TakeOffChipCommand(choose(item)));
            playSound("putGem");
        }

        private bool takes(Item item) => item.isType(m_isChip ? ITEM_TYPE.IT_CHIP : ITEM_TYPE.IT_AMULET);

        private bool holds(Item item) => getData()?.getUuid() == item.getUuid();

        private void onHover(bool isOver)
        {
            // Ignores a hover without a drag, over the slot that already holds the item, or with
            // an item of the wrong kind.
            if (amulets is not { dragItem: { } item } owned || holds(item) || !takes(item))
                return;
            // An amulet slot lights its own node. Chip slots share one glow that belongs to the
            // tab, so they pass on the colour and their position, and do so only where the colour
            // fits.
            if (!m_isChip)
                m_go.Need("hoverItem").Active = isOver;
            else if (owned.checkFitColorIndex(AmuletControl.getChipColor(item), m_index))
                m_tab.onChipHoverItem(isOver, AmuletControl.getChipColor(item), m_slot.getPosition());
        }

        private void onDrop()
        {
            // takeDragItem runs before the tests that follow it, so it is called even for a drop
            // that is then refused. Dropping an item on the slot that holds it has no further
            // result.
            if (amulets is not { } owned || takeDragItem() is not { } item || holds(item))
                return;
            if (!takes(item))
                Toast.middle(AmuletStringTable.AmuletSlotTypeLimit);
            else if (m_isChip)
                dropChip(owned, item);
            else
                dropAmulet(item);
        }

        private void dropChip(AmuletControl owned, Item chip)
        {
            if (!owned.checkFitColorIndex(AmuletControl.getChipColor(chip), m_index))
            {
                // A misfit has two messages: one for a colour that doesn't match the amulet behind
                // this position, and one for a position with no amulet behind it.
                bool hasAmulet = owned.getAmuletByChipIndex(m_index) != null;
                Toast.middle(hasAmulet ? AmuletStringTable.ErrorChipColorSlot : AmuletStringTable.AmuletLimit);
                return;
            }
            m_tab.setChipEffectActive(false);
            wearChip(owned, chip, () => m_index);
        }

        private void dropAmulet(Item amulet)
        {
            // Clears the light that onHover may have set. The particles start before moveAmulet is
            // called, so they don't depend on how the move turns out.
            m_go.Need("hoverItem").Active = false;
            UIParticle.playParticle(m_go.Need("Particles"), UIParticle.Type.ACTIVE);
            moveAmulet(amulet, () => m_index);
        }
    }
}
