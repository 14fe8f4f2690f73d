using brav.vrk.battle.logic.fashion;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static game.ui.uidata.handbook.HandBookUIData;

namespace game.ui.uidata.handbook;

/// <summary>One cell of the handbook's list.</summary>
internal sealed class ItemComponent
{
    private readonly Sprite m_icon;
    private readonly Sprite m_quality;
    private readonly Node m_notice_go;
    private readonly Node m_lock_go;
    private readonly Node m_limit_go;
    private readonly Label m_prayCount_lbl;

    public ItemComponent(Node go, Action<ItemData> onClickInfo, Action<ItemData> onClickUnlock)
    {
        node = go;
        m_icon = go.Need<Sprite>("icon");
        m_quality = go.Need<Sprite>("quality");
        m_notice_go = go.Need("notice");
        m_lock_go = go.Need("lock");
        m_limit_go = go.Need("limit");
        m_prayCount_lbl = go.Need<Label>("PrayCount");
        go.OnClick("", () =>
        {
            if (data!.state == ItemState.NEEDLOCK)
                onClickUnlock(data);
            else
                onClickInfo(data);
        });
        Listener.Of(go).DragStarted = static _ => BagUIUtils.hideTip();
    }

    public Node node { get; }

    public ItemData? data { get; private set; }

    /// <param name="entry">Null hides the cell.</param>
    public void setData(ItemData? entry)
    {
        data = entry;
        node.Active = entry != null;
        if (entry == null)
            return;
        showIcon(entry.handbookInfo);
        m_notice_go.Active = entry.state == ItemState.NEEDLOCK;
        m_lock_go.Active = entry.state is ItemState.NEEDLOCK or ItemState.LOCK;
        m_limit_go.Active = entry.state == ItemState.LIMIT;
        m_prayCount_lbl.Node.Active = entry.state == ItemState.UNLOCK && entry.handbookInfo.isItem();
        if (m_prayCount_lbl.Node.Active)
            m_prayCount_lbl.Text = LocalPlayer.character?.prayControl.getCountText(entry.handbookInfo.getItemID());
    }

    private void showIcon(HandBookInfo entry)
    {
        if (entry.isItem() && ItemReader.getInstance().getItem(entry.getItemID()) is { } item)
            showIcon(item.icon, item.atlasType, item.quality);
        else if (FashionInfoControl.getInstance().findDataByFashionID(entry.getFashionID())?.getIconInfo() is var (icon, atlas))
            showIcon(icon, atlas, (byte)ITEM_QUALITY_TYPE.LGD);
    }

    private void showIcon(string icon, byte atlas, byte quality)
    {
        ItemUIUtils.setIcon(m_icon, icon, (UIATLAS_TYPE)atlas);
        m_quality.Color = ItemUIUtils.getItemQualityColor(quality);
    }
}
