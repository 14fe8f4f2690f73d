public static partial class ProtoC
{
    [Message(327)]
    public partial class P_CS_SetEquipedSkill_Req
    {
        public List<EquipedSkill> skills;
    }

    [Message(326)]
    public partial class P_SC_SetEquipedSkill_Ack
    {
        public ushort code;
    }
}
