public static partial class ProtoC
{
    // A player who joins must know the open dialogues, or the choice made in one would run on the other peers only.
    public partial class DialogueControl : ISaveTail
    {
        void ISaveTail.dumpTail(Message message)
        {
            message.pack((byte)m_active_dialogues.Count);
            if (m_active_dialogues.Count == 0)
                return;
            foreach (DialogueParam param in m_active_dialogues)
                param.dump(message);
            m_curr_dialogue.dump(message);
            funcUseContext.dump(message);
        }

        void ISaveTail.loadTail(Message message)
        {
            byte count = 0;
            message.unpack(ref count);
            if (count == 0)
                return;
            for (int i = 0; i < count; i++)
            {
                DialogueParam param = ClassObjectPool<DialogueParam>.getInstance().get();
                param.load(message);
                m_active_dialogues.Add(param);
            }
            m_curr_dialogue.load(message);
            funcUseContext.load(message);
        }
    }
}
