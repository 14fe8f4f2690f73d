using System.Numerics;
using brav.vrk.mokuai;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

// Dragging blocks onto the board, across it and off it.
internal sealed partial class Mopan
{
    private const int RAISED_DEPTH = 10;
    private const int LOWERED_DEPTH = 1;

    private static readonly Color VALID = Color.White;
    private static readonly Color INVALID = new Rgba(100, 0, 0);

    /// <summary>Raises the drop area above the cells for the time of a drag, or lowers it again.</summary>
    public void setValidateArea(bool active) => m_validateArea.Depth = active ? RAISED_DEPTH : LOWERED_DEPTH;

    private static void place(MokuaiItemData data, MopanPos pos) =>
        Requests.send(new SetMopanCommand(pos.x, pos.y, data.getUUID()));

    private static bool fitsInto(MokuaiItemData block, MokuaiItemData other) =>
        block.getShapeNodes().TrueForAll(other.getShapeNodes().Contains);

    /// <summary>Truncates towards zero, so a point just left of or below the board still counts as on it.</summary>
    private MopanPos parsePositionToGridPos(VRKUIDragDropItem item)
    {
        Vector3 cell = m_mokuaiRoot.ToLocal(item.Node.WorldPosition) / TILE_SIZE;
        return new((int)cell.X, (int)cell.Y);
    }

    private bool isInMopan(Vector3 worldPosition) =>
        m_validateArea.Area.Contains(m_validateArea.Node.ToLocal(worldPosition).AsVector2());

    /// <summary>Whether a block may be dropped on a cell: it has to lie on open cells and may push off one other block.</summary>
    private bool tryEquipMokuai(MokuaiItemData dragged, MopanPos target, out MokuaiItemData? pushedOff)
    {
        pushedOff = null;
        foreach (MopanPos pos in target.cover(dragged.getShapeNodes()))
        {
            if (!pos.inBounds || m_cellLocks[pos.index].isLocked)
                return false;
            if (m_cellLocks[pos.index].data is not { } other || other.getUUID() == dragged.getUUID())
                continue;
            if (pushedOff != null && pushedOff != other)
                return false;
            pushedOff = other;
        }

        return true;
    }

    private void onDragHover(VRKUIDragDropItem item, bool isHovering)
    {
        if (item.getData() is not MokuaiItemData dragged)
            return;
        m_preview.Enabled = isHovering;
        if (!isHovering)
        {
            item.showDragItem();
            return;
        }

        // A block that was grabbed off its centre could not reach the cells at the edge.
        if (item.getTouch() is { } touch)
            item.Node.WorldPosition = touch.WorldPoint;
        item.hideDragItem();
        MopanPos target = parsePositionToGridPos(item);
        m_preview.showIcon(dragged.mokuai);
        m_preview.Color = tryEquipMokuai(dragged, target, out _) ? VALID : INVALID;
        moveTo(m_preview, target);
    }

    private void onDropMokuai(VRKUIDragDropItem item)
    {
        m_preview.Enabled = false;
        MopanPos target = parsePositionToGridPos(item);
        if (item.getData() is not MokuaiItemData dragged || dragged.pos == target)
            return;
        if (!tryEquipMokuai(dragged, target, out var pushedOff))
            return;
        if (pushedOff != null)
            takeOff(pushedOff);
        place(dragged, target);

        // Dropped centre on centre, the two swap if the other block fits into the cells that are left.
        if (dragged.pos is { } vacated && pushedOff?.pos == target && fitsInto(pushedOff, dragged))
            place(pushedOff, vacated);
    }

    private void onDragDropStart()
    {
        BagUIUtils.hideTip();
        setValidateArea(true);
    }

    private void onDragDropEnd(MokuaiItemData dragged, Vector3 position)
    {
        m_preview.Enabled = false;
        setValidateArea(false);
        if (!isInMopan(position) && Touches.Current is not { IsCancelled: true })
            takeOff(dragged);
    }
}
