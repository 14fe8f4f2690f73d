/*
 * Draws the board's cells, blocks and gems from the server's data and turns taps and drags into
 * requests. The constructor binds the nodes and handlers once; reload then fills them, first the
 * cells by index, then the block icons and gem sockets. Each cell keeps the block that covers it,
 * and both its own touch handlers and the drop check of the drag code read that state.
 */
using System.Numerics;
using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static game.ui.uidata.mokuai.MokuaiUIUtils;

namespace game.ui.uidata.mokuai;

/// <summary>The board. It only asks the server for changes, and shows them when it is reloaded.</summary>
internal sealed partial class Mopan
{
    /// <summary>
    /// Side of a cell in the local units of m_mokuaiRoot. moveTo multiplies by it and
    /// parsePositionToGridPos divides by it, so both must use the same value.
    /// </summary>
    private const int TILE_SIZE = 68;
    private const int GEM_CNT = 3;
    private const int GEM_LINE_CNT = 4;
    private const string BLOCK_TEMPLATE = "UI/VRK/Mokuai/MopanItem";

    /// <summary>
    /// Indexed by MopanPos.index, so MopanPos.all has to yield the cells in index order.
    /// </summary>
    private readonly CellLock[] m_cellLocks;
    private readonly (int ring, int pos, Sprite socket)[] m_lines;
    private readonly Node m_mokuaiRoot;
    private readonly Node m_tipTran;
    private readonly Label m_label_unlockTimes;
    private readonly Widget m_validateArea;
    private readonly Sprite m_preview;
    private readonly Action<string> m_clickCell;
    private readonly RequestLock m_isSending = new();

    /// <summary>The icons of all block views made so far; the spare ones are hidden.</summary>
    private readonly List<Sprite> m_mopanItems = [];

    /// <param name="clickCell">Gets the uuid of a tapped block.</param>
    public Mopan(Node go, Action<string> clickCell)
    {
        m_clickCell = clickCell;
        m_mokuaiRoot = go.Need("MokuaiRoot");
        m_tipTran = go.Need("Tips");
        m_label_unlockTimes = go.Need<Label>("UnlockTimes");
        m_preview = go.Need<Sprite>("MokuaiRoot/PreviewMokuai/Icon");
        m_validateArea = go.Need<Widget>("ValidateArea");
        m_cellLocks = [.. MopanPos.all.Select(pos => new CellLock(go.Need($"Grid/tile ({pos.index})"), pos, this))];
        // Rings count from 1 and places from 0, which gives 3 * 4 = 12 sockets. The same pair
        // names the node and is passed to getGem.
        m_lines =
        [
            .. from ring in Enumerable.Range(1, GEM_CNT)
               from pos in Enumerable.Range(0, GEM_LINE_CNT)
               select (ring, pos, go.Need<Sprite>($"GemRoot/Loop_{ring}/item ({pos})")),
        ];

        var container = go.Need<VRKUIDragDropContainer>("ValidateArea");
        container.onDragHoverItem = (_, item, isHovering) => onDragHover(item, isHovering);
        container.onDragDropItem = (_, item) => onDropMokuai(item);
    }

    public void reload(MopanControl board, MokuaiControl store)
    {
        m_preview.Enabled = false;
        setValidateArea(false);
        m_isSending.release();
        m_label_unlockTimes.Text = MokuaiStringTable.MopanUnLockTimes.format(store.getUnLockTimes());

        // Cells under one block get the same entry of this list, and tryEquipMokuai compares these
        // entries to tell one pushed-off block from two.
        List<MokuaiItemData> placed = [.. board.getCells().Values.Select(MokuaiItemData.onBoard)];
        foreach (MopanPos pos in MopanPos.all)
        {
            string? uuid = board.getCell(pos)?.item.uuid;
            m_cellLocks[pos.index].setData(placed.Find(data => data.getUUID() == uuid), store.isMopanCellLocked(pos));
        }

        updateBlocks(placed);
        updateGems(board);
    }

    /// <summary>
    /// Centres the icon's parent on a cell: (2, 1) becomes (2.5, 1.5) * 68 = (170, 102). The parent
    /// moves because the icon is only a child of the block view.
    /// </summary>
    private static void moveTo(Sprite icon, MopanPos pos) =>
        icon.Node.Parent!.LocalPosition = new Vector3(pos.x + 0.5f, pos.y + 0.5f, 0) * TILE_SIZE;

    private static void takeOff(MokuaiItemData data)
    {
        // The pattern fails on a null pos, so a block that isn't on the board sends nothing.
        if (data.pos is var (x, y))
            Requests.send(new UnsetMopanCommand(x, y, data.getUUID()));
    }

    private void updateBlocks(List<MokuaiItemData> placed)
    {
        while (m_mopanItems.Count < placed.Count)
            m_mopanItems.Add(
                ((Node)ResourceBank.getInstance().LoadResource(BLOCK_TEMPLATE)!).Clone(m_mokuaiRoot).Need<Sprite>("Icon"));
        foreach (var (i, icon) in m_mopanItems.Index())
        {
            // With 5 views and 3 blocks, views 3 and 4 are turned off and skipped, as placed has
            // no entry for them.
            icon.Enabled = i < placed.Count;
            if (!icon.Enabled)
                continue;
            icon.showIcon(placed[i].mokuai);
            moveTo(icon, placed[i].pos!.Value);
        }
    }

    private void updateGems(MopanControl board)
    {
        foreach (var (ring, pos, socket) in m_lines)
        {
            GemInfo? gem = GemInfoReader.getInstance().getItem((uint)board.getGem(ring, pos));
            socket.Enabled = gem != null;
            if (gem != null)
                ItemUIUtils.setIcon(socket, gem.icon, UIATLAS_TYPE.UIAT_OTHER);
        }
    }

    private void onClickCell(MokuaiItemData data)
    {
        showTip(data.mokuai, m_tipTran);
        m_clickCell(data.getUUID());
    }

    /// <summary>
    /// Stops while the lock is held, which reload releases, or when no unlocks are left. The price
    /// depends on the cell, and the request goes out from the confirm callback.
    /// </summary>
    private void onUnlockCell(MopanPos pos)
    {
        if (LocalPlayer.character?.mokuaiControl is not { } store || m_isSending.isHeld)
            return;
        if (store.getUnLockTimes() == 0)
        {
            Toast.middle(MokuaiStringTable.MopanUnLockPoor);
            return;
        }

        var cost = MokuaiControl.getUnlockCostDetail(pos);
        confirmCost(cost, MokuaiStringTable.MopanUnLockCommit, () => m_isSending.send(new UnlockMopanCellCommand(pos.x, pos.y)));
    }

    /// <summary>One cell: its unlock button, and the touches on the block that covers it.</summary>
    private sealed class CellLock
    {
        private readonly Node m_unlockBtn;
        private readonly TouchArea m_cellCollider;
        private readonly VRKUIDragDropItem m_dragItem;

        /// <summary>
        /// The handlers go through withBlock, which reads data when they run, so binding them once
        /// is enough though reload keeps changing the block.
        /// </summary>
        public CellLock(Node go, MopanPos pos, Mopan board)
        {
            m_unlockBtn = go.OnClick("unlockBtn", () => board.onUnlockCell(pos));
            m_cellCollider = go.Need<TouchArea>();
            go.OnClick("", () => withBlock(board.onClickCell));
            Listener.Of(go).DoubleClicked = _ =>
            {
                BagUIUtils.hideTip();
                withBlock(takeOff);
            };

            var source = go.Need<VRKUIDragDropItem2>();
            m_dragItem = source.dragDropItem;
            source.onBeforeClone = () => withBlock(block => updateDataBeforeClone(block, board));
        }

        /// <summary>The block that covers the cell.</summary>
        public MokuaiItemData? data { get; private set; }

        /// <summary>
        /// Read from the button, so tryEquipMokuai refuses a cell as long as its unlock button is
        /// active. Hiding the button for any other reason would open the cell to drops.
        /// </summary>
        public bool isLocked => m_unlockBtn.Active;

        public void setData(MokuaiItemData? block, bool locked)
        {
            data = block;
            m_cellCollider.Enabled = block != null;
            // A cell under a block offers no unlock even if the store calls it locked, and so
            // doesn't count as locked for drops.
            m_unlockBtn.Active = locked && block == null;
        }

        /// <summary>
        /// Prepares the drag item with the block that the cell holds at this moment. The end
        /// handler captures that block, so a reload during the drag doesn't change which one is
        /// taken off.
        /// </summary>
        private void updateDataBeforeClone(MokuaiItemData block, Mopan board)
        {
            m_dragItem.setData(block);
            m_dragItem.Node.Need<Sprite>().showIcon(block.mokuai);
            m_dragItem.onDragDropStartDel = board.onDragDropStart;
            m_dragItem.onDragDropEndDel = position => board.onDragDropEnd(block, position);
        }

        private void withBlock(Action<MokuaiItemData> action)
        {
            if (data != null)
                action(data);
        }
    }
}
