/*
 * Supplies WarningUIData with the texts for gate warnings, looked up once. Texts with {0} have to
 * go through format before they are shown.
 */
namespace Assets.Scripts.game.ui.uidata.battle;

public static class WarningStringTable
{
    public static readonly LangText Nearby = StringTable.getText("附近");
    public static readonly LangText ThisLayer = StringTable.getText("本层");
    /// <summary>
    /// Takes the number of monsters left. For 3 monsters and range 0, handleKillAll puts ThisLayer
    /// in front: "本层 还有3只魔物尚未被消灭".
    /// </summary>
    public static readonly LangText HowManyMonstersHaveNotBeenDestroyed = StringTable.getText("还有{0}只魔物尚未被消灭");
    public static readonly LangText NotDestroy = StringTable.getText("尚未消灭{0}");
    public static readonly LangText PleaseReturnHome = StringTable.getText("已通关, 请在结算后回城");
    public static readonly LangText UnfinishedBoot = StringTable.getText("未完成 引导");
    public static readonly LangText WhatUnfinished = StringTable.getText("未完成{0}");
    public static readonly LangText NotActivity = StringTable.getText("活动已关闭");
}
