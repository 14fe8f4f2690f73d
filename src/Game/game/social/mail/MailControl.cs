namespace brav.vrk.battle.logic.mail;

/// <summary>The account's mails in the order in which they are shown. Expired ones stay until the player deletes them.</summary>
public sealed class MailControl
{
    private readonly List<MultilingualMailData> m_mailDatas = [];

    /// <summary>Whether a mail that hasn't expired is unread or has a reward to take.</summary>
    public bool hasNewMail() => m_mailDatas.Exists(static mail => !mail.isOverDue && (!mail.isRead || !mail.isTake));

    public int getCount() => m_mailDatas.Count;

    /// <summary>Returns null for an index outside the list.</summary>
    public MultilingualMailData? getMailData(int index) => m_mailDatas.ElementAtOrDefault(index);

    public MultilingualMailData? getMailByID(string id) => getMailData(getIndexByID(id));

    public int getIndexByID(string id) => m_mailDatas.FindIndex(mail => mail.id == id);

    public void clearMail() => m_mailDatas.Clear();

    public void addMailList(List<MultilingualMailData> mails)
    {
        m_mailDatas.AddRange(mails);
        arrangeMails();
    }

    public void addNewMail(List<MultilingualMailData> mails)
    {
        addMailList(mails);
        autoTakeRechargeMail();
    }

    public void arrangeMails() => m_mailDatas.Sort(MultilingualMailData.compare);

    /// <summary>Marks mails as taken and read.</summary>
    public void setMailToken(List<string> ids)
    {
        foreach (var mail in find(ids))
            mail.isTake = mail.isRead = true;
        arrangeMails();
    }

    public void deleteMail(List<string> ids) => m_mailDatas.RemoveAll(mail => ids.Contains(mail.id));

    /// <summary>Returns the ids of the mails whose rewards can still be taken.</summary>
    public List<string> getUnClaimedMail() => idsOf(mail => mail.isClaimable);

    /// <summary>Returns the ids of the mails that are taken or expired.</summary>
    public List<string> getHasClaimedMail() => idsOf(mail => !mail.isClaimable);

    public int getRewardItemsCount(List<string> ids) => find(ids).Sum(mail => mail.items.Count);

    /// <summary>Claims the mails that deliver purchases. Does nothing outside the camp.</summary>
    public void autoTakeRechargeMail()
    {
        if (BattleModule.getInstance().getBattle() is not { } battle)
            return;
        if (!battle.floor.isLobby())
        {
            debuger.log("主城才会自动领取充值邮件");
            return;
        }

        List<string> ids = [.. idsOf(mail => mail is { type: MultilingualMailData.TYPE_RECHARGE, isTake: false }).Take(MailCommand.MAX_MAIL_CNT)];
        if (ids.Count > 0)
            MailCommand.onTakeMailReward(ids, [], CommonStringTable.DepositReward!, isMutipleTake: false);
    }

    private List<MultilingualMailData> find(List<string> ids) => m_mailDatas.FindAll(mail => ids.Contains(mail.id));

    private List<string> idsOf(Predicate<MultilingualMailData> isWanted) => m_mailDatas.FindAll(isWanted).ConvertAll(mail => mail.id);
}
