public static partial class ProtoC
{
    /// <summary>Tells the player of what needs attention in the battle.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleAttentionControl : BattleControlBase
    {
        public void pushAttention(int playerID, string text, int duration) { }
    }
}
