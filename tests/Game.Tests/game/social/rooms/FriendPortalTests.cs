using brav.ui;
using brav.vrk.common.etc;
using Engine.Input;
using Engine.Widgets;
using game.ui.uidata.bag;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.game.social.rooms;

/// <summary>A friend joins a running raid.</summary>
public sealed class FriendPortalTests : RoomFixture
{
    private const int SCROLL = 2105;
    private const uint RAID = 1;
    private const string INVITE = UIPaths.CALL_FRIEND + "/Info/Invite/bg/InviteArea/";

    private static BattleUnit? gate => battle.unitPool.getUnit(GlobalConfigReader.getInstance().friend_teleport);
    private static int scrolls => hero.asHero().bag.getItemSum(SCROLL);
    private BattleUnit? bobsHero => battle.unitPool.findActiveObject(battle.playerControl.findUnitHandeByUserID(bob.UserID));

    [Fact]
    public void A_friend_comes_through_the_gate_and_joins_the_team()
    {
        arrange(player =>
        {
            player.User.Section<FriendBook>().friendIDs.Add(bob.UserID);
            player.Inventory.Add(server.Items.Create(SCROLL));
        });
        reenterCamp();
        open(UIPaths.FUBEN_INFO);
        travel(() => tap(UIPaths.FUBEN_INFO + "/Join"));
        travel(() => tap(UIPaths.BATTLE + "/FubenReady/Ready"));
        type("ai off");

        var summons = TestObjectives.enable(QuestObjectType.QOT_SUMMON_FRIEND, goal: 5);
        readScroll();
        var place = gate!.location.position;
        press(Key.E);
        press(INVITE + "Friend_list/View/Rows/Row (0)");
        press(INVITE + "InviteBtn");
        Assert.Equal((0, true), (scrolls, gate.isSleep()));

        var invitation = bob.Await<P_BC_InvitedBattle_Ntf>();
        bob.Join(invitation.battleID, inviterID: (int)invitation.userID);
        runUntil(() => bobsHero != null && gate == null);
        Assert.Equal((place, 1u), (bobsHero!.location.bornPosition, summons.getProgress()));
        Assert.Equal(CAMP_RELATION_TYPE.CRT_ALLY, hero.camp.getCampRelation(bobsHero));
    }

    [Fact]
    public void An_invited_player_fights_along_and_gets_the_reward()
    {
        bob.GoTo(new() { instanceType = (byte)DIFFICULTY_TYPE.DT_TEAMRAID, floor = 1, raidID = RAID });
        Assert.Equal(0, inviteAnn());
        travel(confirm);
        Assert.True(hero.asHero().team.isTeamMate(bobsHero!));

        slayMonsters();
        press(UIPaths.RAID_PASS + "/Home");
        press(CLAIM);
        Assert.Equal(0, account.mpraidControl.getMaxPassedLevel(RAID));
        runSeconds(4);
        press(UIPaths.FUBEN_END + "/Reward");
        travel(confirm);
        Assert.True(battle.floor.isLobby());
    }

    [Fact]
    public void Outside_a_raid_nobody_can_be_invited_and_the_scroll_is_kept()
    {
        bob.GoTo(ScriptedPeer.Floor(1));
        Assert.NotEqual(0, inviteAnn());

        arrange(player => player.Inventory.Add(server.Items.Create(SCROLL)));
        readScrollInVain();
        goToFloor(1);
        readScrollInVain();

        void readScrollInVain()
        {
            var toast = toastScreen.Need<Label>("info_l/text");
            toast.Text = "";
            readScroll();
            Assert.Equal(("传送门只能在团本中打开", 1, null), (toast.Text, scrolls, gate));
        }
    }

    private int inviteAnn()
    {
        var code = bob.Ask<P_BC_InviteBattle_Ack>(new P_CB_InviteBattle_Req { userID = (uint)account.userID }).code;
        settle();
        return code;
    }

    private void readScroll()
    {
        runUntil(() => node(UIPaths.BATTLE + "/Joystick").Active);
        var scroll = stored(player => player.Inventory.In(BAG_TYPE.BT_BAG).First(item => item.id == SCROLL));
        BagCommand.sendUseItemCommand(scroll.bagIndex, scroll.pos);
        settle();
    }
}
