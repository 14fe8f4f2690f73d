namespace brav.vrk.battle.logic.net.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class GetMpRaidDataCommand : CountedLoadCommand
{
    public override void start()
    {
        session.requestMapRaidData();
        onAnswer<P_SC_GetMpRaidData_Ack>(ack => expect(ack.dataCount + ack.rewardCount));
        onAnswer<P_SC_GetMpRaidData_Ntf>(notice => received(notice.datas.Count));
        onAnswer<P_SC_GetMpRaidReward_Ntf>(notice => received(notice.rewards.Count));
    }
}
