/*
 * Sends the progress of one growth fund objective through the session, then passes the code of the
 * answer on to onReported.
 */
using brav.vrk.quest.command;

namespace brav.vrk.growth.command;

public sealed class UpdateGrowthCommand : ProgressReport<UpdateGrowthCommand>
{
    public override void start()
    {
        session.reportProgress(
            new P_CS_UpdateGrowthFund_Req { growthFundID = m_ownerID, objectIndex = m_index, finished = m_finished, data = m_data });
        onAnswer<P_SC_UpdateGrowthFund_Ack>(ack => onReported(ack.code, "update growth failed:{0}"));
    }
}
