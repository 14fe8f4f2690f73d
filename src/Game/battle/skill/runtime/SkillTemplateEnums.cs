public static partial class ProtoC
{
    public enum SKILL_TEMPLATE_STATE : byte
    {
        STS_IDLE,
        STS_ENTER,
        STS_ROUTINE,
        STS_STOP,
        STS_PAUSE,
        STS_COUNT,
    }

    /// <summary>The kinds of body in which templates keep their state.</summary>
    public enum TEMPLATE_TYPE : byte
    {
        STT_MOVE,
        STT_SET_ATTRIBUTE,
        STT_SPAWN_BULLET,
        STT_HIT,
        STT_LISTEN_COLLIDER,
        STT_PLAY_PARTICLE,
        STT_FORBID_ABILITY,
        STT_BAN_MOVE,
        STT_BAN_SKILL,
        STT_USE_SKILL_COMBINE,
        STT_SET_STATE,
        STT_AI_USE_COMBINE,
        STT_AI_STOP_COMBINE,
        STT_AI_USE_SKILL,
        STT_SKILL_WARNING,
        STT_CHECK_HP,
        STT_ROUTINE_SET_ATTRIBUTE,
        STT_RANDOM_POION_IN_RANGE,
        STT_PLAY_ANIMATION,
        STT_REPLACE_SKILL,
        STT_LISTEN_MOVE,
        STT_LOCK_SKILL_SLOT,
        STT_LISTEN_HURT2,
        STT_SET_ATTRIBUTETURN,
    }
}
