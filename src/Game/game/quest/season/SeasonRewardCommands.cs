using System.Runtime.InteropServices;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <param name="finishCallback">Called after the command has ended, with true if the rewards were granted.</param>
public class TakeSeasonRewardCommand(List<TakeSeasonRewardData> datas, Action<bool, List<TakeSeasonRewardData>>? finishCallback = null)
    : ItemCommand
{
    protected override void excute() => session.takeSeasonAwardReq(datas);

    protected override void registerCommand() => onAnswer<P_SC_TakeSeasonAward_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        finishCallback?.Invoke(ack.code == 0, datas);
    });

    protected override void onSuccessImp()
    {
        foreach (TakeSeasonRewardData data in datas)
            account?.seasonControl.updateAwardLog(data.level, data.card);
    }
}

public sealed class NoCheckTakeSeasonRewardCommand : TakeSeasonRewardCommand
{
    public NoCheckTakeSeasonRewardCommand(List<TakeSeasonRewardData> datas, Action<bool, List<TakeSeasonRewardData>> finishCallback)
        : base(datas, finishCallback) => m_checkItemVersion = false;
}

/// <summary>Takes the rewards of several levels and cards. Does nothing while the hero's item version is out of date.</summary>
public sealed class TakeMultipleSeasonRewardCommand(List<TakeSeasonRewardData> datas) : SessionCommand
{
    public override void start()
    {
        if (LocalPlayer.hero is { } hero && character?.item.version == hero.itemVersion)
        {
            TakeMultipleSeasonRewardManager.startTake(onTakeMultipleSeasonRewardFinish);
            TakeMultipleSeasonRewardManager.addTakeCommand(datas);
        }
        finish(true);
    }

    private static void onTakeMultipleSeasonRewardFinish(List<byte> resultList, byte code)
    {
        (FinishEvent.Instance.resultList, FinishEvent.Instance.code) = (resultList, code);
        EventModule.getInstance().dispatchEvent(FinishEvent.Instance);
    }

    public sealed class FinishEvent : EventBase
    {
        public static readonly FinishEvent Instance = new();

        /// <summary>For each entry of the request, the bit <c>1 &lt;&lt; card</c> if it was granted.</summary>
        public List<byte> resultList;
        public byte code;
    }
}

/// <summary>Collects the results of the requests that a <see cref="TakeMultipleSeasonRewardCommand"/> has queued.</summary>
public static class TakeMultipleSeasonRewardManager
{
    private const byte SUCCEEDED = 0;
    private const byte FAILED = 1;

    private static readonly List<byte> g_cardLevelList = [];
    private static Action<List<byte>, byte>? g_finishCallback;
    private static int g_takeCount;

    public static void startTake(Action<List<byte>, byte> finishCallback)
    {
        g_finishCallback = finishCallback;
        CollectionsMarshal.AsSpan(g_cardLevelList).Clear();

        // A request that was lost with the connection never reports back, and must not keep later ones from ending.
        g_takeCount = 0;
    }

    public static void addTakeCommand(List<TakeSeasonRewardData> datas)
    {
        g_takeCount++;
        AssetsCommandModule.getInstance().addCommand(new NoCheckTakeSeasonRewardCommand(datas, onFinishTakeSingleReward));
    }

    public static void onFinishTakeSingleReward(bool success, List<TakeSeasonRewardData> datas)
    {
        g_takeCount--;
        if (!success)
        {
            g_finishCallback?.Invoke(g_cardLevelList, FAILED);
            return;
        }

        foreach (var (index, data) in datas.Index())
        {
            if (index == g_cardLevelList.Count)
                g_cardLevelList.Add(0);
            g_cardLevelList[index] += (byte)(1 << data.card);
        }
        if (g_takeCount <= 0)
            g_finishCallback?.Invoke(g_cardLevelList, SUCCEEDED);
    }
}
