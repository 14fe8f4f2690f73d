/*
 * Sends the amulet draws and the claim for a draw-count reward, and gathers the rewards that come
 * back. A subclass sends its request in excute and routes two answers in registerCommand: the
 * acknowledgement to onAnnounced, which stores the expected number and item version, and the pages
 * to onPage, which counts that number down. The last page queues the popup, lets book update the
 * account and then reports success.
 */
using brav.vrk.amulet.e;
using brav.vrk.item.command;

namespace brav.vrk.amulet.command;

/// <summary>A request whose answer announces a number of rewards, which then arrive in pages and make one popup.</summary>
public abstract class AmuletRewardCommand(LangText title, bool isDraw) : ItemCommand
{
    private int m_itemCount;
    private uint m_itemVersion;

    /// <summary>Records the success in the account.</summary>
    protected abstract void book(AmuletControl amulets);

    protected virtual void onNoRewards() { }

    protected override void onSuccessImp() => EventModule.raise<FinishAmuletLotteryEvent>(e => e.isSpecialLottery = isDraw);

    protected void onAnnounced(ushort code, int itemCount, uint itemVersion)
    {
        if (code != 0)
        {
            onFailed(code);
            return;
        }

        // Cleared before the first page, so that leftovers of an earlier request stay out of this
        // popup. Gains that Cmd_Amulet adds from here on join the same list.
        items.serverRewardData.clear();
        (m_itemCount, m_itemVersion) = (itemCount, itemVersion);
        if (itemCount > 0)
            return;
        // With 0 rewards no page is awaited, so the command must end here. The popup and book are
        // skipped on this path.
        onNoRewards();
        finish(true);
    }

    protected void onPage(List<RewardItem> rewards)
    {
        if (character == null || account?.amuletControl is not { } amulets)
        {
            finish(true);
            return;
        }

        items.serverRewardData.add(rewards);
        // Pages may split the rewards freely: 5 announced and pages of 3 and 2 give 2, then 0, and
        // only the second page goes on to the popup.
        m_itemCount -= rewards.Count;
        if (m_itemCount > 0)
            return;
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, title.getText() ?? "", refresh: true);
        book(amulets);
        // Runs after book, so that the reward state is worked out from the updated draw data.
        amulets.updateRewardState();
        onSuccess((int)m_itemVersion);
    }
}

public abstract class AmuletDrawCommand() : AmuletRewardCommand(CommonStringTable.AmuletReward, isDraw: true)
{
    private int m_countBefore;

    public override void start()
    {
        // Read before base.start, because book must hand updateLotteryInfo the count from before
        // the draw. It is 0 without an account.
        m_countBefore = account?.amuletControl.getLotteryCount() ?? 0;
        base.start();
    }

    protected override void book(AmuletControl amulets) => amulets.updateLotteryInfo(m_countBefore);
}

public sealed class AmuletLotteryCommand : AmuletDrawCommand
{
    protected override void excute() => session.sendAmuletLottery();

    protected override void registerCommand()
    {
        onAnswer<P_SC_AmuletLottery_Ack>(ack => onAnnounced(ack.code, ack.itemCount, ack.itemVersion));
        onAnswer<P_SC_AmuletLottery_Ntf>(page => onPage(page.itemList));
    }
}

public sealed class AmuletTutorialLotteryCommand : AmuletDrawCommand
{
    protected override void excute() => session.sendAmuletTutorialLottery();

    protected override void registerCommand()
    {
        onAnswer<P_SC_AmuletGuideLottery_Ack>(ack => onAnnounced(ack.code, ack.itemCount, ack.itemVersion));
        onAnswer<P_SC_AmuletGuideLottery_Ntf>(page => onPage(page.itemList));
    }

    protected override void book(AmuletControl amulets)
    {
        // The tutorial draw is booked like an ordinary one first, then marked as done.
        base.book(amulets);
        amulets.setAmuletLotteryTutorialState();
    }
}

/// <summary>Takes the reward for a number of draws.</summary>
public sealed class TakeAmuletCountRewardCommand(int count) : AmuletRewardCommand(CommonStringTable.accumlativeReward, isDraw: false)
{
    protected override void excute() => session.sendTakeAmuletLotteryCountReward(count);

    protected override void registerCommand()
    {
        onAnswer<P_SC_TakeAmuletLotteryActivitionAward_Ack>(ack => onAnnounced(ack.code, ack.itemCount, ack.itemVersion));
        onAnswer<P_SC_TakeAmuletLotteryActivitionAward_Ntf>(page => onPage(page.itemList));
    }

    protected override void book(AmuletControl amulets) => amulets.finishTakeCountReward(count);

    /// <summary>
    /// Raises the finish event by hand, because this path skips the onSuccess call in onPage and
    /// listeners would otherwise miss the end of the claim.
    /// </summary>
    protected override void onNoRewards() => onSuccessImp();
}
