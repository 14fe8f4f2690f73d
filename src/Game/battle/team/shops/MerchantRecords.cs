public static partial class ProtoC
{
    /// <summary>The shops of a merchant in the dungeon.</summary>
    [Record]
    public partial class MerchantInfo
    {
        [RowOf<UnitInfo>] public uint id;
        public LangText name;
        public List<MerchantSubInfo> subInfos;
    }

    [Record]
    public partial class MerchantSubInfo
    {
        /// <summary>
        /// The floor ranges in detailInfos belong to this difficulty, so a merchant's shops depend
        /// on the difficulty first and on the floor second.
        /// </summary>
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public List<MerchantDetailInfo> detailInfos;
    }

    [Record]
    public partial class MerchantDetailInfo
    {
        /// <summary>
        /// As maxfloor is included, a range from 3 to 5 covers three floors, and equal values cover
        /// a single one.
        /// </summary>
        public uint minfloor;
        public uint maxfloor; // included
        [RowOf<ShopInfo>] public List<uint> shopList;
    }

    [Record]
    public partial class MerchantLinkInfo
    {
        public uint id;
        [RowOf<UnitInfo>] public uint unitID;
        public LangText name;
        public LangText desc;
        public string picture;
        [RowOf<DialogueOperationInfo>] public uint operationID;
    }
}
