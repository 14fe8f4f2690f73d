/*
 * Requests the data and counts of the hunter's knives. Each start sends through the session, then
 * registers a handler that updates the account's bopiControl and finishes the command. Buying and
 * taking share store, so both treat a refusal alike.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.bopi.net;

/// <summary>Loads the number of hunter's knives.</summary>
public sealed class GetBoPiDataCommand : SessionCommand
{
    public override void start()
    {
        session.getBoPiData();
        onAnswer<P_SC_GetBopiData_Ack>(ack =>
        {
            // Without an account the answer is dropped, yet the command still finishes.
            account?.bopiControl.updateData(ack.count, ack.takeTime);
            finish(true);
        });
    }
}

/// <summary>A request for more hunter's knives. A refusal changes nothing and lets the queue go on.</summary>
public abstract class BoPiCountCommand : SessionCommand
{
    protected override bool expectsRefusal(int code) => true;

    protected void store(ushort code, int count)
    {
        // A refusal's count is ignored, so the stored one stays.
        if (code == 0)
            account?.bopiControl.updateAvaliableCount(count);
        // Finishing with false would empty the queue.
        finish(true);
    }
}

public sealed class BuyBoPiCountCommand : BoPiCountCommand
{
    public override void start()
    {
        session.buyBoPiCount();
        onAnswer<P_SC_BuyBopiCount_Ack>(ack => store(ack.code, ack.count));
    }
}

public sealed class TakeBoPiCountCommand : BoPiCountCommand
{
    public override void start()
    {
        session.takeBoPiCount();
        onAnswer<P_SC_TakeBopiCount_Ack>(ack => store(ack.code, ack.count));
    }
}
