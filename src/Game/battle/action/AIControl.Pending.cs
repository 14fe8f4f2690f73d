public static partial class ProtoC
{
    public partial class AIControl
    {
        /// <summary>Whether a script runs on the unit.</summary>
        [Pending]
        public bool hasAICombine(string templatePath) => false;

        [Pending]
        public bool active() => true;

        [Pending]
        public void stopAI() { }
    }
}
