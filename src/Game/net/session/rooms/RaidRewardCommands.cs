using brav.vrk.account;
using brav.vrk.item.command;
using game.ui.mpraid.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>A request whose answer announces the items of the pending raid reward. They are queued as a popup once all have arrived.</summary>
public abstract class RaidRewardLoadCommand : CountedLoadCommand
{
    /// <summary>Handles a message with the account's raid records, and fails without an account.</summary>
    protected void onAnswer<T>(Action<T, AccountMPRaidControl> handler) where T : Packable, new() => onAnswer<T>(message =>
    {
        if (account == null)
            finish(false);
        else
            handler(message, account.mpraidControl);
    });

    protected void receiveRewards(List<RewardItem> rewards, AccountMPRaidControl raids)
    {
        raids.loadServerRewardData(rewards);
        received(rewards.Count);
    }

    protected override void onLoaded()
    {
        if (character != null)
            account!.mpraidControl.queueRewardPopup(character.item, offersRedraw: true);
    }
}

/// <summary>Loads the account's raid history and its pending reward.</summary>
public sealed class GetMpRaidDataCommand : RaidRewardLoadCommand
{
    public override void start()
    {
        if (account == null)
        {
            finish(false);
            return;
        }

        account.mpraidControl.resetServerData();
        session.requestMapRaidData();
        onAnswer<P_SC_GetMpRaidData_Ack>((ack, raids) =>
        {
            raids.initServerRewardData((uint)ack.instanceID, (byte)ack.level, ack.isReset == 1);
            raids.reloadGuildRewardData();
            expect(ack.dataCount + ack.rewardCount);
        });
        onAnswer<P_SC_GetMpRaidData_Ntf>((notice, raids) =>
        {
            raids.loadServerRaidData(notice.datas);
            received(notice.datas.Count);
        });
        onAnswer<P_SC_GetMpRaidReward_Ntf>((notice, raids) => receiveRewards(notice.rewards, raids));
    }
}

/// <summary>Reports a passed level of a raid, and receives its reward.</summary>
public sealed class InstanceResultCommand(uint raidID, byte level, int score) : RaidRewardLoadCommand
{
    private const int FULL_SCORE = 100;

    private bool m_isSent;

    public override bool needRoutine => true;

    /// <summary>Reports a passed floor, if it belongs to a raid and the account has no other reward waiting.</summary>
    public static void sendFor(Battle battle)
    {
        if (!battle.floor.isTeamRaid() || GameDataCenter.getInstance().currentAccount?.mpraidControl.hasReward() != false)
            return;
        var raid = battle.battleBuildParam.body.raid;
        CommandModule.getInstance().addCommand(new InstanceResultCommand((uint)raid.raidID, (byte)raid.level, FULL_SCORE));
    }

    public override void start()
    {
        character?.item.serverRewardData.clear();
        onAnswer<P_SC_InstanceBattleResult_Ack>((ack, raids) =>
        {
            if (ack.code != 0)
            {
                finish(false);
                return;
            }

            raids.initServerRewardData(raidID, level, isRefreshed: false);
            raids.reloadGuildRewardData();
            expect(ack.rewardCount);
        });
        onAnswer<P_SC_InstanceBattleResult_Ntf>((notice, raids) => receiveRewards(notice.rewardList, raids));
        routine();
    }

    /// <summary>The server rewards only a pass that it knows of, so a lone player's frames have to be saved first.</summary>
    public override void routine()
    {
        var frame = BattleModule.getInstance().getBattle()?.frame;
        var isSaved = frame?.getFrameMode() != FrameSynchr.FRAME_MODE.FM_SINGLE || frame.getCommandBank().empty();
        if (m_isSent || !isSaved)
            return;
        m_isSent = true;
        session.requestInstanceResult(result: 0, score);
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        EventModule.raise<ShowMPRaidRewardEvent>();
    }
}

/// <summary>Pays for another draw of the pending reward.</summary>
public sealed class ResetInstanceRewardCommand : RaidRewardLoadCommand
{
    public override void start()
    {
        character?.item.serverRewardData.clear();
        session.requestResetInstanceReward();
        onAnswer<P_SC_ResetInstanceReward_Ack>((ack, raids) =>
        {
            if (ack.code != 0)
            {
                // The server still holds the old reward.
                if (character != null)
                    raids.queueRewardPopup(character.item, offersRedraw: true);
                refuse(CommonStringTable.RedrawFailed);
                return;
            }

            raids.refreshServerRewardData();
            expect(ack.rewardCount);
            EventModule.raise<FinishEvent>();
        });
        onAnswer<P_SC_InstanceBattleResult_Ntf>((notice, raids) => receiveRewards(notice.rewardList, raids));
    }

    protected override void onLoaded()
    {
        var raids = account!.mpraidControl;
        raids.loadServerRewardData(raids.getGuildRewardList());
        base.onLoaded();
        EventModule.raise<ShowMPRaidRewardEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

/// <summary>Claims the pending reward, which the server sends by mail.</summary>
public class TakeInstanceRewardCommand : ItemCommand
{
    protected override bool expectsRefusal(int code) => true;

    protected override void excute() => session.requestTakeInstanceReward();

    protected override void registerCommand() => onAnswer<P_SC_TakeInstanceReward_Ack>(ack =>
    {
        EventModule.raise<TakeInstanceRewardEvent>();
        onResult(ack.code, ack.itemVersion);
    });

    protected override void onSuccessImp()
    {
        account!.mpraidControl.takeReward();
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

/// <summary>For a claim outside the camp, where the item versions aren't compared.</summary>
public sealed class NoCheckTakeInstanceRewardCommand : TakeInstanceRewardCommand
{
    public NoCheckTakeInstanceRewardCommand() => m_checkItemVersion = false;
}

/// <summary>The server has answered the claim of a raid reward, whatever its code.</summary>
public sealed class TakeInstanceRewardEvent : EventBase;
