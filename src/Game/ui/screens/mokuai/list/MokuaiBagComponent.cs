using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.mokuai.MokuaiItem;
using static game.ui.uidata.mokuai.MokuaiUIUtils;

namespace game.ui.uidata.mokuai;

/// <summary>The block list. In it the player also ticks blocks to decompose, or the materials of an unlock.</summary>
internal sealed class MokuaiBagComponent : IListener
{
    private readonly Label m_label_title_count;
    private readonly Node m_tipTran;
    private readonly Node m_leftCollider;
    private readonly MokuaiListView m_mokuaiListView;
    private readonly MokuaiFenjieComponent m_fenjieInfoCompoent;
    private readonly FenjiePinzhiComponent m_fenjiepinzhi_comp;

    /// <summary>The tab's own mode, to which the list returns after ticking.</summary>
    private MODE m_mode;

    /// <param name="leftCollider">Covers the tab's panel while blocks are ticked for decomposing.</param>
    public MokuaiBagComponent(Node go, Node leftCollider)
    {
        m_leftCollider = leftCollider;
        m_label_title_count = go.Need<Label>("Title/Max");
        m_tipTran = go.Need("Tips");
        m_mokuaiListView = new(go.Need("List"), selection, this);
        m_fenjieInfoCompoent = new(
            go.Need("MokuaiExp"), onStart: () => enter(MODE.FENJIE), onClickFenjieOK, onCancel: () => enter(m_mode));
        m_fenjiepinzhi_comp = new(go.Need("FenjieInfo"), onSelectPingzhi);
    }

    public MokuaiSelection selection { get; } = new();

    /// <summary>A block was double-tapped.</summary>
    public required Action<MokuaiItemData> onSelectMokuaiListener { get; init; }

    /// <summary>Gets true when a drag starts and false when it ends.</summary>
    public required Action<bool> onDragMokuaiListener { get; init; }

    /// <summary>A material was ticked or unticked.</summary>
    public required Action onMultiSelectMokuaiListener { get; init; }

    public void show(MODE mode)
    {
        m_mode = mode;
        enter(mode);
    }

    public void startMulti() => enter(MODE.MULTI);

    public void leaveMulti() => enter(m_mode);

    /// <inheritdoc cref="MokuaiListView.setData"/>
    public void setData(List<MokuaiItemData> blocks, uint exp, bool isSorted)
    {
        // A block may have been locked through its tip since it was ticked.
        selection.seletecedMokuaiItems.RemoveAll(uuid => !blocks.Exists(data => data.getUUID() == uuid && !data.mokuai.isLock));
        m_mokuaiListView.setData(blocks, isSorted);
        m_label_title_count.Text = MokuaiStringTable.MokuaiBagComponentTitle.format(blocks.Count, MokuaiControl.getMaxCount());
        m_fenjieInfoCompoent.setExp(exp);
        showSelection();
    }

    public void hideFenjieButton() => m_fenjieInfoCompoent.setFenjieButton(false);

    public void highlight(string uuid) => m_mokuaiListView.highlight(uuid);

    void IListener.onClick(MokuaiItemData data)
    {
        highlight(data.getUUID());
        showTip(data.mokuai, m_tipTran);
    }

    void IListener.onDoubleClick(MokuaiItemData data) => onSelectMokuaiListener(data);

    void IListener.onDrag(MokuaiItemData data, bool isDragging)
    {
        if (isDragging)
            highlight(data.getUUID());
        onDragMokuaiListener(isDragging);
    }

    void IListener.onMultiSelected(MokuaiItemData data)
    {
        if (data.mokuai.isLock)
        {
            Toast.low(MokuaiStringTable.MokuaiLocked);
            return;
        }

        selection.toggle(data);
        showSelection();
        if (m_mode == MODE.UNLOCK)
            onMultiSelectMokuaiListener();
    }

    private void enter(MODE mode)
    {
        bool isDecomposing = mode == MODE.FENJIE;
        selection.seletecedMokuaiItems.Clear();
        m_mokuaiListView.setItemMode(mode);
        m_fenjieInfoCompoent.setExpAdd(0);
        m_fenjieInfoCompoent.setFenjieButton(mode is MODE.NORMAL or MODE.EQUIP);
        m_fenjieInfoCompoent.setFenjieComfirm(isDecomposing);
        m_fenjiepinzhi_comp.reset(isShown: isDecomposing);
        m_leftCollider.Active = isDecomposing;
    }

    private void showSelection()
    {
        m_mokuaiListView.refresh();
        long exp = m_mode == MODE.UNLOCK
            ? 0
            : m_mokuaiListView.dataList.Where(selection.contains).Sum(static data => data.getFenjieExp());
        m_fenjieInfoCompoent.setExpAdd((uint)Math.Min(exp, uint.MaxValue));
    }

    /// <summary>Ticks or unticks the spare blocks of a quality, except those that are locked or levelled up.</summary>
    private void onSelectPingzhi(ITEM_QUALITY_TYPE quality, bool active)
    {
        debuger.log($"quality {quality} active {active}");
        foreach (MokuaiItemData data in m_mokuaiListView.dataList)
        {
            if (data is { equiped: false, mokuai: { level: <= 1, isLock: false } } && data.getQuality() == quality)
                selection.set(data, active);
        }

        showSelection();
    }

    private void onClickFenjieOK()
    {
        if (selection.seletecedMokuaiItems.Count > 0)
        {
            var decomposing = new StartDecomposeMokuaiCommand(selection.seletecedMokuaiItems);
            Requests.send(decomposing);
            Requests.send(new UpdateMokuaiCommand(MokuaiStringTable.FenjieMsg, () => decomposing.isAccepted));
            m_mokuaiListView.setData([.. m_mokuaiListView.dataList.Where(data => !selection.contains(data))], isSorted: true);
        }

        enter(m_mode);
    }
}
