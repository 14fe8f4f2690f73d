/*
 * Checks how a skill's time advances and in which frame and order its templates enter, run and
 * leave. Probes write each event to done as name, event and, last, the handle of the unit
 * concerned: 1 is the hero, 2 the monster. The number after run@ is the time since the template's
 * own start. Because run already plays the first frame, tests clear done before they look at what
 * a later step adds.
 */
using brav.vrk.battle.logic.skill.components;
using static ProtoC;
using static ProtoC.FrameSynchr;

namespace Game.Tests.battle.skill;

/// <summary>The time of a skill, and when its templates enter, run and leave.</summary>
public sealed class SkillTimelineTests : SkillFixture
{
    [Theory]
    [InlineData(0, false, false, 0, 66)]
    [InlineData(50_000, false, false, 0, 66)]
    [InlineData(50_000, true, false, 0, 99)]
    [InlineData(-30_000, true, false, 0, 46)]
    [InlineData(0, false, false, 1, 13)]
    [InlineData(50_000, true, false, 1, 19)]
    [InlineData(10_000, true, true, 0, 79)]
    public void Skill_time_advances_at_the_speed_of_the_skill(int increase, bool asAttack, bool asCast, byte bulletTimes, int expected)
    {
        Skill skill = run(probe("long", length: 10_000))!;
        skill.context.speedIncrease = increase;
        skill.matchAttackSpeed = asAttack;
        skill.matchCastSpeed = asCast;
        hero.skill.bulletTimes = bulletTimes;
        int before = skill.getTime();

        step();

        // A normal frame is 66, and increases are in thousandths of a percent: 50,000 gives 99.
        // They count only if the skill matches that kind of speed, and with both kinds they add
        // up: 10,000 twice gives 79. One bullet time leaves a fifth, rounded down: 13 from 66, 19
        // from 99.
        Assert.Equal(expected, skill.getTime() - before);
        Assert.Equal(before, skill.getLastTime());
    }

    [Fact]
    public void Templates_enter_run_and_leave_in_their_time()
    {
        Skill? skill = run(probe("moment"), probe("late", time: 100, length: 40), probe("off"), probe("long", length: 200));
        // Within a frame a template's enter is followed by its run, but the leaves come after the
        // runs of all templates. "late" is missing because its start, 100, is not reached at 66.
        Assert.Equal(["moment enter 1", "moment run@66 1", "off enter 1", "off run@66 1", "long enter 1", "long run@66 1", "moment leave 1", "off leave 1"], done);

        done.Clear();
        step();
        Assert.Equal(["late enter 1", "late run@32 1", "long run@132 1"], done);

        done.Clear();
        step(3);
        // A template still runs in the frame that passes its end and leaves afterwards: "late"
        // ends at 40 but runs at 98, "long" ends at 200 but runs at 264.
        Assert.Equal(["late run@98 1", "long run@198 1", "late leave 1", "long run@264 1", "long leave 1"], done);
        Assert.Null(battle.skillPool.findActiveObject(skill!.handle));
    }

    [Fact]
    public void Inactive_templates_never_run_and_skipped_ones_start_late()
    {
        Probe off = probe("off", length: 100);
        off.active = Probe.OFF;
        Probe skipping = probe("skipping", length: 60);
        // Setting skipFrame holds back the templates behind this one for the current frame only.
        skipping.onRoutine = (skill, _) => skill.skipFrame = true;

        run(off, skipping, probe("behind", length: 100));
        Assert.Equal(["skipping enter 1", "skipping run@66 1", "skipping leave 1"], done);

        done.Clear();
        step();
        // At 132 "behind" is already past its length of 100, yet it still gets one enter, one run
        // and one leave.
        Assert.Equal(["behind enter 1", "behind run@132 1", "behind leave 1"], done);
    }

    [Theory]
    [InlineData(FRAME_MODE.FM_SINGLE, new[] { "shown enter 1", "logic enter 1", "logic run@66 1", "shown run@66 1" })]
    [InlineData(FRAME_MODE.FM_VALIDATE, new[] { "logic enter 1", "logic run@66 1" })]
    public void Presentation_templates_run_only_in_rendered_frames(FRAME_MODE mode, string[] expected)
    {
        battle.frame.reset(mode);
        Probe shown = probe("shown", length: 100);
        shown.isShown = true;

        run(shown, probe("logic", length: 100));
        // Presentation templates enter in the logic frame, but run only here, which is why "shown
        // run" comes last. Validation leaves out both.
        battle.skillPool.routinePerform(16);

        Assert.Equal(expected, done);
    }

    [Fact]
    public void A_template_enters_each_unit_as_it_is_summoned()
    {
        Probe summoner = probe("summoner", length: 70);
        // The summoner runs in two frames, at 66 and 132, so the monster is added to the summoned
        // units twice.
        summoner.onRoutine = (skill, _) => skill.setUnit(SKILL_TARGET.ST_SUMMON, monster.handle);
        Skill skill = run(summoner, probe("each", length: 500, target: SKILL_TARGET.ST_SUMMON))!;
        Assert.Equal(monster, skill.getUnit(SKILL_TARGET.ST_SUMMON));

        step();
        // With two entries the target no longer names a single unit, and getUnit returns null.
        Assert.Null(skill.getUnit(SKILL_TARGET.ST_SUMMON));
        Assert.Equal(["each enter 2", "each run@66 2", "each enter 2", "each run@132 2", "each run@132 2"], done.Where(line => line.StartsWith("each")));

        done.Clear();
        // A unit without hit points gets no leave event, even when the skill is broken off.
        monster.attribute.hp = 0;
        battle.skillPool.breakSkill(skill);
        Assert.Empty(done);
    }

    [Fact]
    public void A_condition_decides_when_a_unit_is_entered()
    {
        var closed = new Vote(TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP, 0);
        run(probe("waiting", length: 500, components: closed));
        Assert.Empty(done);

        closed.vote = TEMPLATE_ROUTINE_INFO.TRI_NORMAL;
        step();
        // Waiting does not move the template's start: the first run reports 132, not 66.
        Assert.Equal(["waiting enter 1", "waiting run@132 1"], done);
    }

    [Fact]
    public void A_template_that_ends_its_skill_leaves_once()
    {
        Probe ending = probe("ending", length: 100);
        // The skill is broken off from inside its own frame. The template must not leave a second
        // time when that frame ends, and "behind" must not enter.
        ending.onRoutine = (skill, _) => battle.skillPool.breakSkill(skill);
        Assert.Null(run(ending, probe("behind", length: 100)));
        Assert.Equal(["ending enter 1", "ending run@66 1", "ending leave 1"], done);
        Assert.NotNull(run(probe("next", length: 100)));
    }
}
