public static partial class ProtoC
{
    public partial class TaoismCompassControl
    {
        [Pending]
        public int getGemSum() => 0;

        /// <summary>Takes back the last gem that was placed at an altar.</summary>
        [Pending]
        public void revert() { }

        [Pending]
        public void setupGem(int layer, int pos, GEM_TYPE gem) { }

        [Pending]
        public bool checkCanRevert() => false;
    }
}
