public static partial class ProtoC
{
    public partial class ActionControl
    {
        /// <summary>Starts an action whatever the unit is doing.</summary>
        [Pending]
        public bool forceSetAction(
            UNIT_ACTION_CHANNEL_TYPE channel, ActionUseContext context, bool byTemplate, BattleUnit? originator) => false;

        [Pending]
        public BattleAction? getAction(UNIT_ACTION_CHANNEL_TYPE channel) => null;

        [Pending]
        public bool isAction(UNIT_ACTION_CHANNEL_TYPE channel, UNIT_ACTION_TYPE type) => false;
    }
}
