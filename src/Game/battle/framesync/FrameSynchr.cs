public static partial class ProtoC
{
    /// <summary>Leads a battle from frame to frame, in step with the other players.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true, LateRoutine = true)]
    public partial class FrameSynchr : BattleControlBase
    {
        public uint currentFrame;

        public uint getCurrentFrame() => currentFrame;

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
