public static partial class ProtoC
{
    // What developers see of a hero's way.
    public partial class LocationControl
    {
        public readonly List<DebugLogicPosData> debugHeroDebugLogicPosList = [];

        /// <summary>Adds a step to the trail, which is kept while footprints are shown.</summary>
        public void collectLocation(VInt3 step)
        {
            if (getOwner().getBattle().footPrint && (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_HERO)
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
