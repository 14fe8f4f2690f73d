namespace brav.vrk.battle.logic.mail;

/// <summary>The mailbox.</summary>
[Pending]
public sealed class MailControl
{
    public void addNewMail(List<MultilingualMailData> mails) { }

    public bool hasNewMail() => false;

    public void autoTakeRechargeMail() { }
}
