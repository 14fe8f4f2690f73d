/// <summary>A behaviour for trying things out, with a small table of its own.</summary>
[Pending]
public partial class DTTest
{
    [Record]
    public partial class BattleScoreInfo
    {
        public uint id;
        public string name;
        public byte type;
        public uint weight;
    }

    public sealed class BattleScoreInfoReader : DataReader<BattleScoreInfoReader, BattleScoreInfo>;
}
