/*
 * Each run binds the skill's condition, searches the surrounding cells and stores the first unit
 * left as the AI's target. The base class calls isCandidate for the units it meets, then lets the
 * components edit the list.
 */
using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.collide;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes an enemy in range the AI's target. If there is none, the old target stays.</summary>
[Record]
public partial class AI_SelectTarget : AISelectTemplate
{
    public bool matchVoid = true;

    /// <summary>
    /// Hands the condition to isCandidate, whose signature has no room for the skill or its state.
    /// </summary>
    [NotOnWire] private CollideVel.ConditionCheck? conditionCheckFunc;

    [SuppressMessage("Determinism", "DET005", Justification = "The condition is bound anew for each search.")]
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai || !ai.shouldWork())
            return;
        if (unit.location.getCell() is not { } cell)
        {
            skill.addLog(data, $"skip select target because {unit} cell is null,location:{unit.location}");
            return;
        }

        // Must come before the search: running skills share this template, so the field may still
        // hold another run's condition.
        conditionCheckFunc = bindConditionCheck(skill, data);
        // Unlike a search for one unit, ALL gives the components every candidate to choose from.
        if (search(skill, data, unit, cell, ALL) is not [{ } enemy, ..])
            return;
        ai.target = enemy.handle;
        skill.addLog(data, $"{unit} set ai target:{enemy}");
    }

    /// <summary>
    /// A null condition admits the unit, since null != false is true.
    /// </summary>
    protected override bool isCandidate(BattleUnit origin, BattleUnit candidate) =>
        isLiving(CAMP_RELATION_TYPE.CRT_ENEMY, origin, candidate) && conditionCheckFunc?.Invoke(candidate) != false
        && candidate.attribute.canFindByAI && isSelectable(candidate, matchVoid);
}
