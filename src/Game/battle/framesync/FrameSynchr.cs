using brav.vrk.battle.logic.framesynchr;

public static partial class ProtoC
{
    /// <summary>
    /// Advances a battle in lockstep with the other players. A frame executes its commands in order and then one step of
    /// the logic; nothing else changes a battle.
    /// </summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true, LateRoutine = true)]
    public partial class FrameSynchr : BattleControlBase
    {
        /// <summary>The last frame that was run.</summary>
        public uint currentFrame;

        public FrameSynchr(Battle owner) : base(owner) => m_commandBank = new FrameCommandBank(this);

        public FrameSynchr() => m_commandBank = new FrameCommandBank(this);

        public enum FRAME_MODE
        {
            /// <summary>One player alone, by the clock of this device.</summary>
            FM_SINGLE,

            /// <summary>The server announces the frames to all players.</summary>
            FM_MULTIPLE,

            /// <summary>A recorded battle, by the clock.</summary>
            FM_REPLAY,

            /// <summary>A recorded battle, as fast as it goes.</summary>
            FM_VALIDATE,

            /// <summary>Catching up with a battle that others are fighting.</summary>
            FM_BUILD,
        }
    }
}
