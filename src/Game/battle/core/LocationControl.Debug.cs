public static partial class ProtoC
{
    // The trail of a hero for the debug view.
    public partial class LocationControl
    {
        public readonly List<DebugLogicPosData> debugHeroDebugLogicPosList = [];

        /// <summary>Adds a step to the trail, which is kept while footprints are shown.</summary>
        public void collectLocation(VInt3 step)
        {
            if (getOwner().getBattle().footPrint && getOwner().isHero())
                debugHeroDebugLogicPosList.Add(new DebugLogicPosData { position = step, frame = getOwner().getBattle().frame.currentFrame });
            else
                clearLocationList();
        }

        public void clearLocationList() => debugHeroDebugLogicPosList.Clear();

        public struct DebugLogicPosData
        {
            public VInt3 position;
            public uint frame;
        }
    }
}
