/*
 * Requests talent and prayer data and feeds the answers to the character's controls. The two paged
 * loads clear their control, send the request, then store each page and report its size to tally,
 * which ends the load once the pages match the announced total. The prayer points come in a single
 * answer.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.talent.command;

/// <summary>Loads the points that prayers have earned.</summary>
public sealed class LoadPrayCountCommand : SingleAnswerCommand<P_SC_GetPrayPoint_Ack>
{
    protected override void send() => session.doLoadPrayCount();

    protected override void handle(P_SC_GetPrayPoint_Ack ack)
    {
        character?.prayControl.totalCountData = ack.datas;
        character?.talentControl.initCountData(ack.datas.Count);
    }
}

/// <summary>A load whose pages may arrive before or after the answer that announces their total.</summary>
public abstract class UnorderedLoadCommand : SessionCommand
{
    private long m_count;

    /// <param name="change">Positive for the announcement, negative for a page.</param>
    protected void tally(long change)
    {
        // Announcement and pages cancel out in either order: a page of 3, a total of 5 and a page
        // of 2 give -3, 2, 0, and 0 ends the load. A total of 0 without pages ends it at once, as
        // does any tally without a character.
        m_count += change;
        if (m_count != 0 && character != null)
            return;
        character?.talentControl.caculateCount();
        finish(true);
    }
}

public sealed class LoadPrayCommand : UnorderedLoadCommand
{
    public override void start()
    {
        character?.prayControl.reset();
        session.doLoadPray();
        onAnswer<P_SC_GetPrayList_Ack>(ack => tally(ack.count));
        onAnswer<P_SC_GetPrayList_Ntf>(page =>
        {
            character?.prayControl.copyData(page.datas);
            tally(-page.datas.Count);
        });
    }
}

public sealed class LoadTalentCommand : UnorderedLoadCommand
{
    public override void start()
    {
        character?.talentControl.reset();
        session.doLoadTalent();
        onAnswer<P_SC_GetTalentData_Ack>(ack =>
        {
            character?.talentControl.loadInfo(ack.currentTreeIndex);
            tally(ack.count);
        });
        onAnswer<P_SC_GetTalentData_Ntf>(page =>
        {
            character?.talentControl.copyData(page.datas);
            tally(-page.datas.Count);
        });
    }
}
