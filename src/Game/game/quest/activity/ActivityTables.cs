public static partial class ProtoC
{
    [Record]
    public partial class ActivityPageInfo
    {
        public byte id;
        public LangText name;
    }

    [Record]
    public partial class ActivityClassifyInfo
    {
        public byte id;
        [RowOf<ActivityInfo>] public List<ushort> activities;
    }

    /// <summary>The activities that the activity screen hides.</summary>
    [Record]
    public partial class ActivityBlackListInfo
    {
        public byte id;
        [RowOf<ActivityInfo>] public List<ushort> activities;
    }

    /// <summary>The order of the activities under one parent.</summary>
    [Record]
    public partial class ActivityRelationListInfo
    {
        public byte id; // 0 for those without a parent
        public List<ActivityOrderInfo> activities;
    }

    [Record]
    public partial class ActivityOrderInfo
    {
        [RowOf<ActivityInfo>] public int id;
        public int showIndex;
    }

    [Record]
    public partial class NewActivityData
    {
        public ushort world;
        public uint activityID;
    }
}
