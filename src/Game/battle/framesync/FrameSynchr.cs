public static partial class ProtoC
{
    /// <summary>Leads a battle from frame to frame, in step with the other players.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true, LateRoutine = true)]
    public partial class FrameSynchr : BattleControlBase
    {
        public uint currentFrame;

        [Pending]
        public FRAME_MODE getFrameMode() => FRAME_MODE.FM_SINGLE;

        public uint getCurrentFrame() => currentFrame;

        /// <summary>Up to here the battle has to be built before it goes on in its own time.</summary>
        [Pending]
        public uint getReadyFrame() => 0;

        [Pending]
        public bool isRunning() => false;

        public enum FRAME_MODE
        {
            FM_SINGLE,
            FM_MULTIPLE,
            FM_REPLAY,
            FM_VALIDATE,
            FM_BUILD,
        }
    }
}
