using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A slot that shows an item with its quality, count and marks.</summary>
public class ItemSlot(int pos, Node go, UISlotType type = UISlotType.ItemSlot) : UISlot<Item>(pos, go, type)
{
    private readonly SlotMarks m_marks = new(go);
    private readonly Sprite m_rim = go.Need<Sprite>("rim");
    private readonly Sprite m_bind = go.Need<Sprite>("bind");

    public void hideCount() => m_marks.label.Node.Active = false;

    /// <summary>Shows the item with a count other than its own.</summary>
    public void setAppearanceAndCount(Item? item, uint count)
    {
        setIcon(getIconName());
        m_marks.showItem(item, count);
        m_bind.Enabled = item?.isBind == true;
        m_lock_go?.Active = item?.isLock == true;
        m_rim.Enabled = item?.isType(ITEM_TYPE.IT_EQUIP) == true && item.body.equip.curseType != (byte)EQUIP_CURSE_TYPE.ECT_NONE;
        m_rim.Color = ItemUIUtils.getCurseColor();
    }

    protected override void setAppearance(Item? item) => setAppearanceAndCount(item, item?.count ?? 1);

    protected override string? getIconName() => m_data?.isType(ITEM_TYPE.IT_MAGICBOTTLE) == true
        ? MagicBottleReader.getInstance().getItem(m_data.body.magicBottle.level)?.icon
        : m_data?.getInfo().icon;

    protected override void setIconImp() => setIconAtlas(m_data?.getInfo().atlasType);
}

/// <summary>A position in a bag or in the warehouse. Arranging them puts another item there.</summary>
public abstract class StoredItemSlot(int pos, Node go) : ItemSlot(pos, go)
{
    /// <summary>How long after a change a double tap can still be meant for the item that was there, in seconds.</summary>
    private const double REACTION_TIME = 0.5;

    /// <summary>The same after the player has exchanged the item, and so knows which one comes in its place.</summary>
    private const double EXCHANGE_TIME = 0.35;

    /// <summary>Called when the item that the slot showed is no longer there.</summary>
    public Action? onItemGone;

    private (uint id, string uuid, int bagIndex, int pos) m_shown;
    private uint m_shownCount;
    private bool m_isExchanged;
    private double m_settledAt;

    /// <summary>Sets a handler that ignores double taps which were meant for another item.</summary>
    public void whenDoubleTapped(Action handler) => onDoubleClick = _ =>
    {
        if (World.Now < m_settledAt)
            return;
        m_isExchanged = true;
        handler();
    };

    /// <summary>Empties the slot when its screen is opened again. What it showed last time is long gone.</summary>
    public void forget()
    {
        setData(null);
        m_settledAt = 0;
    }

    /// <summary>Redraws the slot if another item, or another number of it, lies at its position now.</summary>
    public void follow(Item? item)
    {
        if (identify(item) != m_shown || (item?.count ?? 0) != m_shownCount)
            setData(item);
    }

    public override void whenDroppedOn(Action<DragDropItemData> handler) => base.whenDroppedOn(source =>
    {
        m_isExchanged = true;
        (source.slot as StoredItemSlot)?.m_isExchanged = true;
        handler(source);
    });

    protected override void setAppearance(Item? item)
    {
        noteReplaced(item);
        m_shownCount = item?.count ?? 0;
        base.setAppearance(item);
    }

    private static (uint id, string uuid, int bagIndex, int pos) identify(Item? item) =>
        item == null ? default : (item.id, item.getUuid(), item.bagIndex, item.pos);

    private void noteReplaced(Item? item)
    {
        var shown = identify(item);
        if (shown == m_shown)
            return;
        var isItemGone = m_shown.id != 0;
        var isSamePlace = (shown.bagIndex, shown.pos) == (m_shown.bagIndex, m_shown.pos); // not if the player looks into another bag
        if (isItemGone && (isSamePlace || shown.id == 0)) // an emptied place can be filled at once
            m_settledAt = World.Now + (m_isExchanged ? EXCHANGE_TIME : REACTION_TIME);
        m_shown = shown;
        m_isExchanged = false;
        if (isItemGone)
            onItemGone?.Invoke();
    }
}

/// <summary>A position of the bag's item grid.</summary>
public sealed class BagItemSlot : StoredItemSlot
{
    private readonly Sprite m_isNew;
    private readonly Node m_isSelected_Go;

    public BagItemSlot(int pos, Node go) : base(pos, go)
    {
        m_isNew = go.Need<Sprite>("isNew");
        m_isSelected_Go = go.Need("isSelected");
        setDragItemData(DragDropItemDataType.BagItemSlot);
    }

    public void hideIsNew() => m_isNew.Enabled = false;

    protected override void setAppearance(Item? item)
    {
        base.setAppearance(item);
        m_isNew.Enabled = item?.isNew == true;
        m_isSelected_Go.Active = item?.isSelected == true;
    }
}

/// <summary>An item that is attached to a mail.</summary>
public sealed class MailItemSlot : ItemSlot
{
    public MailItemSlot(int pos, Node go) : base(pos, go) => setDraggable(false);

    public override void setData(Item? item) => showData(item);
}

/// <summary>The piece of equipment that is about to be soul-bound.</summary>
public sealed class SoulBindSlot : ItemSlot
{
    public SoulBindSlot(int pos, Node go) : base(pos, go, UISlotType.SoulBindSlot)
    {
        setDragItemData(DragDropItemDataType.SoulBindSlot);
        setDraggable(false);
    }

    public override void setData(Item? item) => showData(item);

    public void playParticle(UIParticle.Type type) => UIParticle.playParticle(m_go, type);
}
