namespace game.ui.compnents;

/// <summary>A skill's aiming parameters by name. Those that its row leaves out are 0.</summary>
internal readonly struct AimShape(SkillInfo skill)
{
    /// <summary>The length of an arrow, or the radius of a circle or sector, in thousandths of a world unit.</summary>
    public uint length => at(0);

    /// <summary>The width of an arrow in thousandths of a world unit, or the angle of a sector in degrees.</summary>
    public uint width => at(1);

    public uint bulletCount => at(2);

    public uint bulletSpread => at(3);

    private uint at(int index) => index < skill.skillPrepareParams.Count ? skill.skillPrepareParams[index] : 0;
}
