/*
 * Holds the menu of a worn amulet and the base classes of the panels that work on a single item.
 * In AmuletOperationPanel, showing, hiding, feeding, dropping, emptying and reloading all end in
 * setData, which fills the slot, informs the subclass through onPlaced and redraws with updateUI.
 * The slot is the only store of the item, so m_item is null while it is empty. AmuletRerollPanel
 * adds a price by level and a start button, and leaves the amount and the request to its
 * subclasses.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;
using static game.ui.uidata.bag.BagUIData.AmuletBagUIDetail;

namespace game.ui.uidata.bag;

/// <summary>The menu of a worn amulet, which leads to its three operations.</summary>
public sealed class AmuletFuncPanel
{
    private readonly Node m_go;
    private Item? m_item;

    public AmuletFuncPanel(Node go)
    {
        m_go = go;
        go.OnClick("shade", hide);
        go.OnClick("bg/buttonGrid/ReplaceAttr", () => fireOpenUIEvent(DoubleClickType.ReAttr));
        go.OnClick("bg/buttonGrid/ReplaceSlot", () => fireOpenUIEvent(DoubleClickType.ReSlot));
        go.OnClick("bg/buttonGrid/LevelUp", () => fireOpenUIEvent(DoubleClickType.AmuletUpLevel));
    }

    public void show(Item? item)
    {
        m_go.Active = true;
        m_item = item;
    }

    public void hide() => m_go.Active = false;

    private void fireOpenUIEvent(DoubleClickType type)
    {
        // Hiding leaves m_item as it is, so it can still be handed to the next panel.
        hide();
        openPanel(type, m_item);
    }
}

/// <summary>A panel that works on the one amulet or chip in its slot. A drop fills the slot and a double tap empties it.</summary>
public abstract class AmuletOperationPanel
{
    protected readonly Node m_go;
    protected readonly AmuletItemSlot m_slot;

    private readonly ITEM_TYPE m_kind;

    protected AmuletOperationPanel(Node go, string slotPath, ITEM_TYPE kind)
    {
        m_go = go;
        m_kind = kind;
        m_slot = new AmuletItemSlot(0, go.Need(slotPath))
        {
            onDropItem = (_, _) => onDragDropSlot(),
            onDoubleClick = _ => onDoubleClickSlot(),
        };
        // An item can be dropped in but not dragged out; a double tap removes it.
        m_slot.setDraggable(false);
        go.OnClick("bg/Close_Button", () => openPanel(DoubleClickType.PutSlot, null));
    }

    protected Item? m_item => m_slot.getData();

    public void setData(Item? item)
    {
        // The order matters: updateUI reads the item back through m_item, and onPlaced may reset
        // state that the redraw uses, such as the selected socket.
        m_slot.showPlain(item);
        onPlaced(item);
        updateUI();
    }

    /// <summary>
    /// Also runs when an item is dropped on the open panel, so whatever an override resets on
    /// opening is reset by a drop too. feed calls setData directly and skips that.
    /// </summary>
    public virtual void show(Item? item)
    {
        m_go.Active = true;
        setData(item);
    }

    public void hide()
    {
        // Goes through setData so that onPlaced gets null and a subclass can withdraw the item it
        // has recorded on the amulet control.
        setData(null);
        m_go.Active = false;
    }

    /// <summary>Takes the item of a double tap in the bag.</summary>
    public void feed(Item item)
    {
        // An item of the wrong kind only raises the toast; the one in the slot stays.
        if (!checkKind(item))
            return;
        setData(item);
        playSound("changeEquip");
    }

    public bool holds(string uuid) => m_item?.getUuid() == uuid;

    /// <summary>Looks the item up again, and empties the slot if it has been used up.</summary>
    public void reload()
    {
        if (m_item is { } item)
            setData(choose(item).find());
    }

    public abstract void updateUI();

    public void playEffects() => UIParticle.playParticle(m_go.Need("bg/Particles"), UIParticle.Type.ACTIVE);

    /// <summary>
    /// A coroutine: calling it does nothing until the returned enumerator is run, and the particles
    /// go idle after the wait.
    /// </summary>
    public IEnumerator<Wait> startFinishEffectDuty(float seconds)
    {
        yield return Wait.Seconds(seconds);
        UIParticle.playParticle(m_go.Need("bg/Particles"), UIParticle.Type.IDLE);
    }

    protected virtual void onPlaced(Item? item) { }

    protected void setText(string path, string? text) => m_go.Need<Label>(path).Text = text;

    private bool checkKind(Item item)
    {
        if (!item.isType(m_kind))
            Toast.middle(AmuletStringTable.AmuletSlotTypeLimit);
        return item.isType(m_kind);
    }

    private void onDragDropSlot()
    {
        // Taking the item ends the drag even if checkKind then refuses it.
        if (takeDragItem() is { } item && checkKind(item))
            show(item);
    }

    private void onDoubleClickSlot()
    {
        if (m_item == null)
            return;
        setData(null);
        playSound("changeEquip");
    }
}

/// <summary>A panel that re-rolls a property of an amulet and charges fragments.</summary>
public abstract class AmuletRerollPanel : AmuletOperationPanel
{
    private static readonly Color s_enableColor = new(0.325f, 0.78f, 0.78f, 1);

    protected AmuletRerollPanel(Node go, string slotPath) : base(go, slotPath, ITEM_TYPE.IT_AMULET) =>
        go.OnClick("bg/Replace_Button", onClickStart);

    /// <summary>
    /// Null for an empty slot or a level without a row in the table. The price is then hidden and
    /// checkCost fails without a toast.
    /// </summary>
    private int? cost =>
        m_item != null && AmuletLevelInfoReader.getInstance().getItem(getLevel(m_item)) is { } row ? getCost(row) : null;

    protected abstract int getCost(AmuletLevelInfo level);

    protected abstract void start(Item amulet);

    /// <summary>
    /// Used silently for the button's colour and with a toast for the tap.
    /// </summary>
    protected bool checkCost(bool showToast)
    {
        if (cost is not { } count)
            return false;
        var price = BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_AMULET_FRAGMENT, count);
        return BagUIUtils.checkCost(price, hero: null, showToast);
    }

    /// <summary>Shows the price. A grey button can still be tapped, so that it can tell the reason.</summary>
    protected void updateStartButton(bool isPossible)
    {
        m_go.Need<Sprite>("bg/Replace_Button").Color = isPossible && checkCost(showToast: false) ? s_enableColor : disableColor;
        m_go.Need("bg/Cost").Active = cost != null;
        setText("bg/Cost/Label", $"{cost}");
    }

    private void onClickStart()
    {
        // The button's colour doesn't stop a tap, so start has to check the cost and its own
        // conditions again.
        if (m_item is { } amulet)
            start(amulet);
    }
}
