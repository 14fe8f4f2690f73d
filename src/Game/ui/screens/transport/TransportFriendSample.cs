using game.ui.samples;
using game.ui.uidata.friend;
using game.ui.uidata.guild;

namespace game.ui.uidata.transport;

[SampleOf(UIPaths.CALL_FRIEND)]
public sealed class TransportFriendSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        FriendSample.addFriends();
        GuildSample.loadOwnGuild();
        UIModule.getInstance().open(UIPaths.CALL_FRIEND);
    }
}

[SampleOf(UIPaths.CALL_FRIEND + " guild")]
public sealed class TransportGuildMateSample() : FollowUpSample(UIPaths.CALL_FRIEND, "Info/Invite/bg/InviteArea/Tab/Guild");
