/*
 * Writes a skill's debug text file while the battle's log flag is on. Both addLog overloads go
 * through write, which puts the frame and the skill's time in front, to addRawLog, which opens the
 * file at the first line. The head comes from addTime, which calls writeHead when the skill
 * starts, and closeLog writes the last line before it lets the file go.
 */
using System.Runtime.CompilerServices;

public static partial class ProtoC
{
    // The debug log: one text file per skill, which records what its templates did and when.
    public partial class Skill
    {
        private StreamWriter? sw;

        /// <summary>Whether the battle writes logs.</summary>
        public bool isLogged => m_battle?.writeLogFlag == true;

        /// <summary>Logs a line. It is formatted only while logging is on.</summary>
        public void addLog(SkillTemplate? template, [InterpolatedStringHandlerArgument("")] ref LogLine line)
        {
            if (isLogged)
                write(template, line.toText());
        }

        public void addLog(SkillTemplate? template, string line)
        {
            if (isLogged)
                write(template, line);
        }

        /// <summary>Logs a line without a time stamp.</summary>
        public void addRawLog(string line)
        {
            if (!isLogged)
                return;
            // openLog may return null; nothing is written then, and the next line tries again.
            sw ??= openLog();
            sw?.Write(line + "\n");
            sw?.Flush();
        }

        private void write(SkillTemplate? template, string line)
        {
            uint frame = m_battle.frame.getCurrentFrame();
            // A line of the skill itself has a capital S and no T part: at frame 12 and time 400,
            // closeLog writes [L0012  S0400]:stop. D4 pads to four digits but doesn't cut longer
            // numbers.
            addRawLog(template == null
                ? $"[L{frame:D4}  S{time:D4}]:{line}"
                : $"[L{frame:D4}  s{time:D4}  {template}\tT{template.getTime():D4}]:{line}");
        }

        private StreamWriter? openLog()
        {
            // Slashes go first, because Data_ may appear only once they are underscores:
            // Data/skill/fire becomes Data_skill_fire, then skill_fire, then fire.
            string name = (getInfo()?.getFileName() ?? "").Replace('\\', '_').Replace('/', '_').Replace("Data_", "").Replace("skill_", "");
            return m_battle.openLogFile("/skill", $"{name}_[{handle.handle}_{handle.serial}]");
        }

        private void writeHead()
        {
            // write takes a finished string, so without this check the units would be looked up
            // and the text built even while logging is off.
            if (!isLogged)
                return;
            string summoned = units.Count > FIRST_SUMMON ? string.Join(",\t", units.Skip(FIRST_SUMMON)) : "null";
            write(null, $"""
                list unit info:
                	self = {getUnit(0)?.ToString() ?? $"null:{context.originator}"}
                	target = {getUnit(1)?.ToString() ?? "null"}
                	trigger = {getUnit(2)?.ToString() ?? $"null:{context.trigger}"}
                	summon = {summoned}
                	params = {string.Join(',', Enumerable.Range(0, SkillUseContext.PARAM_COUNT).Select(i => context.paramUnit(i)))}
                context info:[damage = {context.damage}]
                """);
        }

        private void writeChart()
        {
            if (isLogged)
                addRawLog(SkillLogChart.draw(templates));
        }

        private void closeLog()
        {
            // Has to come before sw is cleared, since addRawLog would otherwise open a file again.
            addLog(null, "stop");
            sw?.Close();
            sw = null;
        }

        /// <summary>An interpolated log line, whose arguments aren't evaluated while logging is off.</summary>
        [InterpolatedStringHandler]
        public ref struct LogLine
        {
            private DefaultInterpolatedStringHandler m_text;

            public LogLine(int literalLength, int formattedCount, Skill skill, out bool isLogged)
            {
                // False makes the caller skip the Append calls, and addLog then doesn't read
                // m_text.
                isLogged = skill.isLogged;
                m_text = isLogged ? new DefaultInterpolatedStringHandler(literalLength, formattedCount) : default;
            }

            public void AppendLiteral(string text) => m_text.AppendLiteral(text);

            public void AppendFormatted<T>(T value) => m_text.AppendFormatted(value);

            public void AppendFormatted<T>(T value, string format) => m_text.AppendFormatted(value, format);

            public string toText() => m_text.ToStringAndClear();
        }
    }
}
