using Engine;
using game.ui.uidata.wujin;

namespace game.ui.uidata.rank;

/// <summary>The player's own row below an endless mode ranking.</summary>
public sealed class AllRankChallengItem(Node row) : RankingItem(row, onClick: null)
{
    private static CharacterData? character => LocalPlayer.character?.charData;

    public void showOwn(List<HistoryRankData> ranking)
    {
        var index = ranking.FindIndex(static entry => isSelf(entry.userID, entry.characterIndex));
        var data = new RankingItemData(index + 1);
        if (index >= 0)
            data.parse(ranking[index]);
        else
            describeUnranked(data);
        setData(data);
    }

    public void showOwn(List<LevelRankData> ranking)
    {
        var index = ranking.FindIndex(static entry => isSelf(entry.userID, entry.characterIndex));
        var data = new RankingItemData(index + 1) { name = NO_VALUE, passTimeStr = NO_VALUE };
        if (index >= 0)
            data.parse(ranking[index]);
        setWeaponData(data);
    }

    private static bool isSelf(int userID, byte index) =>
        userID == LocalPlayer.account?.userID && index == character?.characterID;

    /// <summary>Shows this week's progress and the date of the last pass.</summary>
    private static void describeUnranked(RankingItemData data)
    {
        var endless = LocalPlayer.account?.wujinControl.getEndlessData();
        data.name = character?.nickname ?? "";
        data.levelName = endless?.currentData is { checkPoint: not 0 } current
            ? WuJinUIStringTable.getLevelCombinedName((uint)current.checkPoint, current.subItem)
            : NO_VALUE;
        data.usedTime = endless is { lastPassTime: not 0 }
            ? time.toString(endless.lastPassTime, RankingItemData.DATE_FORMAT)
            : NO_VALUE;
    }
}
