public static partial class ProtoC
{
    /// <summary>What a paid roll offers to replace.</summary>
    public enum OfferKind : byte
    {
        Attribute,
        Skill,
        Affix,
        Curse,
    }

    [Message(65)]
    public partial class P_CS_GetEquipData_Req;

    [Message(67)]
    public partial class P_SC_GetEquipData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public List<Item> equips;
    }

    /// <summary>Forges a piece of equipment into a free slot.</summary>
    [Message(76)]
    public partial class P_CS_ForgeEquip_Req
    {
        public int drawingID;
        public int bagIndex;
        public int pos;
    }

    [Message(77)]
    public partial class P_SC_ForgeEquip_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Locks or unlocks an item, so that it can't be used up by mistake.</summary>
    [Message(573)]
    public partial class P_CS_LockItem_Req
    {
        public byte itemBagType;
        public int itemBagIndex;
        public int itemPos;
        public string itemUuid;
        public bool islock;
    }

    [Message(563)]
    public partial class P_SC_LockItem_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Takes the curses off a piece of equipment.</summary>
    [Message(734)]
    public partial class P_CS_EquipPurification_Req
    {
        public byte itemBagType;
        public int itemBagIndex;
        public int itemPos;
        public string itemUuid;
    }

    [Message(669)]
    public partial class P_SC_EquipPurification_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls an attribute anew and uses up the target item; the player then keeps the old or the new.</summary>
    [Message(88)]
    public partial class P_CS_ReplaceAttr_Req
    {
        public byte sourceBagType;
        public int sourceBagIndex;
        public int sourcePos;
        public string sourceUuid;
        public int sourceAttrIndex;
        public byte targetBagType;
        public int targetBagIndex;
        public int targetPos;
        public string targetUuid;
    }

    [Message(87)]
    public partial class P_SC_ReplaceAttr_Ack
    {
        [EndsUnless(0)] public ushort code;
        public bool isSuccess;
        public ItemAttr attr;
        public int itemVersion;
    }

    [Message(69)]
    public partial class P_CS_ReplaceAttrConfirm_Req
    {
        public bool isReplace;
    }

    [Message(89)]
    public partial class P_SC_ReplaceAttrConfirm_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls a skill anew and uses up the target item; the player then keeps the old or the new.</summary>
    [Message(90)]
    public partial class P_CS_ReplaceSkill_Req
    {
        public byte sourceBagType;
        public int sourceBagIndex;
        public int sourcePos;
        public string sourceUuid;
        public int sourceSkillIndex;
        public byte targetBagType;
        public int targetBagIndex;
        public int targetPos;
        public string targetUuid;
    }

    [Message(92)]
    public partial class P_SC_ReplaceSkill_Ack
    {
        [EndsUnless(0)] public ushort code;
        public bool isSuccess;
        public SkillDetail skill;
        public int itemVersion;
    }

    [Message(91)]
    public partial class P_CS_ReplaceSkillConfirm_Req
    {
        public bool isReplace;
    }

    [Message(93)]
    public partial class P_SC_ReplaceSkillConfirm_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Improves one of the fixed attributes.</summary>
    [Message(266)]
    public partial class P_CS_ReplacePresetAttr_Req
    {
        public byte bagType;
        public int bagIndex;
        public int pos;
        public int attrIndex;
        public string uuid;
    }

    [Message(265)]
    public partial class P_SC_ReplacePresetAttr_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ItemAttr attr;
        public int itemVersion;
    }

    [Message(210)]
    public partial class P_CS_AffixLevelUp_Req
    {
        public int bagType;
        public int bagIndex;
        public int pos;
        public string uuid;
        public byte affixIndex;
    }

    [Message(212)]
    public partial class P_SC_AffixLevelUp_Ack
    {
        [EndsUnless(0)] public ushort code;
        public uint exp;
        public int itemVersion;
    }

    /// <summary>Passes an affix from the source on to the target and uses up the source.</summary>
    [Message(213)]
    public partial class P_CS_AffixInherit_Req
    {
        public byte sourceBagType;
        public int sourceBagIndex;
        public int sourcePos;
        public byte sourceAffixIndex;
        public string sourceUuid;
        public byte targetBagType;
        public int targetBagIndex;
        public int targetPos;
        public byte targetAffixIndex;
        public string targetUuid;
    }

    [Message(211)]
    public partial class P_SC_AffixInherit_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls an affix anew with an affix stone; the player then keeps the old or the new one.</summary>
    [Message(549)]
    public partial class P_CS_ReplaceAffix_Req
    {
        public byte itemBagType;
        public int itemBagIndex;
        public int itemPos;
        public string itemUuid;
        public byte equipBagType;
        public int equipBagIndex;
        public int equipPos;
        public byte equipAffixIndex;
        public string equipUuid;
    }

    /// <summary>The new affix on offer.</summary>
    [Message(693)]
    public partial class P_SC_ReplaceAffix_Ntf
    {
        public EquipEntry data;
        public int affixID;
    }

    [Message(561)]
    public partial class P_SC_ReplaceAffix_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public bool isSuccess;
    }

    [Message(700)]
    public partial class P_CS_ReplaceAffixConfirm_Req
    {
        public bool isReplace;
    }

    [Message(727)]
    public partial class P_SC_ReplaceAffixConfirm_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls the curses anew with a curse stone; the player then keeps the old or the new ones.</summary>
    [Message(711)]
    public partial class P_CS_ReplaceCurseAttr_Req
    {
        public byte itemBagType;
        public int itemBagIndex;
        public int itemPos;
        public string itemUuid;
        public byte equipBagType;
        public int equipBagIndex;
        public int equipPos;
        public string equipUuid;
    }

    /// <summary>The new curses on offer.</summary>
    [Message(712)]
    public partial class P_SC_ReplaceCurseAttr_Ntf
    {
        public List<EquipEntry> entries;
    }

    [Message(713)]
    public partial class P_SC_ReplaceCurseAttr_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(715)]
    public partial class P_CS_ReplaceCurseAttrConfirm_Req
    {
        public bool isReplace;
    }

    [Message(714)]
    public partial class P_SC_ReplaceCurseAttrConfirm_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Asks for the paid roll that the player has neither taken nor declined yet.</summary>
    [Message(437)]
    [Extension]
    public partial class P_CS_GetOffer_Req;

    [Message(438)]
    [Extension]
    public partial class P_SC_GetOffer_Ack
    {
        [EndsUnless(0)] public ushort code;
        public byte kind; // OfferKind
        public List<Item> result; // the piece as the roll would make it; empty if none waits
    }

    [Message(703)]
    public partial class P_CS_GetCurseBottle_Req
    {
        public uint curseBottleID;
    }

    [Message(724)]
    public partial class P_SC_GetCurseBottle_Ack
    {
        public ushort code;
    }
}
