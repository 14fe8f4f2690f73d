using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    /// <summary>The shape with which a skill hits. It stands in the skill's definition and never changes.</summary>
    [Record]
    public partial class Collider
    {
        public byte type; // COLLIDE_SHAPE
        public byte maxHitCount; // 255 for no limit
        public byte maxHitWallCount;
        [Body(nameof(type))] public BODY body = new();
        public ConditionFilter condition = new();
        public bool matchVoid;
        public bool randomSelect;

        // All sizes are in thousandths.
        public partial class BODY
        {
            [Case(COLLIDE_SHAPE.CS_CIRCLE)] public Circle circle;
            [Case(COLLIDE_SHAPE.CS_RECTANGLE)] public Rectangle rectangle;
            [Case(COLLIDE_SHAPE.CS_SECTOR)] public Sector sector;

            [Record]
            public partial class Circle
            {
                public int radius; // -1 for that of the unit
            }

            [Record]
            public partial class Rectangle
            {
                public int h;
                public int w;
            }

            [Record]
            public partial class Sector
            {
                public int radius;
                public int angle; // in degrees
            }
        }
    }
}
