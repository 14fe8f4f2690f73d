namespace brav.vrk.battle.logic.skill.e;

/// <summary>A hero's spell has ended, or a cast before its time.</summary>
public sealed class BreakSkillEvent : EventBase
{
    public BattleUnit caster;
    public string breaktemplatePath; // the script that follows, if any
    public ushort skillID;
}
