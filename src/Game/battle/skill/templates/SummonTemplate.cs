using brav.debug.profile;
using brav.vrk.battle.logic.skill.components;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// A template that works on units: it enters each of them once, runs for each as often per frame as its components say, and
/// leaves them all. Summoned units are entered as they appear.
/// </summary>
[Record]
public abstract partial class SummonTemplate : SkillTemplateBase
{
    /// <summary>The unit or units that it works on.</summary>
    public SKILL_TARGET target;

    public virtual void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) { }

    public virtual void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) { }

    public virtual void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) { }

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        data.enteredIndex = SkillTemplate.NONE;
        initSummer(skill, data);
        return true;
    }

    public override void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        base.routine(skill, data, deltaTime);
        RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
        initSummer(skill, data);
        if (target != SKILL_TARGET.ST_SUMMON)
            routine(skill, data, deltaTime, skill.getUnit(target));
        else // includes units that are summoned during the loop
            for (var place = (int)SKILL_TARGET.ST_SUMMON; place < skill.units.Count; place++)
                routineSummon(skill, data, deltaTime, place);
        monitor?.stop("cost:{0} index:{1} Template[{2}] routine", data.index.ToString(), GetType().Name);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.enteredIndex == SkillTemplate.NONE)
            return;

        if (target != SKILL_TARGET.ST_SUMMON)
            leave(skill, data, skill.getUnit(target));
        else
            for (var place = (int)SKILL_TARGET.ST_SUMMON; place < skill.units.Count; place++)
                leave(skill, data, skill.getUnit(place));
    }

    /// <summary>Returns how many times the template runs for the unit in this frame.</summary>
    public int getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        if (m_components == null)
            return 1;

        var votes = new RoutineCount();
        votes.reset();
        foreach (SkillComponent component in m_components)
            component.getRoutineCount(skill, data, unit, ref votes);
        return votes.getRoutineCount();
    }

    /// <summary>Enters the units that haven't been entered yet.</summary>
    public void initSummer(Skill skill, SkillTemplate data)
    {
        if (target == SKILL_TARGET.ST_SUMMON)
            enterSummons(skill, data);
        else if (findAdmittedTarget(skill, data) is { } unit && data.enteredIndex is SkillTemplate.NONE or 0)
            enterTarget(skill, data, unit);
    }

    /// <summary>Runs the template for a unit as often as its components say.</summary>
    public void calcRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        int count = getRoutineCount(skill, data, unit);
        if (count == 0)
        {
            skill.addLog(data, "skip do routine,check condition failed");
            data.collectRoutineState(skill, SkillTemplate.STATUS_TYPE.ST_SKIP_ROUTINE);
            return;
        }

        data.collectRoutineState(skill, SkillTemplate.STATUS_TYPE.ST_ROUTINE);
        for (int left = count == -1 ? 1 : count; left > 0; left--)
        {
            doRoutine(skill, data, deltaTime, unit);
            if (m_components == null)
                continue;
            foreach (SkillComponent component in m_components)
            {
                skill.addLog(data, $"do routine,unit = {unit}");
                component.doRoutine(skill, data, unit);
            }
        }
    }

    /// <summary>
    /// Leaves every unit that was entered, even a dead one. Templates that must undo their entry call this instead of the
    /// default leave, which skips the dead and includes units that were never entered.
    /// </summary>
    protected void leaveEnteredUnits(Skill skill, SkillTemplate data)
    {
        if (data.enteredIndex == SkillTemplate.NONE)
            return;
        if (target != SKILL_TARGET.ST_SUMMON && skill.getUnit(target) is { } single)
            doLeave(skill, data, single);
        for (var place = (int)SKILL_TARGET.ST_SUMMON; place <= data.enteredIndex; place++)
            if (skill.getUnit(place) is { } summoned)
                doLeave(skill, data, summoned);
    }

    /// <summary>Returns the target if it exists and the components let the template run for it. Logs why not otherwise.</summary>
    protected BattleUnit? findAdmittedTarget(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(target) is not { } unit)
            skill.addLog(data, $"skip do enter,because find target:{(int)target} failed");
        else if (getRoutineCount(skill, data, unit) < 1)
            skill.addLog(data, "skip do enter,check condition failed");
        else
            return unit;
        return null;
    }

    /// <summary>A unit that fails the conditions blocks the ones after it. Dead units are entered too.</summary>
    private void enterSummons(Skill skill, SkillTemplate data)
    {
        int first = data.enteredIndex == SkillTemplate.NONE ? (int)SKILL_TARGET.ST_SUMMON : data.enteredIndex + 1;
        int end = Math.Min(skill.units.Count, SkillTemplate.NONE); // higher indexes don't fit in a byte
        for (int place = first; place < end; place++)
        {
            debuger.assert(place >= (int)SKILL_TARGET.ST_SUMMON,
                $"init summer error! skill={skill.handle} path={skill.getInfo()?.getFileName()} template={data} fromIndex={first} endIndex={end - 1}");
            if (skill.getUnit(place) is not { } unit)
                continue;
            if (getRoutineCount(skill, data, unit) < 1)
            {
                skill.addLog(data, $"skip do enter,check condition failed,unit={unit}");
                return;
            }
            data.enteredIndex = (byte)place;
            enter(skill, data, unit);
        }
    }

    private void enterTarget(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        data.enteredIndex = 1;
        if (isLogic() && checkDead(unit))
            skill.addLog(data, $"skip do enter,because unit:{unit} dead");
        else
            enter(skill, data, unit);
    }

    private void enter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        skill.addLog(data, $"do enter,unit = {unit}");
        data.collectRoutineState(skill, SkillTemplate.STATUS_TYPE.ST_ENTER);
        doEnter(skill, data, unit);
    }

    private void routine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit? unit)
    {
        if (unit == null)
            skill.addLog(data, $"skip routine,because find {(int)target} failed");
        else if (isLogic() && checkDead(unit))
            skill.addLog(data, $"skip routine,because unit:{unit} dead");
        else
            calcRoutine(skill, data, deltaTime, unit);
    }

    private void routineSummon(Skill skill, SkillTemplate data, int deltaTime, int place)
    {
        if (skill.getUnit(place) is not { } unit)
            skill.addLog(data, $"skip routine,because find unit:{skill.units[place]} failed");
        else if (isLogic() && unit.isDead())
            skill.addLog(data, $"skip routine,because unit:{unit} dead");
        else
            calcRoutine(skill, data, deltaTime, unit);
    }

    private void leave(Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        if (unit == null)
            skill.addLog(data, $"skip do leave,because find {(int)target} failed");
        else if (isLogic() && unit.isDead())
            skill.addLog(data, $"skip do leave,because unit:{unit} dead");
        else
            doLeave(skill, data, unit);
    }
}
