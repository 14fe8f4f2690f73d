using brav.debug.profile;
using Engine;
using static brav.vrk.battle.logic.framesynchr.FrameSyncData;

#pragma warning disable DET001 // The clock decides when a frame runs, never what it does.

public static partial class ProtoC
{
    // When frames are due. That differs between devices; what happens in a frame doesn't.
    public partial class FrameSynchr
    {
        /// <summary>The length of a logic frame in milliseconds.</summary>
        public const int FRAME_LENGTH = 66;

        private const float SECONDS = -0.001f;

        /// <summary>The local time at which the battle started, for the profiler.</summary>
        private const ushort START_TIME_RECORD = 6;

        /// <summary>Length of a frame in milliseconds.</summary>
        public uint m_frameDelta = FRAME_LENGTH;

        /// <summary>How many times faster than normal the battle runs.</summary>
        public uint frameSpeed = 1;

        /// <summary>When frame 0 began, in seconds of the engine's clock.</summary>
        private float m_startFrameTime = now();

        public float getStartTime() => m_startFrameTime;

        /// <summary>Sets the clock so that a frame is due now.</summary>
        public void resetStartTime(uint frame) => m_startFrameTime = getStartTime(frame, now());

        /// <param name="delta">In milliseconds.</param>
        public void adjustStartTime(int delta) => m_startFrameTime += delta / 1000f;

        /// <summary>Has no effect: the delay follows from the announcements.</summary>
        public void calculateJitterDelay(long delay) { }

        /// <summary>The server has announced a frame and how many commands it has.</summary>
        public void setServerFrame(uint svrNum, ushort count, PUSH_TYPE type)
        {
            m_commandBank.setServerFrame(svrNum, count, type);
            if (svrNum > m_serverFrame)
            {
                m_serverFrame = svrNum;
                if (m_frameMode == FRAME_MODE.FM_MULTIPLE)
                    updateJitter(svrNum);
            }

            if (ProfileModule.getInstance().profileFlag && m_frameMode is FRAME_MODE.FM_SINGLE or FRAME_MODE.FM_MULTIPLE)
                getOwner().log?.saveServerFrameChange(svrNum, type);
        }

        private static float now() => (float)World.RealTime();

        private float getStartTime(uint frame, float now) => now + (float)(frame * FRAME_LENGTH) * SECONDS / frameSpeed;

        /// <summary>Milliseconds since frame 0 began.</summary>
        private long getElapsedTime() => Math.Max(0, (long)(((double)now() - m_startFrameTime) * 1000));

        /// <summary>The frame that the clock has reached.</summary>
        private uint getClockFrame(long elapsed) => (uint)(frameSpeed * (elapsed + 1) / FRAME_LENGTH);

        /// <summary>Frames run with a small delay, so that network jitter doesn't stall the battle.</summary>
        private bool isDue(uint frame, long elapsed) =>
            elapsed * frameSpeed >= (float)(frame * FRAME_LENGTH + ProfileModule.getInstance().getJitterDelay());

        /// <summary>Moves the start time to the earliest one that any announcement implies.</summary>
        private void updateJitter(uint serverFrame)
        {
            float now = FrameSynchr.now();
            float start = getStartTime(serverFrame, now);
            if (m_startFrameTime > start)
            {
                m_startFrameTime = start;
                if (ProfileModule.getInstance().profileFlag)
                    profileStartTime(serverFrame);
            }

            var lateness = (long)((now - m_startFrameTime) * 1000) - serverFrame * FRAME_LENGTH;
            ProfileModule.getInstance().updateJitter((int)lateness);
        }

        private static void profileStartTime(uint serverFrame)
        {
            Message record = Message.staticInstance.ID(START_TIME_RECORD);
            record.pack(time.getLocalTime() - serverFrame * FRAME_LENGTH);
            ProfileModule.getInstance().addBinLog(record);
        }

        /// <summary>Whether a duration in milliseconds, rounded down to frames, has passed since a frame.</summary>
        public bool hasExpired(uint startFrame, uint duration) => startFrame + duration / m_frameDelta < currentFrame;
    }
}
