using brav.vrk.battle.logic.directgift;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mall;

/// <summary>The camp's button for the offers that are on sale. It counts down to the end of the one that ends first.</summary>
public sealed class DirectGiftBtnComponent(Node go)
{
    private readonly Node m_go = go.OnClick("", static () => UIModule.getInstance().openOverlay(UIPaths.DIRECT_GIFT));
    private readonly Label m_lblTimeTip = go.Need<Label>("Time");
    private GiftCommodityData? m_firstToEnd;
    private int m_shownSecond;

    public void Init() => SetData();

    /// <param name="refresh">True while the battle screen is being prepared, which hides the button.</param>
    public void update(Battle battle, bool refresh)
    {
        var now = time.now();
        if (m_firstToEnd?.endTime < now || LocalPlayer.account?.directGiftControl.dataChange == true)
            SetData();
        m_go.Active = !refresh && m_firstToEnd != null && battle.floor.isLobby();
        if (!m_go.Active || now == m_shownSecond)
            return;
        m_shownSecond = now;
        m_lblTimeTip.Text = time.getPreciseLeftTime(m_firstToEnd!.endTime);
    }

    private void SetData()
    {
        var offers = LocalPlayer.account?.directGiftControl;
        offers?.dataChange = false;
        m_firstToEnd = offers?.getGiftsOnSale().FirstOrDefault();
    }
}
