using System.Globalization;

public static partial class ProtoC
{
    // Log entries that are built in several calls.
    public partial class Skill
    {
        private static string formatString = "";
        private static object?[] g_formatParams = [];

        /// <summary>Writes the first line of an entry that <see cref="appendLog"/> continues.</summary>
        public void startAppendLog(SkillTemplate? template, string line) => addLog(template, line);

        public void appendLog(SkillTemplate? template, string line) => addRawLog(line);

        /// <summary>Begins a line whose values follow one by one. Only one such line can be open at a time.</summary>
        public void initLogFormat(string format, int count)
        {
            formatString = format;
            g_formatParams = new object?[count];
        }

        /// <param name="number">Counted from 1.</param>
        public void setLogFormatParam(int number, object? value) => g_formatParams[number - 1] = value;

        public void finishLogFormat(SkillTemplate? template)
        {
            addLog(template, string.Format(CultureInfo.InvariantCulture, formatString, g_formatParams));
            g_formatParams = [];
        }
    }
}
