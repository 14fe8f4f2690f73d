public static partial class ProtoC
{
    public partial class BattleUnit
    {
        /// <summary>Unit log lines have a buffer of their own.</summary>
        private static readonly xstring g_infoString = new();

        /// <summary>
        /// Opened by the first line that is logged and null again after the unit is closed.
        /// </summary>
        private StreamWriter? sw;

        /// <summary>The type and the handle, like HT_HERO[3,17].</summary>
        public string toHandleDesc() => $"{(UNIT_TYPE)type}{handle}";

        public override string ToString() => $"{toHandleDesc()}{ai}";

        /// <summary>Describes the unit for the error about a missing ability control.</summary>
        public string getNullAbilityErrorInfo() => $"handle{handle.handle} , _ability{_ability}";

        /// <summary>Check the battle's log switch before building the text.</summary>
        public void addLog(string info)
        {
            if (!m_battle.writeLogFlag)
                return;
            // After a failed attempt sw stays null, so the next line tries again.
            if (sw == null)
                initFile();
            if (sw == null)
            {
                debuger.error("sw is null");
                return;
            }

            // Frame 42 and local time 123456 give "[L0042", a tab, "3456" and a tab; the bracket
            // is closed after the action and the AI.
            sw.Write(xstring.get().format("[L{0:0000}\t{1:0000}\t", m_battle.frame.currentFrame, time.getLocalTime() % 10_000));
            sw.Write(action);
            if (ai is { } mind)
                sw.Write($"\t{mind}");
            sw.Write($"]\t{info}\n");
            // Hands each line on at once, so that little is lost if the process dies.
            sw.Flush();
        }

        public void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            // Tests the switch first to save the formatting. The text goes into g_infoString
            // because addLog formats the line's prefix with xstring.get() before it writes the
            // text. That buffer is static, so all units share it.
            if (m_battle.writeLogFlag)
                addLog(g_infoString.format(format, args));
        }

        public void initFile()
        {
            string name = toHandleDesc();
            // The name contains the handle, so a unit that is reused under a new handle logs under
            // another name.
            sw = m_battle.openLogFile("/unit", name);
            if (sw == null)
                debuger.error("unit:{0} create log file:{1} hashcode:{2}", handle.ToString(), name, GetHashCode());
        }

        private void afterClear()
        {
            // Has to come before the writer is disposed, or addLog would open the file anew.
            if (m_battle.writeLogFlag)
                addLog("close");
            sw?.Dispose();
            sw = null;
        }
    }
}
