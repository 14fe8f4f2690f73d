using brav.vrk.mokuai;

public static partial class ProtoC
{
    /// <summary>A magic block.</summary>
    [Record]
    public partial class Mokuai
    {
        public string uuid;
        public uint id;
        public byte level;
        public bool isLock;
        public PyxoArray<MokuaiAttr> attrs;
    }

    [Record]
    public partial class MokuaiAttr
    {
        public uint generateID;
        public byte active; // 0 while locked
        public EquipEntry attr;
        public uint grow; // added for each level above the first
    }

    /// <summary>A cell of the board and the block that covers it.</summary>
    [Record]
    public partial class MopanCell
    {
        public byte x;
        public byte y;
        public Mokuai item;

        [NotOnWire] public bool isCenter;

        public MopanPos pos => new(x, y);

        public override string ToString() => isCenter ? $"[{item.uuid}]\t" : $"{item.uuid}\t";
    }

    /// <summary>A saved layout of the board.</summary>
    [Record]
    public partial class MopanPresetPlan
    {
        public byte index;
        public List<MopanPresetPlanData> datas = [];
    }

    [Record]
    public partial class MopanPresetPlanData
    {
        public int posMask; // the block's centre, x + 6y
        public string uuid;

        public MopanPos pos => MopanPos.fromIndex(posMask);
    }
}
