public static partial class ProtoC
{
    /// <summary>
    /// MemberData.position and the GuildAuthorityInfo ids hold these numbers, so inserting or
    /// reordering members changes what existing data means.
    /// </summary>
    public enum POSITION_TYPE : byte
    {
        PT_PRESIDENT,
        PT_ACTING_PRESIDENT,
        PT_ADMIN,
        PT_RECRUITER,
        PT_ELITE,
        PT_MEMBER,
        PT_COUNT,
    }

    public enum DEVELOPMENT_TYPE : byte
    {
        DET_BLACKSMITH,
        DET_BUSINESSMAN,
        DET_HUNTING,
        DET_SKILL,
        /// <summary>
        /// Equals 4, the number of types above, and isn't a type itself.
        /// </summary>
        DET_COUNT,
    }

    /// <summary>The kind of a guild news entry.</summary>
    public enum DYNAMIC_TYPE : byte
    {
        DYT_EXIT,
        DYT_KICK,
        DYT_JOIN,
        DYT_POSITION,
        DYT_NOTICE,
        DYT_DECLARATION,
        DYT_ICON,
        DYT_HUNT,
        DYT_DONATE,
        DYT_AUTOCHANGEPOSITION,
        DYT_COUNT,
    }
}
