using brav.ui;
using LocalServer.Game;
using static ProtoC;

/// <summary>Two players in the camp who are strong enough for every hunt and raid: the real client and bob.</summary>
public abstract class RoomFixture : RecordedBattleFixture
{
    protected const string CLAIM = UIPaths.RAID_REWARD + "/Group/Buttons/Claim";

    private const ushort LEVEL = 60;

    protected RoomFixture()
    {
        bob = addPeer("bob");
        arrange(player => player.Detail.level = bob.Player.Detail.level = LEVEL);
        reenterCamp();
        bob.GoTo(ScriptedPeer.Camp());
    }

    protected ScriptedPeer bob { get; }

    protected static RoomDetailData room => character.challengeRoomControl.getRoomDetailData()!;

    protected int bobCreates(DIFFICULTY_TYPE type, int instanceID, int size, string password = "") =>
        bob.Ask<P_SC_CreateRoom_Ack>(new P_CS_CreateRoom_Req
        {
            instanceType = (byte)type,
            instanceID = instanceID,
            maxCount = size,
            password = password,
            charData = new(),
        }).room.roomID;

    protected void bobJoins(int roomID, string password = "")
    {
        Assert.Equal(0, bob.Ask<P_SC_JoinRoom_Ack>(new P_CS_JoinRoom_Req { roomID = roomID, password = password, charData = new() }).code);
        settle();
    }

    protected void joinBobsGuild()
    {
        const string NAME = "试灯会";
        arrange(_ => bob.Player.QualifyForGuilds());
        Assert.Equal(0, bob.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = NAME, declaration = "" }).code);
        arrange(player => server.FindGuild(NAME)!.Enrol(player.ToGuildUser(), POSITION_TYPE.PT_ELITE));
        reenterCamp();
    }

    /// <param name="picker">The path of the invitation list, with a slash at its end.</param>
    protected void inviteFromGuildTab(string picker)
    {
        press(picker + "Tab/Guild");
        press(picker + "Guild_list/View/Rows/Row (0)");
        press(picker + "InviteBtn");
    }

    protected void bobGetsReady()
    {
        bob.Ask<P_SC_SetStateRoom_Ack>(new P_CS_SetStateRoom_Req { state = (byte)ROOMSTATE.RS_READY });
        settle();
    }

    /// <summary>Bob follows the owner into the room's battle.</summary>
    protected void bobFollows()
    {
        bob.Join(bob.Await<P_SC_RoomEnterBattle_Ntf>().battleID);
        settle();
    }

    /// <summary>Kills all monsters directly. This isn't recorded, so a validator would disagree.</summary>
    protected void slayMonsters()
    {
        runUntil(() =>
        {
            monsters.ForEach(slay);
            return isShown(UIPaths.RAID_PASS);
        });
        settle();
    }
}
