/*
 * Tests the skill pool from the start of a skill to its removal, for combined skills, AI scripts
 * and buffs. The tests build templates with probe, start them through run or an add method of the
 * pool, and move time on with step. A start already runs the first frame, so a skill stands at 66
 * before the first step, and a step adds another 66 at normal speed. Results are read from the
 * skill, from the pool, or from done, the log of what the probes did.
 */
using brav.vrk.battle.logic.skill;
using static ProtoC;

namespace Game.Tests.battle.skill;

/// <summary>How each kind of skill starts, runs and ends.</summary>
public sealed class SkillPoolTests : SkillFixture
{
    private const uint BUFF = 5;

    [Fact]
    public void A_skill_runs_once_in_the_frame_in_which_it_begins()
    {
        Probe starter = probe("starter", length: 70);
        Skill? started = null;
        // The starter runs again in the next step, and ??= keeps that run from starting a second
        // skill. The inner skill begins while its starter's frame is still being worked on, so 132
        // at the first assert would mean it ran twice in that frame.
        starter.onRoutine = (_, _) => started ??= run(probe("started", length: 500));
        run(starter);
        Assert.Equal(66, started!.getTime());
        step();
        Assert.Equal(132, started.getTime());
    }

    [Fact]
    public void A_skill_without_lasting_templates_is_not_kept()
    {
        Assert.Null(run());
        // A probe of length 0 enters, runs and leaves within the starting frame, so nothing is
        // left to keep.
        Assert.Null(run(probe("moment")));
        Assert.All(Enumerable.Range(0, battle.skillPool.Count), slot => Assert.Null(battle.skillPool.getObject(slot)));
    }

    [Fact]
    public void Scripts_of_an_ai_repeat_until_they_are_stopped()
    {
        Skill script = battle.skillPool.addAI(define(SKILL_TYPE.ST_AI, probe("round", length: 70)), aimed())!;
        // A round of length 70 takes two frames, 66 and 132. The start and four steps make five
        // frames, so the third round has just begun.
        step(4);
        Assert.Equal(["round enter 1", "round enter 1", "round enter 1"], done.Where(line => line.Contains("enter")));

        script.body.ai.priority = 2; // from now on the unit's AI runs it
        int time = script.getTime();
        step();
        Assert.Equal(time, script.getTime());

        script.forceStop();
        step();
        Assert.Null(battle.skillPool.findActiveObject(script.handle));
    }

    [Fact]
    public void A_script_inherits_the_level_and_origin_of_its_parent_skill()
    {
        Skill parent = run(probe("parent", length: 500))!;
        parent.level = 4;
        BattleUnit third = spawn(MONSTER);
        var byThird = new SkillUseContext();
        byThird.setSelf(third, null);

        Skill own = start(aimed(), parent);
        Skill others = start(byThird, parent);
        Skill alone = start(aimed(), null);

        // The parent's level 4 wins over the 9 passed by start, which counts only for the script
        // without a parent.
        Assert.Equal((4, parent.originSkill, hero.handle), (own.level, own.originSkill, own.units[0]));
        // Although the third unit uses the script, the hero stays in slot 0 and remains the
        // originator; the user goes to slot 2.
        Assert.Equal((hero.handle, third.handle, hero.handle), (others.units[0], others.units[2], others.context.originator));
        Assert.Equal((9, alone.handle), (alone.level, alone.originSkill));
    }

    [Theory]
    [InlineData(3, 1, true, 2)]
    [InlineData(3, 3, false, 0)]
    [InlineData(0, 1, false, 0)]
    public void A_buff_restarts_with_its_remaining_layers(int layers, int cost, bool goesOn, int left)
    {
        Skill buff = startBuff(layers, lifeTime: 1000);
        step(3);
        Assert.Equal(goesOn, buff.subLayer(cost));
        Assert.Equal(left, buff.getLayer());
        // A restart sets the time back and runs the first frame at once. Without it the time would
        // be 264, after the start and three steps.
        if (goesOn)
            Assert.Equal(66, buff.getTime());
    }

    [Theory]
    [InlineData(200, 3, 1)]
    [InlineData(200, 4, 0)]
    [InlineData(-1, 50, 1)]
    public void A_buff_ends_with_its_lifetime(int lifeTime, int frames, int left)
    {
        // The start is the first frame, hence one step fewer below. Three frames reach 198, still
        // within 200, and the fourth reaches 264. A lifetime of -1 sets no end.
        Skill buff = startBuff(layers: 1, lifeTime);
        step(frames - 1);
        Assert.Equal(left, battle.skillPool.findActiveObject(buff.handle) == null ? 0 : 1);
    }

    [Fact]
    public void Bullet_times_are_counted_over_all_units()
    {
        hero.skill.bulletTimes = 2;
        Assert.Equal(2, battle.skillPool.getBulletTimes());
        battle.skillPool.addBulletTimes(-2);
        Assert.Equal(0, battle.skillPool.getBulletTimes());
        Assert.Throws<Exception>(() => battle.skillPool.addBulletTimes(-1));
    }

    private Skill start(SkillUseContext context, Skill? parent) =>
        battle.skillPool.addSkillCombine(define(SKILL_TYPE.ST_COMBINE, probe("script", length: 500)), context, parent, 9)!;

    private Skill startBuff(int layers, int lifeTime)
    {
        Put(new BuffInfo { id = BUFF, name = "", desc = new LangText(), templatePath = "", autoDeletePath = "", forceDeletePath = "", frameExecute = 1 });
        SkillInfoEx info = define(SKILL_TYPE.ST_BUFF, probe("buff", length: 10));
        // The pool is given at least one layer; withLayers then writes the wanted number, so that
        // a buff with 0 layers can be tested too.
        return battle.skillPool.addBuff(info, aimed(), lifeTime, Math.Max(1, layers), 1, (int)BUFF, 0) is { } buff
            ? withLayers(buff, layers)
            : throw new InvalidOperationException();
    }

    private static Skill withLayers(Skill buff, int layers)
    {
        buff.body.buff.layerCount = layers;
        return buff;
    }
}
