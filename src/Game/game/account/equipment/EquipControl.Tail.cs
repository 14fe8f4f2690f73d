public static partial class ProtoC
{
    public partial class EquipControl : ISaveTail
    {
        public void dumpTail(Message message)
        {
            message.pack(startBattleWeapon);
            message.pack(m_demandOfSkills);
            foreach (bool isValid in m_slotValid)
                message.pack(isValid);
        }

        public void loadTail(Message message)
        {
            startBattleWeapon = message.takePrimitive<byte>();
            changeDemand(message.takePrimitive<int>());

            // Recalculating the attributes derives these again, but not for a hero who has left the battle.
            for (var slot = 0; slot < m_slotValid.Length; slot++)
                message.unpack(ref m_slotValid[slot]);
        }
    }
}
