/*
 * Four setup calls share their first six parameters and the unit handle, and differ in what the
 * board tells: damage, a text or a buff. The number is a uint in each, so the compiler won't
 * notice a text ID passed as damage.
 */
using Engine.Graphics;

public static partial class ProtoC
{
    /// <summary>The boards with text that stand in the battle.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class CallBoardControl : BattleControlBase
    {
        public void setupBoardBattle(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint damage, Handle unitHandle)
        { }

        public void setupBoardTip(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint textID, Handle unitHandle)
        { }

        public void setupBoardUnit(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint buffID, Handle unitHandle, string icon)
        { }

        /// <summary>
        /// Both handles have the same type and stand side by side: the unit's goes first, the buff
        /// unit's second.
        /// </summary>
        public void setupBoardUnitByRefUnit(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint buffID, Handle unitHandle, Handle buffUnitHandle, string icon)
        { }
    }
}
