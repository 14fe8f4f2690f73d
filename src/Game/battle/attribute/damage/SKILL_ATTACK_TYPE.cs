public static partial class ProtoC
{
    /// <summary>The formula for a damage part.</summary>
    public enum SKILL_ATTACK_TYPE : byte
    {
        SAT_WEAPON_PHYSICAL,
        SAT_ELEMENT, // a weapon's damage other than physical
        SAT_MAGIC_ELEMENT,
    }
}
