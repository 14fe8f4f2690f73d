public static partial class ProtoC
{
    /// <summary>How templates refer to the units of a running skill.</summary>
    public enum SKILL_TARGET : byte
    {
        ST_SELF,
        ST_TARGET,
        ST_TRIGGER,
        ST_SUMMON,
        AT_SELF,
        AT_TARGET,
        AT_SUPPORT,
        ST_CURRENT_UNIT,
        ST_OWNER,
        ST_PARAM1,
        ST_PARAM2,
        ST_PARAM3,
        ST_PARAM4,
        ST_PARAM5,
        ST_PARAM6,
        ST_PARAM7,
        ST_PARAM8,
        ST_INVALIDE,
    }
}
