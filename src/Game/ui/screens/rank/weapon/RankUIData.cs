/*
 * Shows the endless mode rankings with a tab for the overall list and others for weapon types.
 * Choosing a tab sets the title, then either draws the overall list that came with the screen's
 * arguments or asks the cache for the weapon's list. The cache answers at once through
 * showWeaponRank or sends a request, whose finish event is stored and then drawn if its tab is
 * still selected. Both ways also update the block with the player's own place.
 */
using brav.vrk.rank;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.rank;

/// <summary>The rankings of endless mode: the overall one, and a tab for each type of weapon. Opens with a <see cref="Param"/>.</summary>
public sealed partial class RankUIData : RankScreen
{
    private const int TOTAL_TAB = 0; // the index of any other tab is its weapon type

    private readonly WeaponRankCache m_weaponRanks = new();
    private RankingComponent m_rankingComp;
    private MyRankInfoComponent m_myRankInfoComp;
    private TabUIFilter m_tabFilter;
    private Label m_title_lbl;
    private Param m_buildParam;
    private int m_selectedIndex;

    protected override void Initialize()
    {
        base.Initialize();
        m_rankingComp = new RankingComponent(Node.Need("RankInfo/Ranking"), row => selectUser(row.userID, row.charIndex));
        m_myRankInfoComp = new MyRankInfoComponent(Node.Need("RankInfo/MyRankInfo"), m_rankingComp.moveTo);
        // The tab handler uses the list, the own block and the title, which are set in this method
        // too, so tabs may only be opened after it.
        m_tabFilter = new TabUIFilter(Node.Need("RankInfo/WeaponTypeGrid")) { onClickEquipTypeHandle = onClickType };
        m_title_lbl = Node.Need<Label>("RankInfo/Title_bg/Label");
        takeEvent<GetWeaponRankCommand.FinishEvent>(onGetWeaponRankFinish);
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        // Set before the tabs open, since drawing a ranking reads it. The cast fails if the screen
        // is opened without a Param.
        m_buildParam = (Param)args!;
        m_tabFilter.open();
    }

    private void onClickType(int index)
    {
        // Remembered so that a later answer can be compared with the tab now chosen.
        m_selectedIndex = index;
        m_title_lbl.Text = RankStringTable.getWeaponTitle((WEAPON_COMBINED_TYPE)index).getText();
        if (index == TOTAL_TAB)
            showHistoryRank();
        else
            m_weaponRanks.showOrRequest((byte)index, showWeaponRank);
    }

    private void onGetWeaponRankFinish(GetWeaponRankCommand.FinishEvent e)
    {
        // Stored even if another tab is now selected, so that going back to this one soon needs no
        // new request.
        m_weaponRanks.store(e);

        // The player may have chosen another tab while the answer was on its way.
        if (e.index == m_selectedIndex)
            showWeaponRank(e.datas);
    }

    private void showHistoryRank()
    {
        m_rankingComp.show(m_buildParam.historyRankData);
        m_myRankInfoComp.show(m_buildParam.buildMyRankInfo());
    }

    private void showWeaponRank(List<LevelRankData> ranking)
    {
        m_rankingComp.showWeaponRank(ranking);
        var index = ranking.FindLastIndex(entry => m_buildParam.isSelf(entry.userID, entry.characterIndex));
        // No match gives index -1 and so place 0, which means unranked; index 11 gives place 12.
        // The index of the tab serves as the weapon type.
        m_myRankInfoComp.showPassLevel(index + 1, (byte)m_selectedIndex);
    }

    /// <param name="historyRankData">The overall ranking, best first.</param>
    public readonly record struct Param(uint selfUserID, byte characterIndex, List<HistoryRankData> historyRankData)
    {
        /// <summary>
        /// Both parts must match, so another character of the same account is not taken for the
        /// player.
        /// </summary>
        public bool isSelf(int userID, byte index) => userID == selfUserID && index == characterIndex;

        public MyRankInfoData buildMyRankInfo()
        {
            // Searches from the end, like FindLastIndex for the weapon lists, so that both pick
            // the same entry if the character occurs twice.
            for (var i = historyRankData.Count - 1; i >= 0; i--)
            {
                var entry = historyRankData[i];
                if (isSelf(entry.userID, entry.characterIndex))
                    return new MyRankInfoData(i + 1, entry.checkPoint, entry.subID, entry.usedTime);
            }
            // All fields are zero, and place 0 stands for not being in the list.
            return default;
        }
    }
}
