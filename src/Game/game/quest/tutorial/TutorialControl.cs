using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.player.e;

public static partial class ProtoC
{
    /// <summary>The tutorial steps that a hero has finished.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class TutorialControl : UnitControlBase
    {
        private const int MASK_BITS = 64;

        public long flagMask; // one bit for each TUTORIAL_FLAG

        public override void close() => flagMask = 0;

        public static bool checkTutorialMask(TUTORIAL_FLAG flag, long mask) => (mask & bitOf(flag)) != 0;

        public static long setTutorialMask(TUTORIAL_FLAG flag, long mask) => mask | bitOf(flag);

        /// <summary>Sends the action that sets a flag of the local hero.</summary>
        public static void finishTutorialCommand(byte flag)
        {
            Action action = Action.take(ActionType.AT_FINISH_TUTORIAL);
            (action.body.finishTutorial ??= new()).flag = flag;
            FrameCommandUtils.sendAction(action);
        }

        public bool hasFlag(TUTORIAL_FLAG flag) => checkTutorialMask(flag, flagMask);

        /// <summary>Raises the change event even if the flag was set before.</summary>
        public void setFlag(TUTORIAL_FLAG flag)
        {
            flagMask = setTutorialMask(flag, flagMask);
            using var _ = Pooled.take(out TutorialChangeEvent e);
            e.flag = flag;
            e.ownerHandle = getOwner().handle;
            EventModule.getInstance().dispatchEvent(e);
        }

        /// <summary>
        /// The mask is too narrow for the last eight flags. The only one of them that code uses takes the bit of the spare
        /// flag TF_SK2; the others have none, so that they can't finish an unrelated step.
        /// </summary>
        private static long bitOf(TUTORIAL_FLAG flag) => flag switch
        {
            TUTORIAL_FLAG.TF_LOBBY_EQUIP_WEAPON => bitOf(TUTORIAL_FLAG.TF_SK2),
            _ => (int)flag < MASK_BITS ? 1L << (int)flag : 0,
        };
    }
}
