public static partial class ProtoC
{
    [Record]
    public partial class TransportTypeInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<DIFFICULTY_TYPE>] public uint difficulty;
    }

    [Record]
    public partial class TransportConditionInfo
    {
        /// <summary>
        /// The id is itself a DIFFICULTY_TYPE value, the same kind that TransportTypeInfo keeps in
        /// its difficulty field.
        /// </summary>
        [NamedBy<DIFFICULTY_TYPE>] public uint id;
        /// <summary>
        /// Holds the id of a TransportTypeInfo row.
        /// </summary>
        [RowOf<TransportTypeInfo>] public uint transportTypeID;
        public LangText difficultyDes;
        [Within(1)] public List<TransportConditionDetailInfo> details;
    }

    [Record]
    public partial class TransportConditionDetailInfo
    {
        public uint level;
        public ConditionDetail condition;
    }
}
