/*
 * Loads the account's handbook and unlocks entries in it through server requests. Each start sends
 * its request and registers handlers, which write to HandBookControl and finally call finish. An
 * unlock gets its data from the change notice, while its answer carries a code and ends the
 * command.
 */
using brav.vrk.battle.logic.net.command;
using brav.vrk.handbook.e;

namespace brav.vrk.handbook.command;

public sealed class LoadHandBookCommand : SessionCommand
{
    public override void start()
    {
        // Zeroes the unlock bits until the answer comes; levels and experience keep their old
        // values.
        account?.handbookControl.reset();
        session.doLoadHandBook();
        onAnswer<P_SC_GetHandBookData_Ack>(ack =>
        {
            account?.handbookControl.loadData(ack.datas, ack.takeLevels, ack.exp);
            finish(true);
        });
    }
}

/// <summary>Unlocks an entry by presenting a copy of its item. The change notice comes before the answer.</summary>
/// <param name="dataIndex">The word that holds the entry's bit, which the notice doesn't name.</param>
public sealed class UnlockHandBookCommand(int dataIndex, uint handbookID, byte bagType, int bagIndex, int bagPos) : SessionCommand
{
    public override void start()
    {
        session.doUnlockHandBook(bagType, bagIndex, bagPos, handbookID);
        onAnswer<P_SC_HandBookDataChange_Ntf>(onHandBookDataNtf);
        onAnswer<P_SC_UnLockHandBook_Ack>(onUnlockHandBookAck);
    }

    private void onHandBookDataNtf(P_SC_HandBookDataChange_Ntf notice)
    {
        if (LocalPlayer.hero == null || account?.handbookControl is not { } handbook)
            return;
        // Has to precede isValid, which counts the unlocked bits.
        handbook.setData(dataIndex, notice.data, notice.exp);
        if (handbook.isValid())
            TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_OPEN);
        EventModule.raise<HandBookDataChangeEvent>(e => e.exp = notice.exp);
    }

    private void onUnlockHandBookAck(P_SC_UnLockHandBook_Ack ack)
    {
        // The command finishes with true whatever the code is, so listeners have to read it from
        // the event.
        EventModule.raise<FinishUnlockEvent>(e => e.code = ack.code);
        finish(true);
    }
}
