using brav.vrk.rank;
using Engine;
using Engine.Widgets;
using game.ui.uidata.rank;

namespace game.ui.uidata.transport;

/// <summary>Opens the floor ranking.</summary>
internal sealed class FloorRankButton
{
    private readonly RankRequest<FloorRankData> m_ranking =
        new(() => new GetFloorRankCommand(), ranking => UIModule.getInstance().openOverlay(UIPaths.FLOOR_RANK, ranking));

    private readonly Label m_label;

    public FloorRankButton(UIBaseData screen, Node node)
    {
        m_label = node.OnClick("", m_ranking.request).Need<Label>("Label");
        screen.takeEvent<GetFloorRankCommand.FinishLoadFloorRankEvent>(e => m_ranking.onLoaded(e.datas));
    }

    public void refresh() => m_label.Text = TransportStringTable.getFloorRankName();
}
