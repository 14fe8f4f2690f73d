namespace brav.vrk.battle.logic.skill.e;

/// <summary>A hero's spell has ended, or a cast before its time.</summary>
public sealed class BreakSkillEvent : EventBase
{
    public BattleUnit caster;
    public string breaktemplatePath; // the script that follows, if any
    public ushort skillID;
}

/// <summary>A hero aims the skill that it is casting.</summary>
public sealed class SetSkillDirectionEvent : EventBase
{
    public BattleUnit caster;
    public VInt3 direction;
}
