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
        public bool frog; // stands in the way of hits without blocking a cell
        public bool isInMap;
        public int upSpeed; // in thousandths for each frame, while thrown up
        public VInt height;
        public byte upStayFrame;
        public List<VInt> maxHeightList;

        /// <summary>The ground direction of an angle in degrees: 0 is along z, 90 along x.</summary>
        public static VInt3 getDirFromAngle(int angle)
        {
            // 360 stays itself: it is worked out in the last quarter.
            if (angle is < 0 or > 360)
                angle = angle < 0 ? (angle % 360 + 360) % 360 : (angle - 1) % 360 + 1;
            int quarter = Math.Min(angle / 90, 3);
            VInt rest = (angle - quarter * 90) * VInt.Deg2Rad;
            (VInt sin, VInt cos) = (VInt.Sin(rest), VInt.Cos(rest));
            VInt3 direction = quarter switch
            {
                0 => new VInt3(sin, 0, cos),
                1 => new VInt3(cos, 0, -sin),
                2 => new VInt3(-sin, 0, -cos),
                _ => new VInt3(-cos, 0, sin),
            };
            return direction.normalized;
        }
    }
}
