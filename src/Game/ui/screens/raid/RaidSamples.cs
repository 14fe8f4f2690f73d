using brav.vrk.battle.logic.room.e;
using brav.vrk.rank;
using game.ui.samples;
using static ProtoC.DIFFICULTY_TYPE;

namespace game.ui.uidata.raid;

/// <summary>A room screen in the camp, with or without a room.</summary>
public abstract class RoomSample : ScreenSample
{
    private const int LEVEL = 19;

    /// <summary>A day for which the table has a hunt.</summary>
    private const int NOW = 1_780_000_000;

    protected static void openLobby(DIFFICULTY_TYPE type)
    {
        SamplePlayer.inCamp();
        time.reset(NOW, time.timeZone);
        SamplePlayer.character.getCharDetailData().level = LEVEL;
        RoomScreen.openFor((byte)type);
    }

    /// <summary>The sample player owns the room. The first guest is ready.</summary>
    protected static void openRoom(DIFFICULTY_TYPE type, int instanceID, params string[] guests)
    {
        openLobby(type);
        var room = new RoomDetailData { instanceType = (byte)type, instanceID = instanceID, roomID = 1042, passWord = "7741", charList = [] };
        foreach (var (index, nickname) in guests.Prepend(SamplePlayer.NICKNAME).Index())
        {
            var looks = CharacterDataDetail.convertFrom(LocalPlayer.hero!);
            looks.nickname = nickname;
            looks.userID = SamplePlayer.USER_ID + index;
            looks.level = SamplePlayer.LEVEL + 4 * index;
            if (index > 0)
                (looks.hair, looks.hairColor, looks.head) = ((byte)(2 * index), (byte)(3 * index), []);
            var state = index < 2 ? ROOMSTATE.RS_READY : ROOMSTATE.RS_ENTER;
            room.charList.Add(new() { index = index, roomOwner = index == 0, state = (byte)state, charData = looks });
        }
        SamplePlayer.character.challengeRoomControl.joinRoom(room);
        SamplePlayer.character.roomCtrl.fireJoinRoomEvent();
        SamplePlayer.character.roomCtrl.updateRoomData(index: 2, room);
        CommandModule.getInstance().reset();
    }

    protected static void click(string screen, string path)
    {
        tap(UIModule.getInstance().getUIDataByName(screen)!.Node.Need(path));
        CommandModule.getInstance().reset();
    }

    protected static void say(int guest, string nickname, string text) => EventModule.raise<ReceiveNewChatEvent>(e => e.newChatInfo = new ChatInfo
    {
        type = (byte)CHAT_CHANNEL_TYPE.CCT_ROOM,
        time = time.now(),
        speaker = new() { userID = (uint)(SamplePlayer.USER_ID + guest), nickname = nickname },
        speakerColor = "1",
        content = new() { content = text, attachedItem = [] },
        target = new(),
    });
}

[SampleOf(UIPaths.CHOOSE_MODE)]
public sealed class ChooseModeSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp().hero.attribute.level = 20;
        UIModule.getInstance().openOverlay(UIPaths.CHOOSE_MODE);
    }
}

[SampleOf(UIPaths.TEAM)]
public sealed class TeamRoomSample : RoomSample
{
    protected override void open() => openRoom(DT_NORMAL, instanceID: 1, "夜行的白鸦");
}

[SampleOf(UIPaths.TEAM + " invitation")]
public sealed class RoomInvitationSample : RoomSample
{
    protected override void open()
    {
        openRoom(DT_NORMAL, instanceID: 1);
        foreach (var (index, nickname) in ((string[])["夜行的白鸦", "不肯熄灭的最后一盏灯", "Wren", "石阶上的猫"]).Index())
        {
            SamplePlayer.account.friendControl.friendList.Add(new FriendDesc
            {
                userID = (ulong)(SamplePlayer.USER_ID + 1 + index),
                state = (byte)FRIEND_STATE.FS_IDLE,
                characterList = [new() { nickname = nickname, level = (short)(30 - 4 * index), achievementStarNum = 140 - 25 * index }],
            });
        }
        click(UIPaths.TEAM, "Team/Room/Grid/charInfo (1)/Invite");
    }
}

[SampleOf(UIPaths.TEAM + " password")]
public sealed class RoomPasswordSample : RoomSample
{
    protected override void open()
    {
        openRoom(DT_NORMAL, instanceID: 1);
        click(UIPaths.TEAM, "Team/Room/RoomInfo");
    }
}

[SampleOf(UIPaths.HUNTER)]
public sealed class HuntLobbySample : RoomSample
{
    protected override void open() => openLobby(DT_HUNT);
}

[SampleOf(UIPaths.HUNTER + " search")]
public sealed class RoomSearchSample : RoomSample
{
    protected override void open()
    {
        openLobby(DT_HUNT);
        click(UIPaths.HUNTER, "Team/Lobby/EnterRoom/Add_Button_Grid/Search");
    }
}

[SampleOf(UIPaths.HUNTER + " room")]
public sealed class HuntRoomSample : RoomSample
{
    protected override void open()
    {
        openRoom(DT_HUNT, instanceID: 2, "夜行的白鸦", "不肯熄灭的最后一盏灯");
        say(1, "夜行的白鸦", "药带够了，随时可以出发");
        say(0, SamplePlayer.NICKNAME, "再等一下，还有人没准备");
    }
}

[SampleOf(UIPaths.CHALLENGE)]
public sealed class ChallengeLobbySample : RoomSample
{
    protected override void open() => openLobby(DT_CHALLENGE);
}

[SampleOf(UIPaths.CHALLENGE + " room")]
public sealed class ChallengeRoomSample : RoomSample
{
    protected override void open()
    {
        openRoom(DT_CHALLENGE, instanceID: 1, "夜行的白鸦");
        string[] fastest = ["不肯熄灭的最后一盏灯", "Wren", "石阶上的猫", "夜行的白鸦", "老贾的学徒"];
        EventModule.raise<LevelRankBank.GetDataEvent>(e => (e.checkPoint, e.data) =
            (1, [.. fastest.Select((nickname, place) => new LevelRankData { nickname = nickname, usedTime = 83 + 11 * place })]));
        say(1, "夜行的白鸦", "再叫一个人吧");
    }
}

[SampleOf(UIPaths.CHALLENGE + " team")]
public sealed class TeamChallengeSample() : FollowUpSample(UIPaths.CHALLENGE, "Mission/Tabs/Team");

[SampleOf(UIPaths.CHALLENGE + " alone")]
public sealed class SingleChallengeSample() : FollowUpSample(UIPaths.CHALLENGE, "Team/Lobby/EnterSingle");

[SampleOf(UIPaths.HUNTER + " waiting")]
public sealed class RoomWaitSample : RoomSample
{
    protected override void open()
    {
        openLobby(DT_HUNT);
        tap(UIModule.getInstance().getTop()!.Node.Need("Team/Lobby/EnterRoom/Add_Button_Grid/QuickJoin"));
    }
}
