public static partial class ProtoC
{
    /// <summary>What happens to a unit that a template reaches, by how it stands to the skill's owner.</summary>
    [Record]
    public partial class UnitFilter
    {
        public const byte COMBINE = 0;
        public const byte TEMPLATE = 1;

        public bool useConfig; // what the skill's row says happens as well
        public byte type;
        [Body(nameof(type))] public BODY body = new() { template = new() };

        public partial class BODY
        {
            [Case(COMBINE)] public Combine combine;
            [Case(TEMPLATE)] public Template template;

            /// <summary>Paths of combine scripts, empty for none.</summary>
            [Record]
            public partial class Combine
            {
                public string templateOnEnemy;
                public string templateOnAlly;
                public string templateOnSelf;
                public string templateOnWall;
            }

            /// <summary>Templates of the same skill by their index, -1 for none.</summary>
            [Record]
            public partial class Template
            {
                public int templateOnEnemy = -1;
                public int templateOnAlly = -1;
                public int templateOnSelf = -1;
                public int templateOnWall = -1;
            }
        }
    }
}
