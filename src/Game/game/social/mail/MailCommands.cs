using brav.vrk.battle.logic.mail;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.item;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

public sealed class GetMailCommand : CountedLoadCommand
{
    /// <summary>Makes ten mails for trying the mailbox without a server.</summary>
    public static List<MultilingualMailData> getTestMail(Battle battle) => [.. Enumerable.Range(0, 10).Select(index => new MultilingualMailData
    {
        id = $"{index}",
        textContents = [new() { title = CommonStringTable.SystemRewardEmail.getText()!, content = CommonStringTable.JustTest.getText()! }],
        time = 1_553_157_061,
        deadLine = 1_553_875_200,
        gcash = 100,
        mcash = 10,
        items = [.. Enumerable.Range(1, 4).Select(itemID => ItemManager.createItem(itemID, battle.randomGenerator)).OfType<Item>()],
    })];

    public override void start()
    {
        session.doGetAllMailListReq();
        onAnswer<P_SC_GetMailList_Ack>(ack =>
        {
            account?.mailControl.clearMail();
            if (ack.code == 0)
                expect(ack.count);
            else
                fail("getAllMailListAck failed");
        });
        onAnswer<P_SC_MailList_Ntf>(notice =>
        {
            account?.mailControl.addMailList(notice.mailList);
            received(notice.mailList.Count);
        });
    }
}

public sealed class ReadMailCommand(string mailID) : SessionCommand
{
    public override void start()
    {
        session.sendReadMailReq(mailID);
        onAnswer<P_SC_ReadMail_Ack>(ack =>
        {
            // Marked here, because the screen may show another mail by now.
            if (ack.code == 0)
                account?.mailControl.getMailByID(mailID)?.isRead = true;
            else
                toast("readMailAck failed");
            EventModule.raise<ReadMailEvent>(e => e.code = ack.code);
            finish(true);
        });
    }
}

/// <summary>Deletes any number of mails, in batches.</summary>
public sealed class StartDeleteMailCommand(List<string> idList) : Transaction
{
    public override void prepare()
    {
        foreach (var batch in idList.Chunk(MailCommand.MAX_MAIL_CNT))
            addCommand(new DeleteMailCommand([.. batch]));
    }

    /// <summary>Raises the event after a failure too, because earlier batches may be gone.</summary>
    public override void onFinish() => EventModule.raise<DeleteMailEvent>(e => e.code = 0);
}

public sealed class DeleteMailCommand(List<string> idList) : SessionCommand
{
    public override void start()
    {
        session.sendDeleteMailReq(idList);
        onAnswer<P_SC_DeleteMail_Ack>(ack =>
        {
            if (ack.code == 0)
            {
                account?.mailControl.deleteMail(idList);
                finish(true);
                return;
            }
            EventModule.raise<DeleteMailEvent>(e => e.code = ack.code);
            refuse("deleteMailAck failed");
        });
    }
}

public sealed class TakeMailRewardCommand : ItemCommand
{
    private readonly List<string> m_idList;
    private readonly List<IllegalBagPos> m_posList;
    private readonly string m_rewardTitle;
    private readonly bool m_isMutipleTake;
    private bool m_hasRewards;

    public TakeMailRewardCommand(List<string> idList, List<IllegalBagPos> posList, string rewardTitle, bool isMutipleTake)
    {
        (m_idList, m_posList, m_rewardTitle, m_isMutipleTake) = (idList, posList, rewardTitle, isMutipleTake);
        m_checkItemVersion = !isMutipleTake;
    }

    /// <summary>Does nothing if all of the mails are taken, because purchases are claimed on more than one occasion.</summary>
    public override void start()
    {
        if (!m_isMutipleTake && account != null && m_idList.TrueForAll(id => account.mailControl.getMailByID(id)?.isTake != false))
            finish(true);
        else
            base.start();
    }

    protected override void excute()
    {
        if (m_idList.Count > MailCommand.MAX_MAIL_CNT)
        {
            finish(true);
            return;
        }
        items.serverRewardData.clear();
        session.sendTakeMailRewardReq(m_idList, m_posList);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeMailReward_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<TakeMailRewardEvent>(e => (e.code, e.hasRewards, e.isMultipleTake) = (ack.code, m_hasRewards, m_isMutipleTake));
    });

    protected override void onSuccessImp()
    {
        account?.mailControl.setMailToken(m_idList);
        markNewItems();

        // Before the command ends: the next one starts at once and empties the collected rewards.
        m_hasRewards = items.serverRewardData.Count > 0;
        if (m_hasRewards)
            addToRewardPopup();
    }

    protected override void onFailedImp(int code)
    {
        // A purchase is never refused for lack of room, but because the hero has left the camp. The next arrival there claims it.
        if (m_idList.Exists(id => account?.mailControl.getMailByID(id)?.type == MultilingualMailData.TYPE_RECHARGE))
            toast(CommonStringTable.RewardIsInMail);
        else if (session.hasExtensions && code == (int)ProtoC.BagControl.BagErrorCode.ErrorOverCarryCount)
            toast(CommonStringTable.ErrorOverCarryCount);
        else
            toast(CommonStringTable.ErrorFullBag);
    }

    /// <summary>Joins the last popup that is waiting, so that taking all mails ends in one. Rewards still to be claimed keep theirs.</summary>
    private void addToRewardPopup()
    {
        if (items.uiRewardDataList.LastOrDefault() is { type: DIFFICULTY_TYPE.DT_LOBBY } waiting)
            waiting.addData(DIFFICULTY_TYPE.DT_LOBBY, items.serverRewardData, m_rewardTitle, refresh: true);
        else
            items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, m_rewardTitle, refresh: true);
    }
}
