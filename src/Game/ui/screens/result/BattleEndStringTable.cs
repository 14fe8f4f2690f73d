namespace Assets.Scripts.game.ui.uidata.battle;

public static class BattleEndStringTable
{
    public static readonly LangText Good = StringTable.getText("再接再厉");
    public static readonly LangText Excellence = StringTable.getText("成绩优异");
    public static readonly LangText PerfectPerformance = StringTable.getText("绝佳表现");
    public static readonly LangText PerfectRecord = StringTable.getText("完美战绩");
    public static readonly LangText WhetherGiveUpBindEquip = StringTable.getText("是否放弃绑定装备");
    public static readonly LangText NotAchieveBindRequire = StringTable.getText("未达到结算绑定要求");
    public static readonly LangText HaveUsedeBind = StringTable.getText("已经使用过结算绑定了");
    public static readonly LangText YouAreWhoDefeated = StringTable.getText("你被{0}击败了");
    public static readonly LangText NearDeath = StringTable.getText("濒临死亡");
    public static readonly LangText ChallengeFailure = StringTable.getText("挑战失败，再接再厉");
    public static readonly LangText CheckPointEnd = StringTable.getText("您已通关");
    public static readonly LangText Leave = StringTable.getText("溜了溜了");
    public static readonly LangText NeedTeamMateHelp = StringTable.getText("等待您的队友前来救援");
    public static readonly LangText ItemNoBind = StringTable.getText("您将无法带走没有灵魂绑定的物品");
    public static readonly LangText Accounting = StringTable.getText("结算");
    public static readonly LangText BackToHome = StringTable.getText("回城");
    public static readonly LangText PleaseDragIntoNeedBindEquip = StringTable.getText("请拖入想要灵魂绑定的装备");
    public static readonly LangText TheItemIsBind = StringTable.getText("该道具已灵魂绑定");
    public static readonly LangText BackPackUp = StringTable.getText("背包整理完毕");
    public static readonly LangText isContinue = StringTable.getText("您已通关本次冒险所有关卡，继续深入不会获得任何额外的奖励，但可以得到和其他玄刻人一起切磋的机会。");
}
