public static partial class ProtoC
{
    [Message(593)]
    public partial class P_CS_GuildLevelUp_Req;

    [Message(601)]
    public partial class P_SC_GuildLevelUp_Ack
    {
        /// <summary>
        /// Holds the result alone. The new level is not in it, nor in P_SC_GuildLevelUp_Ntf, which
        /// has no fields.
        /// </summary>
        public ushort code;
    }

    [Message(637)]
    public partial class P_SC_GuildLevelUp_Ntf;

    [Message(620)]
    public partial class P_CS_GuildDevelopment_Req
    {
        public byte type; // the branch to raise
    }

    [Message(621)]
    public partial class P_SC_GuildDevelopment_Ack
    {
        /// <summary>
        /// Says only whether the request went through; the branch's level and end time travel in
        /// P_SC_GuildDevelopment_Ntf.
        /// </summary>
        public ushort code;
    }

    [Message(622)]
    public partial class P_SC_GuildDevelopment_Ntf
    {
        public byte type;
        public int level;
        public int time; // when the running upgrade ends
    }

    [Message(623)]
    public partial class P_CS_GuildSkillLevelUp_Req
    {
        public int skillIndex;
    }

    [Message(625)]
    public partial class P_SC_GuildSkillLevelUp_Ack
    {
        public ushort code;
    }

    [Message(624)]
    public partial class P_SC_GuildSkillLevelUp_Ntf
    {
        public int level;
        public int skillIndex;
    }

    [Message(591)]
    public partial class P_SC_GuildGcashChange_Ntf
    {
        /// <summary>
        /// Signed and relative, so it must be added to the amount already held: with 500 held, -200
        /// leaves 300. Applying one message twice counts it twice.
        /// </summary>
        public int count; // the difference
    }
}
