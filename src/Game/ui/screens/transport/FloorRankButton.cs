using brav.vrk.rank;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.transport;

/// <summary>Opens the floor ranking, asking the server for it at most every few seconds.</summary>
internal sealed class FloorRankButton
{
    private const int GET_RANK_DATA_INTERVAL = 5;

    private readonly Label m_label;
    private List<FloorRankData>? m_rankDataCache;
    private int m_lastGetRankDataTime = -1;

    public FloorRankButton(UIBaseData screen, Node node)
    {
        m_label = node.OnClick("", onFloorRank).Need<Label>("Label");
        screen.registerEvent<GetFloorRankCommand.FinishLoadFloorRankEvent>(e =>
        {
            openRankUI(m_rankDataCache = [.. e.datas]);
            return true;
        });
    }

    public void refresh() => m_label.Text = TransportStringTable.getFloorRankName();

    private static void openRankUI(List<FloorRankData> ranking) => UIModule.getInstance().openOverlay(UIPaths.FLOOR_RANK, ranking);

    private void onFloorRank()
    {
        if (time.now() - m_lastGetRankDataTime > GET_RANK_DATA_INTERVAL)
        {
            m_lastGetRankDataTime = time.now();
            CommandModule.getInstance().addCommand(new GetFloorRankCommand());
        }
        else if (m_rankDataCache != null)
        {
            openRankUI(m_rankDataCache);
        }
    }
}
