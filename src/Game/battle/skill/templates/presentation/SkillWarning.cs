namespace brav.vrk.battle.logic.skill.templates;

public enum SKILL_WARNING_TYPE
{
    CIRCLE,
    SECTOR,
    RECTANGLE,
    COUNT,
}

/// <summary>Where a rectangle's marker grows from.</summary>
public enum SKILL_WARNING_ANIM_TYPE
{
    CENTER,
    SIDE,
    COUNT,
}

/// <summary>The shape of a warning on the ground. Lengths are in thousandths, angles in degrees.</summary>
[Record]
public partial class SkillWarning
{
    [NamedBy<SKILL_WARNING_TYPE>] public int type;
    public int radius;
    public int angle;
    public int length;
    public int height;
    public int rotation;
    [NamedBy<SKILL_WARNING_ANIM_TYPE>] public int animType;

    public void Copy(SkillWarning source) => CloneHelper.Copy(this, source);
}
