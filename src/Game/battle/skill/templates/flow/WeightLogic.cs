/*
 * Filters the candidates with canRun, lets draw pick one by weight, and runs that template for one
 * frame, all within a single routine call. When no candidate passes the filter, nothing is drawn
 * or run.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Draws one of several templates by weight and runs it at once. The candidates are usually inactive.</summary>
[Record]
public partial class WeightLogic : SkillTemplateLogic
{
    public List<WeightItem> weightList = [];

    // Read before the chosen template runs, which may be of this class too.
    private static readonly List<WeightItem> g_tempWeightList = [];

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        g_tempWeightList.Clear();
        foreach (WeightItem item in weightList)
            if (canRun(skill, data, item.index))
                g_tempWeightList.Add(item);
        if (g_tempWeightList.Count == 0)
            return;

        int index = draw(skill.getBattle().randomGenerator);
        skill.addLog(data, $"hit index:{index}");
        // The lookup can't be null here, since canRun has already found this template.
        skill.getTemplate(index)!.runOnce(FRAME);
    }

    private bool canRun(Skill skill, SkillTemplate data, int index)
    {
        if (skill.getTemplate(index) is not { } candidate)
        {
            skill.addLog(data, $"error index:{index}");
            return false;
        }
        // A summon template whose routine count is 0 for the target is left out, so it takes no
        // share of the draw.
        return candidate.getTemplate() is not SummonTemplate template
            || template.getRoutineCount(skill, candidate, skill.getUnit(target)) != 0;
    }

    private static int draw(RandomGenerator random)
    {
        var total = 0;
        foreach (WeightItem item in g_tempWeightList)
            total += item.weight;
        // The roll is used up weight by weight. With weights 30 and 70, a roll of 30 reaches 0 at
        // the first item and picks it, while 31 leaves 1 and picks the second.
        int rest = random.getNextRandomNumber(0, total);
        foreach (WeightItem item in g_tempWeightList)
        {
            rest -= item.weight;
            if (rest <= 0)
                return item.index;
        }
        return g_tempWeightList[^1].index;
    }
}
