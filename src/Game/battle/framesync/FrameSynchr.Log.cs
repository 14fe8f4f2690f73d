public static partial class ProtoC
{
    public partial class FrameSynchr
    {
        private StreamWriter? m_writer;

        /// <summary>Writes a line to the log of the frames' commands.</summary>
        public void log(string format, params ReadOnlySpan<FormatValue> args)
        {
            openStream();
            m_writer?.WriteLine(xstring.get().format(format, args));
            m_writer?.Flush();
        }

        public void openStream() => m_writer ??= getOwner().openLogFile("", "frameCommand");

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
