/*
 * Updates the score first and then dispatches an event that names the unit, floor and difficulty,
 * so listeners run after the change.
 */
using brav.vrk.battle.logic.skill.e;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes a unit's score, which never falls below 0.</summary>
[Record]
public partial class ScoreLogic : SkillTemplateLogic
{
    public int score;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // A score of 3 changed by -5 ends at 0.
        unit.statistics.score = Math.Max(0, unit.statistics.score + score);

        using var _ = Pooled.take(out GetStatScoreEvent e);
        e.difficulty = skill.getBattle().floor.difficulty;
        e.floor = skill.getBattle().floor.currentFloor;
        e.handle = unit.handle;
        EventModule.getInstance().dispatchEvent(e);
    }
}
