public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleTeamControl : BattleControlBase
    {
        public int currentTeamID; // the last one given
        public List<Team> teams;
    }

    [Record]
    public partial class Team
    {
        public int id;
        public List<Handle> members = [];
        public List<PickItemInfo> pickItemInfos = [];
    }

    /// <summary>A dropped item that the team rolls for.</summary>
    [Record]
    public partial class PickItemInfo
    {
        public Handle itemUnitHandle;
        public RollResult owner = new(); // the best roll so far
        public List<RollResult> rollResults = [];
        public int showDuration;
        public uint startFrame;
    }
}
