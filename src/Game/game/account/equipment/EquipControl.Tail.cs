public static partial class ProtoC
{
    public partial class EquipControl : ISaveTail
    {
        public void dumpTail(Message message)
        {
            message.pack(startBattleWeapon);
            message.pack(m_demandOfSkills);
        }

        public void loadTail(Message message)
        {
            startBattleWeapon = message.takePrimitive<byte>();
            changeDemand(message.takePrimitive<int>());
        }
    }
}
