public static partial class ProtoC
{
    public partial class FrameSynchr
    {
        private const string LOG_DIRECTORY = "log/battle/{0}/{1}";
        private const string LOG_FILE = LOG_DIRECTORY + "/frameCommand.log";

        private StreamWriter? m_writer;

        /// <summary>Writes a line to the log of the frames' commands.</summary>
        public void log(string format, params ReadOnlySpan<FormatValue> args)
        {
            openStream();
            m_writer?.WriteLine(xstring.get().format(format, args));
            m_writer?.Flush();
        }

        public void openStream()
        {
            if (m_writer != null)
                return;
            string date = time.nowDateString();
            FileHelper.createLogDir(LOG_DIRECTORY, date, getOwner().getDir());
            m_writer = FileHelper.createLogFile(LOG_FILE, date, getOwner().getDir());
        }

        public void closeStream()
        {
            m_writer?.Dispose();
            m_writer = null;
        }

        public void debugerStop() => closeStream();

        /// <summary>Describes the current frame and the newest available one.</summary>
        public override string ToString() => m_frameMode switch
        {
            FRAME_MODE.FM_SINGLE =>
                xstring.get().format("L{0} localEndFrame={1} ", currentFrame, getElapsedTime() * frameSpeed / FRAME_LENGTH),
            FRAME_MODE.FM_MULTIPLE => xstring.get().format("L{0} serverFrame={1}", currentFrame, m_serverFrame),
            FRAME_MODE.FM_BUILD => "",
            _ when m_serverFrame == 0 => "0 / 0",
            _ => xstring.get().format("{0}  / {1}  {2}%", currentFrame, m_serverFrame, currentFrame * 100 / m_serverFrame),
        };
    }
}
