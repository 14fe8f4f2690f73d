public static partial class ProtoC
{
    public partial class FrameSynchr
    {
        [Pending] public uint m_frameDelta = 66;
        [Pending] private FRAME_MODE m_frameMode;

        [Pending]
        public FRAME_MODE getFrameMode() => m_frameMode;

        /// <summary>Up to here the battle has to be built before it goes on in its own time.</summary>
        [Pending]
        public uint getReadyFrame() => 0;

        [Pending]
        public bool isRunning() => false;

        [Pending]
        public bool isValidateMode() => m_frameMode == FRAME_MODE.FM_VALIDATE;

        [Pending]
        public void reset(FRAME_MODE mode) => m_frameMode = mode;

        [Pending]
        public void setDefaultMode(FRAME_MODE mode) { }

        [Pending]
        public void setReadyFrame(uint frame) { }

        [Pending]
        public void setSynchrRunning(bool running) { }
    }
}
