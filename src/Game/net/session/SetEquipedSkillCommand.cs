namespace brav.vrk.battle.logic.net.command;

/// <summary>Has the server store the hero's skill bar.</summary>
[Pending]
public sealed class SetEquipedSkillCommand : Command
{
    public SetEquipedSkillCommand(List<EquipedSkill> skills) { }
}
