using brav.vrk.battle.logic.net.command;

namespace brav.vrk.growth.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadGrowthCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadGrowth();
        onAnswer<P_SC_LoadGrowthFundData_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class GetBuyGrowthFundData : SessionCommand
{
    public override void start()
    {
        session.doGetBuyGrowthFundData();
        onAnswer<P_SC_GetBuyGrowthFundData_Ack>(_ => finish(true));
    }
}
