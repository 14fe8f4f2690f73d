using brav.conf;
using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Game.Tests.battle.action;

public class MovingActionTests : ActionFixture
{
    private const uint NPC = 3;
    private const uint ITEM = 16;

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(NPC, UNIT_TYPE.HT_NPC)];

    public MovingActionTests()
    {
        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, 1000, 0); // a cell a second
        monster.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, 5000, 0);
    }

    [Fact]
    public void A_unit_keeps_moving_until_it_gets_another_action()
    {
        hero.location.moveDirection = VInt3.forward;
        set(hero, UACT_FOOT, request => request.setMove(isAI: false));
        step(10);
        assertAt(10, 10 + 66 * VInt.EN2, hero);
        Assert.InRange(hero.statistics.distance, 650, 660);

        set(hero, UACT_FOOT, request => request.setIdle());
        step(10);
        assertAt(10, 10 + 66 * VInt.EN2, hero);
    }

    [Fact]
    public void An_ai_follows_its_path_to_the_end()
    {
        monster.ai!.setPath([cell(12, 10), cell(13, 10), cell(13, 11), cell(13, 12)]);
        set(monster, UACT_FOOT, request => request.setMove(isAI: true));
        step(15);
        Assert.Same(cell(13, 12), monster.location.getCell());
        Assert.Equal(0, monster.ai.getPathLength());
        Assert.True(monster.action.isAction(UACT_FOOT, UAT_IDLE));
    }

    [Fact]
    public void A_pushed_unit_stops_moving_before_it_can_act_again()
    {
        force(monster, UACT_ALL, request => push(request, time: 3 * LOGIC_FRAME, repelTime: 6 * LOGIC_FRAME));
        step(3);
        VInt3 pushed = monster.location.position;
        assertAt(12 + 99 * VInt.EN2, 10, monster);
        Assert.Equal((VInt3.left, VInt3.zero), (monster.location.forward, monster.location.moveDirection));
        step(2);
        Assert.Equal(pushed, monster.location.position);
        Assert.True(monster.action.isAction(UACT_ALL, UAT_REPEL));
        step();
        Assert.True(monster.action.isAction(UACT_ALL, UAT_IDLE));
    }

    [Fact]
    public void A_frightened_unit_changes_direction_at_its_interval()
    {
        battle.frame.currentFrame = 10;
        Skill skill = run(probe("skill", length: LONG))!;
        set(monster, UACT_ALL, request =>
        {
            request.type = (byte)UAT_FEAR;
            request.body.fear = new() { time = LONG, forWard = VInt3.right, setForwardInterval = 660, curSkill = skill.handle };
        });
        step(9);
        Assert.Equal(VInt3.right, monster.location.forward);
        Assert.True(monster.location.position.x > 14);
        step();
        Assert.NotEqual(VInt3.right, monster.location.forward);
    }

    [Fact]
    public void An_npc_that_falls_down_is_removed()
    {
        GlobalConfigReader.getInstance().falldown_start_time = 3 * LOGIC_FRAME;
        BattleUnit npc = place(NPC, 15, 15);
        npc.attribute.hp = 100;
        set(npc, UACT_ALL, request => request.setFallDown(5 * LOGIC_FRAME, monster.handle, isExpected: true));
        step();
        assertAt(15, 15, npc);
        step(3);
        Assert.True((npc.location.position - monster.location.position).magnitude < 5);
        step(2);
        Assert.Null(battle.unitPool.findActiveObject(npc.handle));
    }

    [Fact]
    public void An_item_flies_to_the_hero_that_picks_it_up()
    {
        GlobalConfigReader.getInstance().item_move_speed = 10;
        Put(new ItemInfo
        {
            id = 5,
            type = (byte)ITEM_TYPE.IT_SKILL,
            autoPickUpWaitTime = 500,
            name = new(),
            desc = new(),
            application = new(),
            body = { skill = new() { condition = new() } },
        });
        BattleUnit item = place(ITEM, 15, 10);
        item.asItem().item = new Item { id = 5, type = (byte)ITEM_TYPE.IT_SKILL };
        set(item, UACT_ALL, request => request.setItemMove(hero.handle));
        step(7);
        assertAt(15, 10, item);
        step(3);
        Assert.True(item.location.position.x < 14);
        step(10);
        Assert.Null(battle.unitPool.findActiveObject(item.handle));
        Assert.Single(events, "UseItemsEvent");
    }

    [Fact]
    public void The_action_log_records_start_stop_and_close()
    {
        string logs = Path.Combine(Config.LogRootDir, "log/battle");
        battle.writeLogFlag = true;
        hero.location.moveDirection = VInt3.forward;
        set(hero, UACT_FOOT, request => request.setMove(isAI: false));
        step();
        set(hero, UACT_FOOT, request => request.setIdle());
        step();

        string log = Assert.Single(Directory.GetFiles(logs, "*UAT_MOVE*.log", SearchOption.AllDirectories));
        IEnumerable<string> lines = File.ReadLines(log).Select(line => line.Split("]\t")[^1].Split(' ')[0]);
        Assert.Equal(["move", "stop", "close"], lines);
    }

    private static void assertAt(VInt x, VInt z, BattleUnit unit) =>
        Assert.True((unit.location.position - new VInt3(x, 0, z)).magnitude < VInt.EN2, $"{unit.location.position}");
}
