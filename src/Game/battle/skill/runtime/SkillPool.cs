using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class SkillPool : BattleObjectPool<Skill, SkillInfoEx>;
}
