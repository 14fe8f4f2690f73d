public static partial class ProtoC
{
    /// <summary>Asks for an action.</summary>
    [Pending]
    public partial class ActionUseContext
    {
        public byte type; // UNIT_ACTION_TYPE

        /// <param name="time">Milliseconds, -1 for no end.</param>
        public void setDead(int time, Handle killerHandle) { }

        public void setRepelDead(int repelTime, VInt speed, bool synchroForward, VInt3 dir, int deadTime) { }
    }
}
