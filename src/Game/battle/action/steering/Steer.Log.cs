/*
 * Writes what a steering did to the skill's log. During a frame the steps leave a short text in
 * moveDesc through describe, and logMove then joins it with the positions before and after, the
 * distance limit and the list of collisions. routine calls logMove after the move and any change
 * of facing, and just for a logged skill.
 */
using System.Runtime.CompilerServices;

public static partial class ProtoC
{
    public partial class Steer
    {
        /// <summary>
        /// The placeholders are filled by position from the array in logMove, so both have to
        /// change together.
        /// </summary>
        private const string MOVE_LOG = "move {0} from {1} to {2} maxDistance={3}\t wishMove={4}\t[{5}]\t forward:{6}";

        /// <summary>Describes the last move. Only written while the battle writes its log.</summary>
        public string moveDesc = "";

        /// <summary>
        /// The attribute passes skill to the constructor of LogLine before any piece of the text is
        /// appended. Without logging moveDesc keeps its last value.
        /// </summary>
        private void describe(Skill skill, [InterpolatedStringHandlerArgument(nameof(skill))] ref Skill.LogLine text)
        {
            if (skill.isLogged)
                moveDesc = text.toText();
        }

        private static void logSkip(Skill skill, BattleUnit unit, SkillTemplate data)
        {
            if (!skill.isLogged)
                return;
            string line = $"skip move {unit} because collide shape is none";
            skill.addLog(data, line);
            debuger.error("{0}", line);
        }

        private void logMove(Skill skill, BattleUnit unit, SkillTemplate data, VInt3 from, bool wishMove, VInt3 heading)
        {
            CollideControl collider = unit.collider;
            object[] values = [unit, from, unit.location.position, collider.param.maxDistance, wishMove, moveDesc, heading];
            skill.initLogFormat(MOVE_LOG, values.Length);
            // Parameters are numbered from 1, although the array and the placeholders start at 0.
            for (var i = 0; i < values.Length; i++)
                skill.setLogFormatParam(i + 1, values[i]);
            skill.finishLogFormat(data);

            skill.startAppendLog(data, $"collide count:{collider.collides.Count}");
            foreach (CollideInfo hit in collider.collides)
                skill.appendLog(data, hit.toUnit(skill.getBattle()) is { } other
                    ? $"\t{other} at {hit.collidePosition}"
                    : $"\terror target:{hit.target} at {hit.collidePosition}");
        }
    }
}
