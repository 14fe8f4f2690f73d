namespace brav.vrk.battle.logic.skill;

/// <summary>The header of a skill definition file.</summary>
[Record]
public partial class SkillHeaderInfo
{
    public uint maxTime;

    public void clear() => maxTime = 0;
}
