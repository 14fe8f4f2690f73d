namespace game.ui.uidata.wujin;

public static class WuJinUIStringTable
{
    public static readonly LangText BEST_LEVEL_THIS_WEEK = StringTable.getText("本周最高");
    public static readonly LangText BEST_REWARD_THIS_WEEK = StringTable.getText("本周奖励");
    public static readonly LangText BEST_LEVEL_LAST_WEEK = StringTable.getText("上周最高");
    public static readonly LangText BEST_REWARD_LAST_WEEK = StringTable.getText("上周奖励");
    public static readonly LangText LEVEL_ZERO = StringTable.getText("你先去打几关好吗？");
    public static readonly LangText NO_RANKING = StringTable.getText("未上榜");
    public static readonly LangText UpdateWuJinData = StringTable.getText("更新无尽数据中");
    public static readonly LangText CannotFindThisNPC = StringTable.getText("该商人不存在");

    /// <summary>The numerals of the sub-levels.</summary>
    public static readonly IReadOnlyList<string> ROMAN_CHARS = ["", "Ⅰ", "Ⅱ", "Ⅲ", "Ⅳ", "Ⅴ", "Ⅵ", "Ⅶ"];

    public static string getLevelCombinedName(EndlessInfo level, int subItem) => $"{level.name}-{ROMAN_CHARS.ElementAtOrDefault(subItem)}";

    /// <summary>An unknown checkpoint is named like the first.</summary>
    public static string getLevelCombinedName(uint checkPoint, int subItem) =>
        getLevelCombinedName(EndlessInfoReader.getInstance().getItem(checkPoint) ?? EndlessInfoReader.getInstance().getItem(1)!, subItem);
}
