public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class ShieldControl : UnitControlBase
    {
        public Pool<Shield> shields = new(); // the oldest first
    }

    [Record]
    public partial class Shield
    {
        public int value; // what is left to absorb
        public Handle skill;
        public uint buffID;
    }
}
