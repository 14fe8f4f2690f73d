/*
 * Loads the activities and the last passed battle with its rank, which activityInstance holds
 * until its reward is taken. With a nonzero code, both stay as they were.
 */
namespace brav.vrk.battle.logic.net.command;

public sealed class LoadActivityCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadActivity();
        onAnswer<P_SC_LoadActivity_Ack>(ack =>
        {
            if (ack.code == 0)
            {
                account?.activityControl.updateActivity(ack.activityList);
                account?.activityInstance.passActivityInstance(ack.passActivityData.activityID, ack.passActivityData.rank);
            }
            finish(ack.code == 0);
        });
    }
}
