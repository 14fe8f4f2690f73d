public static partial class ProtoC
{
    /// <summary>Keeps a limb at its owner's side.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class LimbControl : UnitControlBase
    {
        public Handle owner = Handle.INVALID;
        public int offsetAngle; // in degrees
        public int offsetLength; // in thousandths
        public bool bindPos;
        public bool shareAttr;
        public bool shareHp;
        public VInt3 LastPos;
        public VInt3 LastForward;
    }
}
