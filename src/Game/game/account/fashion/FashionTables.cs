public static partial class ProtoC
{
    /// <summary>A row of the fashion catalogue.</summary>
    [Record]
    public partial class FashionInfo
    {
        public uint id;
        /// <summary>
        /// One fashion can fill several slots. Each byte is a FASHION_SLOT_TYPE value, so a list of
        /// 4 and 5 means FST_CLOTH and FST_DORSUM.
        /// </summary>
        [NamedBy<FASHION_SLOT_TYPE>] public List<byte> slotTypes;
        /// <summary>
        /// Only a pointer to the look: the name, icon and asset are in the table that this names,
        /// so showing a catalogue row takes a second lookup.
        /// </summary>
        public Fashion fashion;
        /// <summary>
        /// Holds at most one cost and may be empty, so check the count before reading the first
        /// entry.
        /// </summary>
        [Within(0, 1)] public List<CostDetail> costs;
        [Within(0, 1)] public List<CostDetail> costs2;
        public List<AttributeData> attributes;
        /// <summary>
        /// These are bytes although FashionGetWaysInfo.id is a uint, so a way with an id above 255
        /// can't be listed here.
        /// </summary>
        [RowOf<FashionGetWaysInfo>] public List<byte> fashionWays;
        public bool show; // listed even when not owned
    }

    [Record]
    public partial class Fashion
    {
        /// <summary>
        /// The same number can occur in several tables, so this id means nothing without
        /// fashionType. For example, type 2 with id 5 is row 5 of FashionClothInfo, while type 4
        /// with id 5 is row 5 of FashionWeaponInfo. A new FASHION_TYPE needs its own line here.
        /// </summary>
        [RowOf<FashionColorInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_COLOR)]
        [RowOf<FashionHeadInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_HEAD)]
        [RowOf<FashionClothInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_CLOTH)]
        [RowOf<FashionDorsumInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_DORSUM)]
        [RowOf<FashionWeaponInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_WEAPON)]
        [RowOf<FashionPetInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_PET)]
        [RowOf<FashionActionInfo>(When = nameof(fashionType), Is = FASHION_TYPE.FT_ACTION)]
        [Within(1)] public uint fashionID;
        [NamedBy<FASHION_TYPE>] public byte fashionType;
    }

    [Record]
    public partial class FashionHeadInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public string assetPath;
    }

    [Record]
    public partial class FashionClothInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public string assetPath;
    }

    [Record]
    public partial class FashionDorsumInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public string assetPath;
        public bool showCloak;
    }

    [Record]
    public partial class FashionWeaponInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public string assetPath;
        [NamedBy<EQUIP_TYPE>] public List<byte> types; // the weapon types that the look applies to
    }

    [Record]
    public partial class FashionPetInfo
    {
        public uint id;
        public LangText name;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        /// <summary>
        /// Unlike the head, cloth, dorsum and weapon rows, a pet has no asset path of its own and
        /// refers to a unit instead.
        /// </summary>
        [RowOf<UnitInfo>] public uint unitID;
    }

    [Record]
    public partial class FashionColorInfo
    {
        public uint id;
        public LangText name;
        public FixedColor color;
    }

    [Record]
    public partial class FashionActionInfo
    {
        public uint id;
        public LangText name;
        public string skillCombinePath;
    }

    [Record]
    public partial class FashionGetWaysInfo
    {
        public uint id;
        public LangText name;
        public LangText desc;
    }

    [Record]
    public partial class FashionSlotInfo
    {
        public uint id;
        /// <summary>
        /// Slots and types are numbered differently and must not be cast into each other: FST_HEAD
        /// is 3 but FT_HEAD is 1. There are ten slots for seven types, so the two can't be matched
        /// one to one.
        /// </summary>
        [NamedBy<FASHION_SLOT_TYPE>] public byte slotType;
        [NamedBy<FASHION_TYPE>] public byte fashionType;
    }

    /// <summary>
    /// Rows store these values as bytes, and the numbers follow from the order here. A type
    /// inserted in the middle would change the meaning of existing rows, so add new ones just
    /// before FT_COUNT.
    /// </summary>
    public enum FASHION_TYPE : byte
    {
        FT_COLOR,
        FT_HEAD,
        FT_CLOTH,
        FT_DORSUM,
        FT_WEAPON,
        FT_PET,
        FT_ACTION,
        FT_COUNT,
    }
}
