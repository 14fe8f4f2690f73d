namespace brav.vrk.battle.logic.skill.components;

/// <summary>A note in the definition file.</summary>
[Record]
public partial class Loger : SkillComponent
{
    public string info;
}
