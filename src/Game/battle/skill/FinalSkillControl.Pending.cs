public static partial class ProtoC
{
    public partial class FinalSkillControl
    {
        /// <summary>
        /// The amount has no effect: energy and count stay unchanged.
        /// </summary>
        [Pending]
        public void addEnergy(int amount) { }
    }
}
