public static partial class ProtoC
{
    [Record]
    public partial class ChipLevelInfo
    {
        public uint id;
        /// <summary>
        /// Sets how many identical chips an upgrade takes: with 3 in the row of level 2, three
        /// chips of level 1 make one.
        /// </summary>
        public int preLevelCount; // chips of the level below that make one
    }

    [Record]
    public partial class ChipAttrInfo
    {
        public uint id; // chip level
        /// <summary>
        /// The position in the list is the attribute type. ChipAttrUpdater reads the entry of a
        /// chip's first type and uses it for the second as well.
        /// </summary>
        [IndexedBy<BATTLE_ATTRIBUTE_TYPE>] public List<int> attrList;
    }

    [Record]
    public partial class ChipColorInfo
    {
        public int id;
        public int color;
        [SpriteName] public string icon;
        [SpriteName] public string itemIcon;
    }

    [Record]
    public partial class ChipComboInfo
    {
        public uint id;
        public int color1;
        public int color2;
        /// <summary>
        /// ChipLinkUpdater looks up the ability by this number and picks its level from the chips'
        /// mean level.
        /// </summary>
        [RowOf<ComboAbilityInfo>] public int relateLinkID;
    }

    [Record]
    public partial class ChipGenerateRuleInfo
    {
        public uint id;
        public string name;
        public int level;
        public uint itemID;
        public uint affixID;
    }
}
