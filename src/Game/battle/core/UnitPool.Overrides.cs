public static partial class ProtoC
{
    // What templates change for all units. It lives here so that it ends with the battle.
    public partial class UnitPool : ISaveTail
    {
        public Gravity gravity = Gravity.Default;

        /// <summary>By unit kind. Only displayed, so not saved.</summary>
        private readonly Dictionary<uint, LangText> m_names = [];

        public void rename(uint unitID, LangText name) => m_names[unitID] = name;

        /// <summary>Returns the name that a template gave a kind of unit, or null.</summary>
        public LangText? findName(uint unitID) => m_names.GetValueOrDefault(unitID);

        public void dumpTail(Message message)
        {
            message.pack(gravity.g);
            message.pack(gravity.gRate);
        }

        public void loadTail(Message message)
        {
            (int g, VInt gRate) = gravity;
            message.unpack(ref g);
            message.unpack(ref gRate);
            gravity = new Gravity(g, gRate);
        }
    }
}
