namespace game.ui.uidata.rank;

/// <summary>Opens a ranking for a button. A ranking that has just been loaded is shown again without asking the server.</summary>
public sealed class RankRequest<T>(Func<Command> createCommand, Action<List<T>> openRankUI)
{
    private const int INTERVAL = 5; // seconds

    private readonly RequestLock m_request = new();
    private List<T> m_rankDataCache = [];
    private int m_lastGetRankDataTime = -1;

    public void request()
    {
        if (m_request.isHeld)
            return; // The answer opens the ranking.
        if (time.now() - m_lastGetRankDataTime <= INTERVAL)
            openRankUI(m_rankDataCache);
        else
            m_request.send(createCommand());
    }

    public void onLoaded(List<T> ranking)
    {
        (m_rankDataCache, m_lastGetRankDataTime) = (ranking, time.now());
        if (!m_request.isHeld)
            return; // Another screen has asked for it.
        m_request.release();
        openRankUI(ranking);
    }
}
