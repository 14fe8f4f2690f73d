namespace game.ui.uidata.mail;

public static class MailStringTable
{
    public static readonly LangText TimeInfoStateFormat = StringTable.getText("发送时间：{0}  到期时间：{1}");
    public static readonly LangText SentTimeFormat = StringTable.getText("发送时间：{0}");
    public static readonly LangText RewardTitle = StringTable.getText("领取邮件");
}
