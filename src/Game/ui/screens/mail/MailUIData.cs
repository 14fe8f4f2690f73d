using brav.audio;
using brav.vrk.battle.logic.mail;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.raid;

namespace game.ui.uidata.mail;

/// <summary>The mailbox: a page of mails, and the selected one in full.</summary>
public sealed class MailUIData : UIBaseData
{
    private const int REWARDS_PER_PAGE = 6;

    private MailControl m_mailControl;
    private PageButton m_page;
    private List<MailBoxInfo> m_mailInfos;
    private MailDetail m_mailDetail;
    private Node m_close;
    private Node m_empty;
    private Node m_hint;
    private RequestLock m_lock;
    private MailBoxInfo? m_selected;

    private bool m_hasMultipleReward;

    protected override void Initialize()
    {
        var window = Node.Need("Window");
        m_mailInfos = [.. window.Need("List").Children.Select(row => new MailBoxInfo(row, onClickMail, claim))];
        m_mailDetail = new MailDetail(window.Need("Detail"), () => select(null), () => claim(m_selected?.mail));
        m_page = new PageButton(window.Need("Page")) { onChangePageHandle = showPage };
        m_close = window.OnClick("Close", closeSelf);
        m_empty = window.Need("Empty");
        m_hint = window.Need("Hint");
        m_lock = new RequestLock(Node.Need("Lock"));
        window.OnClick("Delete", deleteFinished);
        window.OnClick("ClaimAll", claimAll);
    }

    protected override void ShowImp()
    {
        m_mailControl = LocalPlayer.account!.mailControl;
        m_mailControl.arrangeMails();
        showPage(isHidden ? m_page.getCurPageNum() : 1); // Also called when the reward popup closes.
    }

    private static void take(string mailID, bool isMultiple)
    {
        List<IllegalBagPos> positions = [];
        LocalPlayer.hero?.asHero().bag.getIllegalBagPos(positions);
        MailCommand.onTakeMailReward([mailID], positions, MailStringTable.RewardTitle!, isMultiple);
    }

    private void claim(MultilingualMailData? mail)
    {
        if (mail?.isClaimable != true)
            return;
        take(mail.id, isMultiple: false);
        m_lock.hold();
    }

    private void showPage(int target)
    {
        var pageCount = m_mailControl.getCount().dividedRoundingUp(m_mailInfos.Count);
        var page = Math.Max(Math.Min(target, pageCount), 1);
        m_page.setData(pageCount, page);
        for (var i = 0; i < m_mailInfos.Count; i++)
            m_mailInfos[i].setData(m_mailControl.getMailData(((page - 1) * m_mailInfos.Count) + i));
        m_empty.Active = pageCount == 0;
        select(null);
    }

    private void showCurrentPage() => showPage(m_page.getCurPageNum());

    private void select(MailBoxInfo? row)
    {
        UISfxModule.getInstance().playByName("addPoint");
        BagUIUtils.hideTip();
        m_selected?.onSelected(false);
        m_selected = row;
        row?.onSelected(true);
        m_close.Active = m_hint.Active = row == null;
        if (row?.mail is { } mail)
            m_mailDetail.show(mail);
        else
            m_mailDetail.hide();
    }

    private void onClickMail(MailBoxInfo row)
    {
        select(row);
        if (row.mail is { isRead: false } mail)
            MailCommand.onReadMail(mail.id);
    }

    private void claimAll()
    {
        m_hasMultipleReward = false;
        if (m_mailControl.getUnClaimedMail() is not { Count: > 0 } ids)
        {
            showCurrentPage();
            return;
        }

        // All at once, because the queue outlives a lost connection, which closes this screen.
        ids.ForEach(static id => take(id, isMultiple: true));
        m_lock.hold();
    }

    private void onTaken(TakeMailRewardEvent answer)
    {
        if (!answer.isMultipleTake)
        {
            showResult(answer.hasRewards);
            return;
        }
        m_hasMultipleReward |= answer.hasRewards;
        if (!AssetsCommandModule.getInstance().hasCommand<TakeMailRewardCommand>())
            showResult(m_hasMultipleReward);
    }

    private void showResult(bool hasRewards)
    {
        showCurrentPage();
        if (hasRewards)
            RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: true);
    }

    private void deleteFinished()
    {
        if (m_mailControl.getHasClaimedMail() is not { Count: > 0 } ids)
            return;
        MailCommand.onDeleteMail(ids);
        m_lock.hold();
        select(null);
    }

    [RegisterEvent(typeof(TakeMailRewardEvent))]
    public sealed class onTakeMailRewardEvent() : Handler<TakeMailRewardEvent>(static (screen, e) => screen.onTaken(e));

    [RegisterEvent(typeof(DeleteMailEvent))]
    public sealed class onDeleteMailEvent() : Handler<DeleteMailEvent>(static (screen, e) =>
    {
        if (e.code == 0)
            screen.showCurrentPage();
    });

    [RegisterEvent(typeof(ReadMailEvent))]
    public sealed class onReadMailEvent()
        : Handler<ReadMailEvent>(static (screen, _) => screen.m_mailInfos.ForEach(row => row.setData(row.mail)));

    public abstract class Handler<E>(Action<MailUIData, E> handle) : ShownScreenEventHandler<MailUIData, E>(handle)
        where E : EventBase;
}
