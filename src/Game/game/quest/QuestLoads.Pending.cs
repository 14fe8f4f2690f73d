using brav.vrk.battle.logic.net.command;

namespace brav.vrk.quest.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadQuestCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadQuest();
        onAnswer<P_SC_LoadQuestInfo_Ack>(_ => finish(true));
        onAnswer<P_SC_LoadQuestLogBody_Ntf>(_ => { });
    }
}
