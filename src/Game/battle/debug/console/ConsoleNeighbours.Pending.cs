// What the debug console needs of other features.
public static partial class ProtoC
{
    public partial class TaoismCompassControl
    {
        [Pending]
        public void turnRight() { }

        [Pending]
        public void turnLeft() { }
    }
}
