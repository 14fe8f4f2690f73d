public static partial class ProtoC
{
    /// <summary>Carries a battle's frames over UDP too.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class UDPControl : BattleControlBase
    {
        /// <summary>Sends a message here too, when the channel is open.</summary>
        public void sendMessage(Message message) { }
    }
}
