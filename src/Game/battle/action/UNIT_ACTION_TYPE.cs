public static partial class ProtoC
{
    /// <summary>
    /// Actions store these as a byte and cast them back, so a value inserted in the middle
    /// renumbers those after it. UAT_COUNT must stay last to equal their number, 27.
    /// </summary>
    public enum UNIT_ACTION_TYPE : byte
    {
        UAT_NONE,
        UAT_IDLE,
        UAT_MOVE,
        UAT_DEAD,
        UAT_SPELL,
        UAT_REPEL,
        UAT_CAST_SKILL,
        UAT_AI_MOVE,
        UAT_STUN,
        UAT_FEAR,
        UAT_FROZEN,
        UAT_REPEL_DEAD,
        UAT_DEPRIVED,
        UAT_ITEM_MOVE,
        UAT_FALL_DOWN,
        UAT_LANDING,
        UAT_ZUANDI,
        UAT_SLEEP,
        UAT_XUANKONG,
        UAT_FUKONG,
        UAT_ROTATE,
        UAT_REVIVE,
        UAT_CRACK_MECHANISM,
        UAT_DIALOG,
        UAT_DUMB,
        UAT_LATE_USE_COMBINE,
        UAT_SHADOW_MOVE,
        UAT_COUNT,
    }

    /// <summary>
    /// Runs clockwise from the top, from 0 to 3.
    /// </summary>
    public enum MECHANISM_SIDE : byte
    {
        MT_TOP,
        MT_RIGHT,
        MT_BOTTOM,
        MT_LEFT,
    }
}
