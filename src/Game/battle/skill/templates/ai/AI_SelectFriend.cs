/*
 * Each run searches the cells around the unit through the base class, which calls back isCandidate
 * and then lets the components edit the result. The first entry left becomes the AI's friend,
 * stored as a handle.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the nearest ally in range the AI's friend. If there is none, the old friend stays.</summary>
[Record]
public partial class AI_SelectFriend : AISelectTemplate
{
    public bool matchVoid = true;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai)
            return;
        if (unit.location.getCell() is not { } cell)
        {
            skill.addLog(data, $"skip select friend because {unit} cell is null,location:{unit.location}");
            return;
        }

        // The pattern fails on an empty list and also on a null first entry, so the old friend
        // stays even if other entries follow.
        if (search(skill, data, unit, cell, count: 1) is not [{ } ally, ..])
            return;
        ai.friend = ally.handle;
        skill.addLog(data, $"{unit} set ai friend:{ally}");
    }

    protected override bool isCandidate(BattleUnit origin, BattleUnit candidate) =>
        isLiving(CAMP_RELATION_TYPE.CRT_ALLY, origin, candidate) && isSelectable(candidate, matchVoid);
}
