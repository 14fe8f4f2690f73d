namespace game.ui.uidata.rank;

/// <summary>Opens a ranking for a button, asking the server for it at most every few seconds.</summary>
public sealed class RankRequest<T>(Func<Command> createCommand, Action<List<T>> openRankUI)
{
    private const int INTERVAL = 5; // seconds

    private List<T>? m_rankDataCache;
    private int m_lastGetRankDataTime = -1;

    public void request()
    {
        if (time.now() - m_lastGetRankDataTime > INTERVAL)
        {
            m_lastGetRankDataTime = time.now();
            Requests.send(createCommand());
        }
        else if (m_rankDataCache != null)
        {
            openRankUI(m_rankDataCache);
        }
    }

    public void onLoaded(List<T> ranking)
    {
        m_rankDataCache = ranking;
        openRankUI(ranking);
    }
}
