public static partial class ProtoC
{
    public partial class TaoismCompassControl
    {
        [Pending]
        public int getGemSum() => 0;
    }
}
