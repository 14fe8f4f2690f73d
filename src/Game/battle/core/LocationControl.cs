public static partial class ProtoC
{
    /// <summary>Where a unit is and where it faces.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class LocationControl : UnitControlBase
    {
        public VInt3 position;
        public VInt3 forward;
        public VInt3 moveDirection;
        public VInt3 bornPosition;
        public bool blockCell;
        public bool fly;
        public bool frog; // a one-way barrier that stops hits without blocking a cell
        public bool isInMap;
        public int upSpeed; // in thousandths per frame, while thrown up
        public VInt height;
        public byte upStayFrame;
        public List<VInt> maxHeightList = [];

        public LocationControl() => clear();

        public LocationControl(BattleUnit owner) : base(owner) => clear();

        public override string ToString() => $"pos:{position} dir:{moveDirection}";
    }
}
