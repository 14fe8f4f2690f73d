public static partial class ProtoC
{
    /// <summary>How a unit collides while it moves.</summary>
    [Record]
    public partial class CollideParam
    {
        public long mask; // for each COLLIDE_MASK a byte: how many hits it passes through
        public VInt maxDistance; // -1 for no end
        public byte collideShape; // COLLIDE_SHAPE
        [Body(nameof(collideShape))] public BODY body = new();
        public byte slideWallType; // SLIDE_WALL_TYPE
        [OnlyUnless(nameof(slideWallType), 0)] public int slideWallAngle;
        public bool matchVoid;
        public bool noBlockCellStop;

        public void reset()
        {
            mask = CollideControl.DEFAULT_MASK;
            maxDistance = VInt.Zero;
            collideShape = (byte)COLLIDE_SHAPE.CS_NONE;
            slideWallType = (byte)SLIDE_WALL_TYPE.SWT_NONE;
            slideWallAngle = 0;
            matchVoid = false;
        }

        public partial class BODY
        {
            [Case(COLLIDE_SHAPE.CS_CIRCLE)] public Circle circle;
            [Case(COLLIDE_SHAPE.CS_RECTANGLE)] public Rectangle rectangle;
            [Case(COLLIDE_SHAPE.CS_SECTOR)] public Sector sector;

            /// <summary>Zeroes the sizes that an earlier use has left.</summary>
            public void clearSizes()
            {
                circle?.raduis = VInt.Zero;
                sector?.raduis = VInt.Zero;
                rectangle?.h = VInt.Zero;
                rectangle?.w = VInt.Zero;
            }

            [Record]
            public partial class Circle
            {
                public VInt raduis;
            }

            [Record]
            public partial class Rectangle
            {
                public VInt h;
                public VInt w;
            }

            [Record]
            public partial class Sector
            {
                public VInt3 forward;
                public VInt raduis;
                public VInt angle; // in degrees
            }
        }
    }

    /// <summary>A wall or unit that another unit has hit.</summary>
    [Record]
    public partial class CollideInfo : ConvertUnitable
    {
        public Handle target; // negative for a wall
        public VInt3 stopPosition; // where the center of the moving shape ends up
        public VInt3 collidePosition;
        public VInt3 normal; // towards the moving unit

        public BattleUnit? toUnit(Battle battle) => battle.unitPool.findActiveUnit(target);

        public override string ToString() =>
            $"[CollideInfo] target {target} stopPosition {stopPosition} collidePosition {collidePosition} normal {normal}";
    }

    public enum COLLIDE_SHAPE : byte
    {
        CS_NONE,
        CS_CIRCLE,
        CS_RECTANGLE,
        CS_SECTOR,
    }

    public enum COLLIDE_MASK : byte
    {
        CM_SELF,
        CM_ENEMY,
        CM_ALLY,
        CM_NEUTRAL,
        CM_LOWWALL,
        CM_HIGHWALL,
        CM_BULLET,
        CM_COUNT,
    }

    public enum SLIDE_WALL_TYPE : byte
    {
        SWT_NONE,
        SWT_NORMAL,
        SWT_KEEPSPEED,
        SWT_REFRACTION,
    }
}
