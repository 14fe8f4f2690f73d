/*
 * Tests the data of action requests: what is saved, and how an ActionCaster, the form used in
 * skill templates, is converted into an ActionUseContext for a particular target. A request can
 * hold several bodies at once, and its type tells which one counts. The conversions run a new
 * skill from the hero, aimed at the monster, and read directions from where the two stand.
 */
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Game.Tests.battle.action;

public class ActionRequestTests : ActionFixture
{
    /// <summary>
    /// The size of a saved request whose type has no body to write, as with idle and the AI move.
    /// </summary>
    private const int HEAD_SIZE = 5;

    [Fact]
    public void Only_the_body_that_matches_the_type_is_saved()
    {
        var request = new ActionUseContext();
        request.setDead(6000, monster.handle);
        request.setRepelDead(300, 5, synchroForward: true, VInt3.forward, deadTime: 6000);
        Assert.Equal((6000, 300, 0), (request.body.dead.time, request.body.repelDead.repel.time, request.body.repelDead.dead.leave));

        request.setIdle();
        // The bodies of earlier types stay in memory after the type changes, yet the saved size
        // shows that they are not written.
        Assert.NotNull(request.body.dead);
        Assert.Equal(HEAD_SIZE, save(request).getSize());
        request.setMove(isAI: true);
        Assert.Equal((UAT_AI_MOVE, HEAD_SIZE), ((UNIT_ACTION_TYPE)request.type, save(request).getSize()));

        request.setLateUseCombine(hero, "skill/late", aimed(), interval: 5);
        var loaded = new ActionUseContext();
        loaded.load(save(request));
        Assert.Equal(("skill/late", monster.handle), (loaded.body.lateUseCombine.combinePath, loaded.body.lateUseCombine.context.body.SKillCastTarget.handle));
        Assert.Equal(1, save(new ActionCaster { type = (byte)UAT_AI_MOVE }).getSize());
    }

    [Fact]
    public void A_repel_pushes_away_from_the_named_target()
    {
        monster.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.RIGID_TIME, 500, 0);
        monster.location.forward = VInt3.forward;
        var caster = new ActionCaster { type = (byte)UAT_REPEL, body = { repel = new() { time = 300, speed = 5 } } };

        ActionUseContext.BODY.Repel push = convert(caster, SKILL_TARGET.ST_TARGET).body.repel;
        // The monster stands at x = 12 and the hero at x = 10, so away from the hero is to the
        // right. The repelTime of 500 comes from the monster's RIGID_TIME, not from the caster.
        Assert.Equal((300, 500, VInt3.right), (push.time, push.repelTime, push.dir));

        caster.body.repel.targetID = (byte)SKILL_TARGET.ST_SUMMON; // the skill has no summon
        // Without a unit to be pushed away from, the monster is pushed against its own forward
        // direction.
        Assert.Equal(VInt3.back, convert(caster, SKILL_TARGET.ST_TARGET).body.repel.dir);
        // Here the pushed unit itself is missing, so there is no RIGID_TIME to read and the time
        // stays 0.
        Assert.Equal(0, convert(caster, SKILL_TARGET.ST_SUMMON).body.repel.repelTime);
    }

    [Fact]
    public void Frightened_units_flee_in_a_random_direction()
    {
        var caster = new ActionCaster { type = (byte)UAT_FEAR, body = { fear = new() { time = 1000, setForwardInterval = 660 } } };
        VInt3 first = convert(caster, SKILL_TARGET.ST_TARGET).body.fear.forWard;
        VInt3 second = convert(caster, SKILL_TARGET.ST_TARGET).body.fear.forWard;
        Assert.NotEqual(first, second);
        Assert.True(VInt.Abs(first.magnitude - 2) < VInt.EN2);
        // Right points straight away from the hero, so the flight veers off that line by more than
        // 44 degrees.
        Assert.True(VInt3.Angle(first, VInt3.right) > 44);

        // Off the map there is no direction to flee in, and the result is zero.
        monster.location.leaveMap();
        Assert.Equal(VInt3.zero, convert(caster, SKILL_TARGET.ST_TARGET).body.fear.forWard);
    }

    private ActionUseContext convert(ActionCaster caster, SKILL_TARGET target)
    {
        var request = new ActionUseContext();
        caster.convertContext(request, run(probe("skill", length: LONG))!, target);
        return request;
    }

    private static StreamMessage save(Packable record)
    {
        var message = new StreamMessage();
        record.dump(message);
        return message;
    }
}
