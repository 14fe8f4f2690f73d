// What the debug console needs of other features.
public static partial class ProtoC
{
    public partial class MopanControl
    {
        [Pending]
        public void show() { }
    }
}
