public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class SkillPool : BattleObjectPool<Skill>
    {
        /// <summary>
        /// Passes the owning battle to the base pool, which the parameterless constructor doesn't
        /// do.
        /// </summary>
        public SkillPool(Battle owner) : base(owner) { }

        public SkillPool() { }
    }
}
