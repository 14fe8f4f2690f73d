using brav.vrk.battle.logic.net.command;

namespace brav.vrk.achievement.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadAchievementCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadAchievement();
        onAnswer<P_SC_LoadAchievementInfo_Ack>(_ => finish(true));
        onAnswer<P_SC_LoadAchievementLogBody_Ntf>(_ => { });
    }
}
