using static brav.vrk.battle.logic.collide.CollideVel;

namespace brav.vrk.battle.logic.skill.components;

/// <summary>
/// Modifies a template: when it runs, for which units, and in which order. A component is stored
/// with its template in the definition file and is shared by all skills of that definition.
/// </summary>
[Record]
public abstract partial class SkillComponent
{
    /// <summary>The skill and template that the check functions run for; see <see cref="setData"/>.</summary>
    [NotOnWire] protected Skill currentSkill;
    [NotOnWire] protected SkillTemplate data;

    /// <summary>Releases an element that a component removes from a list.</summary>
    public delegate void ReleaseFunc(object element);

    /// <summary>Runs once a frame, after the template's own step.</summary>
    public virtual void doRoutine(Skill skill, SkillTemplate data) { }

    /// <summary>Runs after each run of the template for a unit.</summary>
    public virtual void doRoutine(Skill skill, SkillTemplate data, BattleUnit unit) { }

    /// <summary>Votes on how often the template runs for the unit in this frame.</summary>
    public virtual void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result) =>
        result.merge(TEMPLATE_ROUTINE_INFO.TRI_NORMAL, 1);

    /// <summary>Filters or sorts the units, or the hits on units, that the template has collected.</summary>
    public virtual void doUnitList<T>(
        Skill skill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
        where T : ConvertUnitable
    { }

    /// <summary>Filters or sorts the records that the template has collected.</summary>
    public virtual void doList<T>(
        Skill skill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
        where T : class
    { }

    /// <summary>Returns a filter for the units that the template searches, or null. Call <see cref="setData"/> first.</summary>
    public virtual CheckFunc? getUnitCheckFunc() => null;

    public virtual CheckFunc2? getUnitCheckFunc2() => null;

    public virtual ConditionCheck? getConditionCheck() => null;

    public void setData(Skill currentSkill, SkillTemplate data)
    {
        this.currentSkill = currentSkill;
        this.data = data;
    }
}

/// <summary>The base of the components that work on units.</summary>
public abstract class UnitSkillComponent : SkillComponent;
