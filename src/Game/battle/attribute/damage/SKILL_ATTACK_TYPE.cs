public static partial class ProtoC
{
    /// <summary>How the damage of a part is worked out.</summary>
    public enum SKILL_ATTACK_TYPE : byte
    {
        SAT_WEAPON_PHYSICAL,
        SAT_ELEMENT, // what a weapon does besides its physical damage
        SAT_MAGIC_ELEMENT,
    }
}
