public static partial class ProtoC
{
    public partial class EquipControl : ISaveTail
    {
        /// <summary>The slot flags of the save, as bits, until the attributes have been rebuilt from them.</summary>
        private ushort? m_savedSlotValid;

        public void dumpTail(Message message)
        {
            ushort flags = 0;
            for (var slot = 0; slot < SLOT_COUNT; slot++)
                if (m_slotValid[slot])
                    flags |= (ushort)(1 << slot);
            message.pack(flags);
            message.pack(startBattleWeapon);
        }

        public void loadTail(Message message)
        {
            m_savedSlotValid = message.takePrimitive<ushort>();
            startBattleWeapon = message.takePrimitive<byte>();
        }

        /// <summary>
        /// Whether the slot's item may be active. After a load the saved flag decides: it was set by the attributes of the last
        /// recomputation, and buffs may have changed them since.
        /// </summary>
        public bool meetsWearCondition(EQUIP_SLOT_TYPE slot) => m_savedSlotValid is { } saved
            ? (saved & (1 << (int)slot)) != 0
            : getEquip(slot)?.body.equip.checkWearCondition(getOwner()) ?? false;

        public void onAttributesSettled() => m_savedSlotValid = null;
    }
}
