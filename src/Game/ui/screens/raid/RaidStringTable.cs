namespace Assets.Scripts.game.ui.uidata.raid;

public static class RaidStringTable
{
    public static readonly LangText GoHome = StringTable.getText("返回主城");
    public static readonly LangText EnterSettlement = StringTable.getText("进入结算");
    public static readonly LangText DiJiMing = StringTable.getText("第{0}名");
    public static readonly LangText RewardsToMailbox = StringTable.getText("奖励将发送至邮箱");
    public static readonly LangText BasicReward = StringTable.getText("参与奖励");
}
