/*
 * Tests the templates that wait for a hit, a distance walked or a loss of hit points and then
 * start another template. The constructor starts a long source skill, which hurtHero names as the
 * cause of each hit, and prepares a probe that adds the damage in its skill context to a shared
 * list. A test runs a listener, causes the event, lets the battle advance and reads from the list
 * how often, and with what damage, the probe ran.
 */
using lumo.math;
using brav.vrk.battle.logic.skill.templates;
using static ProtoC;

namespace Game.Tests.battle.skill.templates;

public sealed class ListenerTemplateTests : TemplateFixture
{
    private const int LONG = 2000;

    private readonly List<int> damages = [];
    private readonly Probe answer;
    private readonly Skill source;

    public ListenerTemplateTests()
    {
        answer = probe("answer");
        answer.onRoutine = (skill, _) => damages.Add(skill.context.damage);
        source = run(probe("source", length: LONG))!;
    }

    [Fact]
    public void Each_new_hit_is_answered_once_and_earlier_ones_never()
    {
        hurtHero(1);
        // The 1 in the filter is the index of the probe in this run, the listener being 0. Hit 1
        // came too early and hit 3 is critical, so only 2 is answered.
        run(new ListenHurtLogic { filter = onEnemy(1), crtical = LISTEN_CRTICAL_TYPE.LDT_NOT_CRTICAL, length = LONG }, inactive(answer));

        hurtHero(2);
        hurtHero(3, isCritical: true);
        step(3);

        Assert.Equal([2], damages);
        Assert.Contains($"answer enter {MONSTER}", done);
    }

    [Fact]
    public void A_listener_can_answer_with_a_script_that_gets_the_damage()
    {
        var script = new UnitFilter { type = UnitFilter.COMBINE };
        script.body.combine = new() { templateOnEnemy = defineScript("answer", answer) };
        run(onTarget(new ListenDamageLogic { filter = script, length = LONG }));

        hurtHero(7);
        step();

        Assert.Equal([7], damages);
    }

    [Fact]
    public void The_collecting_listener_answers_the_hit_that_started_it_on_every_run()
    {
        hurtHero(5);

        // No new hit falls between the two runs, so the second 5 is the same hit answered again.
        run(new ListenHur2tLogic { filter = onEnemy(1), length = LONG }, inactive(answer));
        step();

        Assert.Equal([5, 5], damages);
    }

    [Fact]
    public void A_move_listener_fires_once_per_distance_and_then_unregisters()
    {
        var self = new UnitFilter { body = { template = new() { templateOnSelf = 1 } } };
        run(new ListenMoveLogic { filter = self, distance = 1000, length = 6 * LOGIC_FRAME }, inactive(answer));

        // Each frame adds half a cell and a distance of 1000 is one cell: 6 × 0.5 = 3 cells, hence
        // three answers.
        for (var frame = 0; frame < 6; frame++)
        {
            battle.frame.currentFrame++;
            hero.statistics.addMoveInfo(VInt3.zero, new VInt3(VInt.Half, 0, 0));
            battle.routine(LOGIC_FRAME);
        }

        Assert.Equal((3, 0), (damages.Count, hero.statistics.moveListenCount));
    }

    [Fact]
    public void The_hit_point_watch_fires_once_after_a_loss()
    {
        run(new ChekcHpLogic { hp = 100, templateIndex = 1, length = LONG }, inactive(answer, SKILL_TARGET.ST_SELF));
        step(2);
        Assert.Empty(damages);

        hero.attribute.hp -= 10;
        step(4);

        Assert.Single(damages);
    }

    private void hurtHero(int damage, bool isCritical = false) =>
        StatisticsControl.addDamageInfo(source, monster, hero, damage, isCritical);
}
