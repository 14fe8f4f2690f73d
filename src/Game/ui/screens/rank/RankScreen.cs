using brav.vrk.rank;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.rank;

/// <summary>A screen with a ranking on one side and the preview of the tapped player on the other.</summary>
public abstract class RankScreen : UIBaseData
{
    private RankPreviewComponent m_rankPreviewComponent;
    private Node m_hint;

    /// <summary>An account can be ranked with several of its characters.</summary>
    private (int userID, int charIndex)? m_selected;

    protected override void Initialize()
    {
        m_rankPreviewComponent = new RankPreviewComponent(Node.Need("Preview"));
        m_hint = Node.Need("PreviewWindow/Hint");
        Node.OnClick("Close", handleClickClose);
        Node.OnClick("RankInfo", BagUIUtils.hideTip);
        Node.OnClick("PreviewWindow", BagUIUtils.hideTip);
        Node.OnClick("Backdrop", BagUIUtils.hideTip);
        takeEvent<QueryRankUserCommand.FinishEvent>(onQueryRankUserFinish);
    }

    protected override void ShowImp() => hidePreview();

    protected override void HideImp() { }

    /// <summary>Also forgets the previewed player, who can then be tapped again.</summary>
    protected void hidePreview()
    {
        m_selected = null;
        m_rankPreviewComponent.hide();
        m_hint.Active = true;
    }

    protected void selectUser(int userID, int charIndex)
    {
        if (m_selected == (userID, charIndex))
            return;
        m_selected = (userID, charIndex);
        Requests.send(new QueryRankUserCommand((uint)userID, (byte)charIndex));
    }

    private void onQueryRankUserFinish(QueryRankUserCommand.FinishEvent e)
    {
        if (!m_hint.Parent!.Active)
            return; // a page without a preview was chosen while the answer was on its way
        m_hint.Active = false;
        m_rankPreviewComponent.show(e.nickname, e.level, e.items, e.equipSkills, e.fashions, e.preData);
    }

    private void handleClickClose()
    {
        BagUIUtils.hideTip();
        closeSelf();
    }
}
