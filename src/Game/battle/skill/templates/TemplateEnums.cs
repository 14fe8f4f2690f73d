public static partial class ProtoC
{
    public enum ATTRIBUTE_CHANGE_TYPE : byte
    {
        ACT_VALUE,
        ACT_PERCENT,
        ACT_FIXEDVALUE,
    }

    public enum VALUE_CHANGE_TYPE : byte
    {
        VCT_ADD,
        VCT_SUB,
        VCT_MUL,
        VCT_SET,
    }

    /// <summary>Which amount a template takes from the use context.</summary>
    public enum SKILL_CONTEXT_TYPE : byte
    {
        SCT_TOTALDAMAGE,
        SCT_TOTALNODEFDAMAGE, // before the victim's defence
        SCT_FIXED_VALUE,
        SCT_BREAKSHIELD, // what shields absorbed
    }

    public enum SKILL_DAMAGE_COMMON_CONTEXT_TYPE : byte
    {
        SDCCT_CRITICAL_RATE,
        SDCCT_SKILL_ENHANCE_DAMAGE,
        SDCCT_SKILL_DAMAGE_RATE,
    }

    /// <summary>
    /// Every field of a hit that templates can change. Begins with the values of <see cref="SKILL_DAMAGE_CONTEXT_TYPE"/>.
    /// </summary>
    public enum SKILL_DAMAGE_CONTEXT_TOTAL_TYPE : byte
    {
        SDCT_ATTR,
        SDCT_PER,
        SDCT_CONFATTR,
        SDCT_CONFPER,
        SDCT_EXTRA_ATTACK,
        SDCT_EXTRA_DEFEND,
        SDCT_EXTRA_CRITICAL_DAMAGE,
        SDCT_RESIST,
        SDCT_PIECE,
        SDCT_EXTRA_MAGIC_INCREASE,
        SDCCT_CRITICAL_RATE,
        SDCCT_SKILL_ENHANCE_DAMAGE,
        SDCCT_SKILL_DAMAGE_RATE,
        SDCT_BLOCK,
        SDCT_FINAL_DAMAGE_PERCENT,
        SDCT_FINAL_DAMAGE_NUMBER,
    }

    /// <summary>Where a template spawns its units.</summary>
    public enum BULLET_LOCATION_TYPE : byte
    {
        BLT_SELF,
        BLT_TAGRET,
        BLT_TRIGGER,
        BLT_CAST_LOCATION,
        BLT_CAST_PARAM1,
        BLT_CAST_PARAM2,
        BLT_CAST_PARAM3,
        BLT_CAST_PARAM4,
        BLT_CAST_PARAM5,
        BLT_CAST_PARAM6,
        BLT_CAST_PARAM7,
        BLT_CAST_PARAM8,
    }

    public enum REDUCE_CD_SLOT_TYPE : byte
    {
        RCLT_SELF,
        RCLT_ALL,
        RCLT_OUTSIZE_SELF, // all slots but those of the origin skill
    }
}
