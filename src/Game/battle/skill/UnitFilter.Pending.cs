public static partial class ProtoC
{
    public partial class UnitFilter
    {
        /// <returns>Whether anything was started for the target; without a target the caster is meant.</returns>
        [Pending]
        public bool excute(BattleUnit originalUnit, BattleUnit caster, BattleUnit? target, Skill currentSkill, SkillTemplate data) => false;
    }
}
