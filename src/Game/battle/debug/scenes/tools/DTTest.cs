using Engine;

/// <summary>Declares a small sample table and looks up one of its rows.</summary>
public sealed partial class DTTest : Component, IFirstFrame
{
    /// <summary>The row with the key 0; null before the first frame.</summary>
    public BattleScoreInfo? firstRow { get; private set; }

    void IFirstFrame.OnFirstFrame() => firstRow = BattleScoreInfoReader.getInstance().getItem(0);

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
