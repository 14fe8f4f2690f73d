using System.Numerics;
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using Engine.Input;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using lumo.math;
using static ProtoC;
using static ProtoC.ActionType;

namespace Game.Tests.ui.battle;

/// <summary>The panels and bottom tips of a team, with a scripted second player.</summary>
public sealed class TeamHudTests : LiveHudFixture
{
    private const int RARE_SWORD = 1002;
    private const float TIME_TO_NOTICE = 0.4f; // until a click can be meant for a new question

    private readonly ScriptedPeer m_bob;

    public TeamHudTests()
    {
        enterQuietFloor(1);
        m_bob = addPeer("bob").Join(battle.id);
        settle();
        act(m_bob, AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = hero.handle } });
        agree();
    }

    private static IReadOnlyList<Node> tips => node(UIPaths.BOTTOM_TIP + "/tipList").Children;

    private BattleUnit bobsHero => heroOf(m_bob);

    [Fact]
    public void Teammates_roll_for_an_item_revive_each_other_and_go_down_together()
    {
        Assert.Contains("bob", shownTexts(HUD + "TeamInfo"));

        var drop = dropSword();
        moveTo(hero, drop);
        press(Key.E);
        agree();
        passOn(drop);
        runUntil(() => tips.Count == 0);
        Assert.Equal(1, owned(RARE_SWORD));

        var revivals = TestObjectives.enable(QuestObjectType.QOT_REVIVE, goal: 5);
        moveTo(hero, bobsHero);
        kill(bobsHero);
        runSeconds(2);
        press(Key.E);
        runSeconds(1);
        press(Key.E); // doesn't start it over
        runSeconds(1.3f);
        Assert.False(bobsHero.isDead());

        runSeconds(2);
        Assert.Equal(1u, revivals.getProgress());
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        answer("no");
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        travel(agree);
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void Whoever_clicks_yes_all_the_time_joins_the_next_roll_but_not_the_way_down()
    {
        for (var roll = 1; roll <= 2; roll++)
        {
            var drop = dropSword();
            act(m_bob, AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [drop.handle] } });
            var yes = centreOf(tips[0].Need("body/choose/yes"));
            clickFor(seconds: 1);
            passOn(drop);
            if (roll == 2)
                act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
            clickFor(seconds: 4);
            Assert.Equal(roll, owned(RARE_SWORD));

            void clickFor(float seconds)
            {
                for (var end = World.Now + seconds; World.Now < end; runSeconds(0.2f))
                    touch(yes);
            }
        }
        Assert.Equal(centreOf(Assert.Single(tips).Need("body/choose/yes")), Touches.LastPosition);
        runSeconds(0.5f);
        travel(agree);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_invitation_to_the_next_floor_waits_for_the_end_of_a_roll(bool isRollNews)
    {
        var drop = dropSword();
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        m_bob.Act(AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [drop.handle] } });
        if (!isRollNews)
            settle();
        runSeconds(TIME_TO_NOTICE);
        tap(tips[0].Need("body/choose/yes"));
        runSeconds(12); // longer than an invitation and a roll last
        Assert.Equal((1, "小队道具分配中..."), (battle.floor.currentFloor, lastToast));

        travel(agree);
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void A_camp_scroll_is_kept_if_its_reader_rolls_for_an_item()
    {
        const int CAMP_SCROLL = 2104;
        sendLine($"additem {CAMP_SCROLL} 1");
        act(m_bob, AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [dropSword().handle] } });
        ItemGestures.use(hero.asHero().bag.findFirstItemByID(CAMP_SCROLL)!);
        agree();
        runSeconds(5);
        Assert.Equal((1, "道具分配中..."), (owned(CAMP_SCROLL), lastToast));
    }

    [Fact]
    public void Whoever_wins_a_roll_with_full_bags_reads_so_over_the_open_bag()
    {
        var drop = dropSword();
        while (!hero.asHero().bag.isFull(1))
            hero.asHero().bag.pickItemEx(server.Items.Create(SampleItems.KnightSword));
        open(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.Normal));
        act(m_bob, AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [drop.handle] } });
        agree();
        passOn(drop);
        runUntil(() => toastScreen.Need<Label>("info_l/text").Text == "背包已满");
    }

    [Fact]
    public void A_roll_is_asked_about_again_after_a_lost_connection()
    {
        act(AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [dropSword().handle] } });
        Assert.Single(tips);

        reconnect(static () => { });
        agree();
        runUntil(() => owned(RARE_SWORD) == 1);
    }

    [Fact]
    public void An_invitation_that_came_while_the_connection_was_lost_is_asked_about()
    {
        reconnect(() => m_bob.Act(AT_PREPARE_EXIT, new() { unitPrepareExit = new() }));
        travel(agree);
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void The_team_goes_down_although_the_connection_was_lost_with_the_last_yes()
    {
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        Cmd_Frame.sendUnitPrepareExit();
        session.sendData();
        server.Step();
        session.close();
        runUntil(() => isPlaying && battle.floor.currentFloor == 2);
    }

    [Fact]
    public void Whoever_comes_back_after_the_team_has_left_does_not_go_down_alone()
    {
        Cmd_Frame.sendUnitPrepareExit();
        runSeconds(1);
        hero.asHero().team.getTeam()!.leaveTeam(bobsHero, isAtExit: true);
        Assert.True(hero.asHero().exitControl.isPrepareExit());

        hero.asHero().team.retryExit();
        runSeconds(5);
        Assert.Equal(1, battle.floor.currentFloor);
    }

    [Fact]
    public void An_invitation_to_the_next_floor_ends_with_the_team()
    {
        act(m_bob, AT_PREPARE_EXIT, new() { unitPrepareExit = new() });
        Assert.Single(tips);
        act(m_bob, AT_LEAVE_TEAM, new() { leaveTeam = new() { unitHandle = bobsHero.handle, teamID = bobsHero.asHero().team.id } });
        runSeconds(1);
        Assert.Empty(tips);
    }

    [Fact]
    public void Expressions_reach_the_other_player_and_show_over_their_heroes()
    {
        runSeconds(4); // until Bob has dropped into view
        tap(HUD + "RightSidebar/expression");
        runSeconds(0.5f);
        tap(HUD + "Expression/w_bg/bg/ContextArea/Scroll View2/Grid/textbg (0)");
        m_bob.WaitUntil(() => m_bob.SeenActions.Exists(seen => seen.Type == AT_EXPRESSION), "the expression");
        bobShows(BattleUnit.ExpressionType.BET_CHAT, "hello");
        Assert.Equal(["hello", "你好！"], shownTexts("VRK/BattleExpression/ExpressList").Order(StringComparer.Ordinal));

        bobShows(BattleUnit.ExpressionType.BET_PICTURE, "no such picture");
        runUntil(() => shownTexts("VRK/BattleExpression/ExpressList").Length == 0);
    }

    [Fact]
    public void Whoever_speaks_in_view_can_be_read_beside_the_controls()
    {
        string[] controls =
        [
            "RoleInfo/Role_Hp", "minimap/landscape", "BossInfo/MainHp/Hp", "BossInfo/OtherHpList/OtherHp (0)/Hp", "RightSidebar/Bag",
            "ItemQuickUse", "Joystick/Stick/Root", "Joystick/ButtonGroup/Button2",
        ];
        var screen = node(HUD + "minimap").Parent!;
        var layer = LowUIModule.getInstance().getUIData<BattleExpressionUIdata>()!;
        runSeconds(4); // until Bob has dropped into view
        var behind = new HashSet<string>();
        for (var x = -8; x <= 8; x += 4)
        {
            for (var z = -8; z <= 8; z += 4)
            {
                bobsHero.location.doSetPosition(hero.location.position + new VInt3(x, 0, z));
                runSeconds(0.3f);
                bobShows(BattleUnit.ExpressionType.BET_CHAT, "Look at me! Look at me! Look at me! Look at me!");
                if (node("VRK/BattleExpression/ExpressList").Children.FirstOrDefault(static go => go.Active) is not { } bubble)
                    Assert.False(layer.calcUIPos(bobsHero.pgoControl!.getPosition2(), height: 0, out _));
                else
                    behind.UnionWith(controls.Where(control => isOver(Bounds.Of(node(HUD + control), screen), Bounds.Of(bubble.Need("chat"), screen))));
            }
        }
        Assert.Empty(behind);

        static bool isOver(Area a, Area b) => !new Area(Vector2.Max(a.Min, b.Min), Vector2.Min(a.Max, b.Max)).IsEmpty;
    }

    private void reconnect(System.Action meanwhile)
    {
        session.close();
        runUntil(() => !isPlaying);
        meanwhile();
        runUntil(() => isPlaying && node(HUD + "Joystick").Active);
        runSeconds(2); // until the notice about the connection has gone
    }

    private BattleUnit dropSword()
    {
        var count = owned(RARE_SWORD);
        sendLine($"additem {RARE_SWORD} 1");
        runUntil(() => owned(RARE_SWORD) > count);
        var sword = hero.asHero().bag.findFirstItemByID(RARE_SWORD)!;
        act(AT_THROW_ITEM, new() { throwItem = new() { bagIndex = sword.bagIndex, pos = sword.pos, count = 1 } });
        return units.Single(static unit => unit.type == (byte)UNIT_TYPE.HT_ITEM && unit.asItem().item.id == RARE_SWORD);
    }

    private void passOn(BattleUnit drop) => act(m_bob, AT_PICK_CHOOSE, new()
    {
        pickChoose = new() { unitHandle = bobsHero.handle, itemUnitHandle = drop.handle, isGiveUp = true },
    });

    private void agree() => answer("yes");

    private void answer(string button)
    {
        runSeconds(TIME_TO_NOTICE);
        press(Assert.Single(tips).Need("body/choose/" + button));
    }

    private void bobShows(BattleUnit.ExpressionType type, string content) => act(m_bob, AT_EXPRESSION, new()
    {
        expression = new() { type = (byte)type, speakerColor = "", chatContent = new() { content = content, attachedItem = [] } },
    });
}
