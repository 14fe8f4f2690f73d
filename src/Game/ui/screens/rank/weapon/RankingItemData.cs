/*
 * Holds one place of a ranking with its values already turned into display texts. The place is
 * fixed on creation, while the parse overloads overwrite the rest from an overall or a weapon
 * entry, so that drawing a row needs no formatting of times and dates.
 */
using game.ui.uidata.wujin;

namespace game.ui.uidata.rank;

/// <summary>One row of an endless mode ranking, with its texts. Rows are reused from one list to the next.</summary>
public sealed class RankingItemData(int ranking)
{
    public const string DATE_FORMAT = "yyyy/MM/dd";

    public readonly int ranking = ranking;
    public UTF8String name;
    public byte card;
    public int userID;
    public byte charIndex;
    public int checkPoint;
    public string levelName = "";
    public string usedTime = "";
    public string passTimeStr = "";

    /// <summary>
    /// Starts at a value no real duration has, so the first entry is formatted.
    /// </summary>
    private int m_usedTime = int.MinValue; // the seconds that usedTime was formatted from

    public void parse(HistoryRankData entry)
    {
        name = entry.nickname;
        card = entry.card;
        userID = entry.userID;
        charIndex = entry.characterIndex;
        checkPoint = entry.checkPoint;
        levelName = WuJinUIStringTable.getLevelCombinedName((uint)entry.checkPoint, entry.subID);
        passTimeStr = time.toString(entry.sendTime, DATE_FORMAT);
        // Formatting is skipped when the seconds are the same as in the last overall entry, as the
        // text is then still right.
        if (entry.usedTime != m_usedTime)
            usedTime = time.getTimeStr((uint)entry.usedTime);
        m_usedTime = entry.usedTime;
    }

    /// <summary>
    /// Leaves levelName and usedTime as they were, since weapon rows do not show them; usedTime
    /// thus still matches m_usedTime for the next overall list.
    /// </summary>
    public void parse(LevelRankData entry)
    {
        name = entry.nickname;
        card = entry.card;
        userID = entry.userID;
        charIndex = entry.characterIndex;
        checkPoint = entry.checkPoint;
        passTimeStr = time.toString(entry.sendTime, DATE_FORMAT);
    }
}
