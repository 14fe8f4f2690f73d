using game.ui.samples;
using game.ui.uidata.friend;

namespace game.ui.uidata.transport;

[SampleOf(UIPaths.CALL_FRIEND)]
public sealed class TransportFriendSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        FriendSample.addFriends();
        UIModule.getInstance().open(UIPaths.CALL_FRIEND);
    }
}
