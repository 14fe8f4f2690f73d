using System.Diagnostics;
using System.Globalization;
using brav.debug;
using brav.vrk.battle.logic;

#pragma warning disable DET001, DET002 // Logs tell the time of the device.

public static partial class ProtoC
{
    public partial class Battle
    {
        private string m_dir = "";
        private long m_startTime;
        private StreamWriter? sw;
        private StreamWriter? m_profile_sw;

        /// <summary>Check it before building a log line.</summary>
        public bool writeLogFlag;

        /// <summary>The state of the battle is recorded frame by frame.</summary>
        public bool recordFlag;

        /// <summary>The player sees the statistics panel.</summary>
        public bool showStatistices;

        /// <summary>The name of the directory for this battle's logs. It is fixed on first use.</summary>
        public string getDir()
        {
            if (m_dir != "")
                return m_dir;

            FrameSynchr.FRAME_MODE mode = battleBuildParam?.frameMode ?? frame.getFrameMode();
            string modeName = mode switch
            {
                FrameSynchr.FRAME_MODE.FM_SINGLE => "single",
                FrameSynchr.FRAME_MODE.FM_MULTIPLE => "multiple",
                FrameSynchr.FRAME_MODE.FM_REPLAY => "replay",
                FrameSynchr.FRAME_MODE.FM_VALIDATE => "validate",
                _ => "",
            };
            long number = battleBuildParam == null ? floor.currentFloor : battleBuildParam.floor;
            // The id comes from the server, and must not lead the path out of the log directory.
            string safeID = string.Concat((id ?? "").Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_'));
            return m_dir = $"{DateTime.Now.ToString("HH.mm.ss", CultureInfo.InvariantCulture)}-{modeName}-{safeID}-{number}";
        }

        /// <summary>Milliseconds since the start by the device's clock.</summary>
        public string getPassTime() =>
            ((long)Stopwatch.GetElapsedTime(m_startTime).TotalMilliseconds).ToString(CultureInfo.InvariantCulture);

        public void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            startAppendLog(format, args);
            appendLog("\n");
        }

        /// <summary>Starts a line that <see cref="appendLog"/> continues.</summary>
        public void startAppendLog(string text, params ReadOnlySpan<FormatValue> args)
        {
            if (!writeLogFlag)
                return;
            sw ??= openLogFile("", "battle");
            sw?.Write(xstring.get().format("[L{0:0000}]\t", frame.currentFrame));
            appendLog(text, args);
        }

        public void appendLog(string text, params ReadOnlySpan<FormatValue> args)
        {
            if (!writeLogFlag || sw == null)
                return;
            sw.Write(xstring.get().format(text, args));
            sw.Flush();
        }

        /// <summary>Records the duration of a frame.</summary>
        public void addProfileInfo(uint index, float cost)
        {
            m_profile_sw ??= log.getFileStream(BATTLE_LOG_TYPE.BLT_PROFILE);
            if (m_profile_sw == null)
                return;
            string time = DateTime.Now.ToString("mm:hh:ss fff", CultureInfo.InvariantCulture);
            m_profile_sw.WriteLine(string.Create(CultureInfo.InvariantCulture, $"[{time}]\t{index}\t{cost}"));
            m_profile_sw.Flush();
        }

        /// <summary>Closes the log file.</summary>
        public void afterClose()
        {
            sw?.Dispose();
            sw = null;
        }

        private void startClock() => m_startTime = Stopwatch.GetTimestamp();

        /// <summary>
        /// Opens one of this battle's logs for appending. If that fails, it returns null and switches logging off, so that
        /// the other logs don't try in every frame.
        /// </summary>
        internal StreamWriter? openLogFile(string directory, string name)
        {
            StreamWriter? file = LogFiles.open($"log/battle/{time.nowDateString()}/{getDir()}{directory}/{name}.log");
            if (file == null)
                writeLogFlag = false;
            return file;
        }
    }
}
