public static partial class ProtoC
{
    // A load rebuilds the base values. These are the inputs of that which the unit's record doesn't hold.
    public partial class AttributeControl : ISaveTail
    {
        /// <summary>
        /// The updaters that the last recalculation before the save had dropped; null unless the unit is being loaded. Their
        /// conditions can't be tested again, because buffs and bag contents may have changed since without a recalculation.
        /// </summary>
        private List<int>? m_savedInvalidUpdaters;

        public void dumpTail(Message message)
        {
            dumpImitation(message);
            message.pack(m_duty);
            message.pack(m_lacksBuffs);
            using var _ = Pooled.takeList(out List<int> invalid);
            m_updater.findInvalid(invalid);
            message.pack(invalid);
        }

        public void loadTail(Message message)
        {
            loadImitation(message);
            message.unpack(ref m_duty);
            message.unpack(ref m_lacksBuffs);
            message.unpack(ref m_savedInvalidUpdaters!);
        }
    }
}
