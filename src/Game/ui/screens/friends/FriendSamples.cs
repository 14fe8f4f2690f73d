using brav.conf;
using brav.vrk.battle.logic.net.command;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC.FRIEND_STATE;

namespace game.ui.uidata.friend;

[SampleOf(UIPaths.BATTLE + " friends")]
public sealed class FriendSample : FriendPanelSample
{
    private static readonly string[] NAMES =
        ["夜行的白鸦", "Lampwright Odalys", "不眠的守夜人", "苔痕", "Brannoch", "一盏孤灯照长夜", "盐与铁", "Wren", "北境的风", "拾荒者小满"];

    public static void addFriends() => SamplePlayer.account.friendControl.loadFriendList([.. NAMES.Select((name, i) => describe(i + 1, name))]);

    public static FriendDesc describe(int userID, string name) => new()
    {
        userID = (ulong)userID,
        state = (byte)(userID switch { < 4 => FS_IDLE, < 6 => FS_BATTLE, _ => FS_OFFLINE }),
        characterList = [new() { nickname = name, level = (short)(8 + (userID * 17 % 50)), achievementStarNum = userID * 137 % 900 }],
    };

    protected override void choose() => tap("FriendsUI/Window/Friends/View/Rows/Row (1)");
}

[SampleOf(UIPaths.BATTLE + " requests")]
public sealed class FriendRequestSample : FriendPanelSample
{
    protected override void choose()
    {
        screen.Need<Toggle>("FriendsUI/Window/Tabs/Invitations").Value = true;
        tap("FriendsUI/Window/Add");
    }
}

public abstract class FriendPanelSample : CampPanelSample
{
    protected sealed override void openPanel()
    {
        FriendSample.addFriends();
        SamplePlayer.account.friendControl.addFriendInvitation(FriendSample.describe(77, "灰烬旅人"));
        SamplePlayer.account.friendControl.addFriendInvitation(FriendSample.describe(78, "Maelis of the Fen"));
        GMConfig.Instance.showGuildMask = 1;
        SamplePlayer.account.friendControl.addGuildInvitation("长夜守灯会", guildLevel: 4, "不灭的守夜人阿尔德", presidentLevel: 38);
        EventModule.raise<UpdateFriendCommand.FinishEvent>(e => e.openPanel = true);
        screen.Need<TweenPosition>("FriendsUI/Window").Finish();
        choose();
    }

    protected abstract void choose();
}

[SampleOf(UIPaths.BATTLE + " guild invitations")]
public sealed class GuildInvitationsSample : FriendPanelSample
{
    protected override void choose() => tap("FriendsUI/Window/Tabs/GuildInvitations");
}
