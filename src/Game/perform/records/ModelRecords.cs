public static partial class ProtoC
{
    /// <summary>The parts that a model is assembled from.</summary>
    [Record]
    public partial class ModelCombineInfo
    {
        public List<string> parts; // by avatar slot
        public byte blendParam;
    }

    [Record]
    public partial class ParticleInfo
    {
        public int deadVFXDuration;
    }

    /// <summary>An effect that a buff shows.</summary>
    [Record]
    public partial class BuffVfxInfo
    {
        public byte layerCount; // the rule applies from this number of stacks
        public string assetPath;
        public string socket; // the node it is attached to; blank for the unit itself
        public int stopEmitDelay; // milliseconds
        public int invisibleDelay; // milliseconds after that
        public int xOffset; // in thousandths
        public int yOffset;
        public int zOffset;
        public int yRot; // in degrees
        public int scale; // in thousandths
        public bool followRot;
        public bool followDir;
        public bool selfOnly; // only on the player's own units

        public bool shouldPerform(BattleUnit unit) => !selfOnly || unit.getPlayerID() == unit.getBattle().localPlayerID;
    }
}
