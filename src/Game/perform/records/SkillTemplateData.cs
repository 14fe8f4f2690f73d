public static partial class ProtoC
{
    [Record]
    public partial class PlayParticleData;

    [Record]
    public partial class PlayAnimationData
    {
        public int stopTimestamp; // -1 for no end
        public VInt speed;
    }
}
