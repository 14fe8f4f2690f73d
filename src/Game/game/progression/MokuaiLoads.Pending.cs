/*
 * Requests the extractor, the magic blocks and the board's saved layouts. The extractor's load
 * ends with its single answer. The other two learn a total from the answer and count the entries
 * of each notice towards it, without storing them.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.mokuai;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class GetExtractorDataCommand : SessionCommand
{
    public override void start()
    {
        session.doGetExtractorData();
        onAnswer<P_SC_GetExtractorData_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadMokuaiCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doLoadMokuai();
        onAnswer<P_SC_LoadMokuai_Ack>(ack => expect(ack.mokuaiCount));
        // Only the number matters: for a total of 120, notices of 50, 50 and 20 complete the
        // count.
        onAnswer<P_SC_MokuaiData_Ntf>(notice => received(notice.items.Count));
    }
}

[Pending]
public sealed class LoadMopanPresetPlanCommand : CountedLoadCommand
{
    public override void start()
    {
        session.sendLoadMopanPresetPlan();
        onAnswer<P_SC_LoadMopanPresetPlan_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_LoadMopanPresetPlan_Ntf>(notice => received(notice.presetPlanList.Count));
    }
}
