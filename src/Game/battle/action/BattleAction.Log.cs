using System.Diagnostics.CodeAnalysis;

public static partial class ProtoC
{
    // A text file for each action, to see afterwards what a unit did and why it ended.
    public partial class BattleAction
    {
        private const int CLOCK_SPAN = 10_000; // milliseconds

        private StreamWriter? sw;

        private bool isLogged => m_battle?.writeLogFlag == true;

        /// <summary>Whether the action is logged. Bullets are too many to log.</summary>
        public bool needToLog() => getUnit() is { } unit && !unit.isBullet();

        public void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            if (isLogged)
                addLog(xstring.get().format(format, args));
        }

        [SuppressMessage("Determinism", "DET002", Justification = "Only the log tells the time of day.")]
        public void addLog(string text)
        {
            if (!isLogged)
                return;
            sw ??= m_battle.openLogFile("/action", ToDescString());
            sw?.Write($"[L{m_battle.frame.getCurrentFrame():D4}\t{brav.time.getLocalTime() % CLOCK_SPAN:D4}\t{getUnit()}{(UNIT_ACTION_TYPE)type}]\t{text}\n");
            sw?.Flush();
        }

        private void afterClear()
        {
            if (isLogged)
                addLog("close");
            sw?.Close();
            sw = null;
        }

        /// <summary>Writes to the log of the action and to that of its unit.</summary>
        private void addBothLogs(BattleUnit unit, string format, params ReadOnlySpan<FormatValue> args)
        {
            unit.addLog(format, args);
            addLog(format, args);
        }
    }
}
