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

/// <summary>A position of the bag's item grid.</summary>
public sealed class BagItemSlot : ItemSlot
{
    /// <summary>In seconds.</summary>
    private const double REACTION_TIME = 0.35;

    private readonly Sprite m_isNew;
    private readonly Node m_isSelected_Go;
    private (uint id, string uuid, int bagIndex, int pos) m_shown;
    private double m_replacedAt = double.NegativeInfinity;

    public BagItemSlot(int pos, Node go) : base(pos, go)
    {
        m_isNew = go.Need<Sprite>("isNew");
        m_isSelected_Go = go.Need("isSelected");
        setDragItemData(DragDropItemDataType.BagItemSlot);
    }

    /// <summary>
    /// Whether the item has only now taken the place of another, such as one that has been put on. A tap is still meant for that one.
    /// </summary>
    public bool hasJustChanged => World.Now - m_replacedAt < REACTION_TIME;

    public void hideIsNew() => m_isNew.Enabled = false;

    protected override void setAppearance(Item? item)
    {
        noteReplaced(item);
        base.setAppearance(item);
        m_isNew.Enabled = item?.isNew == true;
        m_isSelected_Go.Active = item?.isSelected == true;
    }

    private void noteReplaced(Item? item)
    {
        var shown = item == null ? default : (item.id, item.getUuid(), item.bagIndex, item.pos);
        var isSamePlace = (shown.bagIndex, shown.pos) == (m_shown.bagIndex, m_shown.pos); // not if the player looks into another bag
        if (isSamePlace && shown.id != 0 && m_shown.id != 0 && shown != m_shown)
            m_replacedAt = World.Now;
        m_shown = shown;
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
