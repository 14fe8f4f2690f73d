public static partial class ProtoC
{
    /// <summary>One fact about a unit, a skill or the battle that a template can ask for.</summary>
    [Record]
    [Pending]
    public partial class TemplateCondition
    {
        public byte type;

        [Pending]
        public bool check(Skill currentSkill, SkillTemplate data, BattleUnit? currentUnit) => true;
    }
}
