public static partial class ProtoC
{
    /// <summary>The slot of the final skill, which spends a charge on each use.</summary>
    public sealed class FinalSkillSlot : SkillSlot
    {
        /// <summary>Always returns null: the final skill never becomes the hero's current skill.</summary>
        public override Skill? useSkill(SkillUseContext context)
        {
            if (getOwner() is not { } hero || !hero.isHero())
                return null;
            hero.asHero().finalSkill.cosumeCount();
            doUseSkill(context);
            return null;
        }
    }
}
