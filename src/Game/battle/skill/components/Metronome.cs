using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    /// <summary>Runs a template a fixed number of times or at an interval, instead of in every frame.</summary>
    [Record]
    public partial class Metronome : SkillComponent
    {
        public byte type;
        [Body(nameof(type))] public BODY body = new() { none = new() };

        public partial class BODY
        {
            [Case(0)] public None none;
            [Case(1)] public Times times;
            [Case(2)] public Interval interval;

            [Record]
            public partial class None;

            [Record]
            public partial class Times
            {
                public int times;
            }

            [Record]
            public partial class Interval
            {
                public int interval; // in milliseconds
            }
        }
    }

    [Record]
    public partial class MetronomeData
    {
        public byte currentTimes;
    }
}
