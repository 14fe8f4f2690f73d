public static partial class ProtoC
{
    /// <summary>How a skill is aimed.</summary>
    public enum SKILL_PREPARE_TYPE : byte
    {
        SPT_NORMAL_DIRECTION,
        SPT_MOVE_DIRECTION,
        SPT_CIRCLE_RANGE,
        SPT_NORMAL_TARGET,
    }
}
