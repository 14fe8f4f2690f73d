using brav.vrk.battle.logic;

public static partial class ProtoC
{
    public partial class Battle
    {
        public BattleLogControl log => getControl<BattleLogControl>()!;

        /// <summary>Ask before you put a line together.</summary>
        public bool writeLogFlag;

        [Pending]
        public void addLog(string format, params ReadOnlySpan<FormatValue> args) { }
    }
}
