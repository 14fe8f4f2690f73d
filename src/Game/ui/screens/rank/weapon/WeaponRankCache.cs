using brav.vrk.account;
using brav.vrk.rank;

namespace game.ui.uidata.rank;

/// <summary>Loads the rankings of the weapon types and keeps each for a few minutes.</summary>
public sealed class WeaponRankCache
{
    private const int WAIT_REFRESH_TIME = 300; // seconds

    private readonly Dictionary<byte, WeaponRankData> m_weaponRanks = [];

    /// <summary>
    /// Calls back at once with a fresh ranking; otherwise requests it, and its answer has to be passed to <see cref="store"/>.
    /// </summary>
    public void showOrRequest(byte weaponType, Action<List<LevelRankData>> show)
    {
        if (m_weaponRanks.TryGetValue(weaponType, out var cached) && cached.isFresh)
            show(cached.datas);
        else
            Requests.send(new GetWeaponRankCommand(weaponType));
    }

    public void store(GetWeaponRankCommand.FinishEvent answer) =>
        m_weaponRanks[answer.index] = new WeaponRankData(answer.datas, time.now(), LocalPlayer.account);

    /// <param name="account">The player may have signed in to another server since, where the same id is somebody else.</param>
    private sealed record WeaponRankData(List<LevelRankData> datas, int lastUpdateTimeStamp, Account? account)
    {
        public bool isFresh => account == LocalPlayer.account && time.now() - lastUpdateTimeStamp <= WAIT_REFRESH_TIME;
    }
}
