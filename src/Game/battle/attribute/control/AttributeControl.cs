public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true, LateRoutine = true)]
    public partial class AttributeControl : UnitControlBase
    {
        public long hp;
        public uint mp;
        public long exp;
        public ushort life;
        public ushort level;
        public Pool<BattleAttributeChange> attributeChangeLst; // one slot for each attribute
        public uint lastAbnormalFrame;
        public byte abnormalTimes; // knock-backs in quick succession
        public short remainMp; // thousandths of mana between two ticks
        public int maxLiftSteal;
        public bool canFindByAI;
        public Pool<UnitTag> tagList;
    }

    /// <summary>A named tag on a unit.</summary>
    [Record]
    public partial class UnitTag
    {
        public string name;
        public int expireFrame; // -1 for never
        public int layer; // 0 while the tag is inactive
    }
}
