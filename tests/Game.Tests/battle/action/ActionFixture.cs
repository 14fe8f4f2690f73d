/*
 * Puts the hero and the monster on the map and offers short ways to request actions for them. The
 * constructor relies on the battle that the base has already opened, and starts to record events
 * last, so those raised while the units are placed stay out of the list. Tests pass a callback to
 * set or force, which fills a new request and returns whether the unit accepted it; push, spell,
 * cast and stun are meant for such callbacks.
 */
using brav.core;
using lumo.math;
using static ProtoC;

/// <summary>The base of the tests in which units act: the hero and the monster stand on the map, two cells apart.</summary>
public abstract class ActionFixture : SkillFixture
{
    /// <summary>
    /// In milliseconds, about 1,515 frames of 66 ms, so a skill of this length outlasts the 200
    /// frames that the longest of these tests steps.
    /// </summary>
    protected const int LONG = 100_000;

    /// <summary>The type names of the events that were raised.</summary>
    protected readonly List<string> events = [];

    protected ActionFixture()
    {
        hero.location.enterMap(new VInt3(10, 0, 10), minDistance: 0, autoPadding: false);
        monster.location.enterMap(new VInt3(12, 0, 10), minDistance: 0, autoPadding: false);
        battle.playerControl.playerList[0].handle = hero.handle;
        EventModule.getInstance().dispatchCenter += e => events.Add(e.GetType().Name);
    }

    protected static bool set(BattleUnit unit, UNIT_ACTION_CHANNEL_TYPE channel, System.Action<ActionUseContext> fill)
    {
        var request = new ActionUseContext();
        fill(request);
        return unit.action.setAction(channel, request, byTemplate: false, originator: null);
    }

    protected static bool force(BattleUnit unit, UNIT_ACTION_CHANNEL_TYPE channel, System.Action<ActionUseContext> fill)
    {
        var request = new ActionUseContext();
        fill(request);
        return unit.action.forceSetAction(channel, request, byTemplate: false, originator: null);
    }

    /// <summary>
    /// The repelTime is written after setRepel, which takes no such argument here. With 0 the unit
    /// refuses the request.
    /// </summary>
    protected static void push(ActionUseContext request, int time, int repelTime)
    {
        request.setRepel(time, 5000, synchroForward: true, VInt3.right);
        request.body.repel.repelTime = repelTime;
    }

    /// <summary>
    /// Writes type and body directly. Both must name the same action, because the type decides
    /// which body is used.
    /// </summary>
    protected static void spell(ActionUseContext request, Skill skill, int time)
    {
        request.type = (byte)UNIT_ACTION_TYPE.UAT_SPELL;
        request.body.spell = new() { curSkill = skill.handle, time = time };
    }

    protected static void cast(ActionUseContext request, Skill skill, int time)
    {
        request.type = (byte)UNIT_ACTION_TYPE.UAT_CAST_SKILL;
        request.body.castSkill = new() { curSkill = skill.handle, time = time };
    }

    protected static void stun(ActionUseContext request, Skill skill, int time)
    {
        request.type = (byte)UNIT_ACTION_TYPE.UAT_STUN;
        request.body.stun = new() { curSkill = skill.handle, time = time };
    }
}
