/*
 * Draws a text chart from the states that collectRoutineState has recorded, under a ruler of frame
 * numbers. draw writes the ruler and starts a line for each template with its index; drawStates
 * adds the marks. Ruler and lines both begin with three characters, so that their columns line up.
 */
using System.Text;
using brav.vrk.battle.logic.skill.templates;

/// <summary>Draws when each template of a skill ran: a line for each, a column for each frame.</summary>
internal static class SkillLogChart
{
    private const int RULER_LENGTH = 99;

    public static string draw(List<SkillTemplate> templates)
    {
        var chart = new StringBuilder("   ");
        // Three spaces and a two-digit label fill five columns, so 05 stands in columns 4 and 5,
        // and 10 in columns 9 and 10.
        for (var i = 1; i <= RULER_LENGTH; i++)
            chart.Append(i % 4 == 0 ? $"{i / 4 * 5:D2}" : " ");
        foreach (SkillTemplate template in templates)
        {
            chart.Append($"\n{template.index:D2}.");
            drawStates(chart, template);
        }
        return chart.ToString();
    }

    private static void drawStates(StringBuilder chart, SkillTemplate template)
    {
        List<SkillTemplate.routineState> states = template.routineStateList;
        if (states.Count == 0)
            return;

        int length = template.getTemplate().length;
        int end = length == 0 ? int.MaxValue : (template.getTemplate().time + length) / SkillTemplateBase.FRAME;
        var next = 0;
        // States of frames 3, 4 and 5 give two spaces and three marks, unless the template's end
        // comes sooner.
        for (var column = 1; column <= states[^1].frameNum && column <= end && next < states.Count; column++)
            chart.Append(column < states[0].frameNum ? ' ' : mark(column, states[next++].status));
    }

    private static char mark(int column, SkillTemplate.STATUS_TYPE status)
    {
        // True for columns 4, 9 and 14, which lie under the first digit of 05, 10 and 15.
        bool isFifth = (column + 1) % 5 == 0;
        return status is SkillTemplate.STATUS_TYPE.ST_ENTER or SkillTemplate.STATUS_TYPE.ST_ROUTINE
            ? isFifth ? '▊' : '■'
            : isFifth ? '‖' : '□';
    }
}
