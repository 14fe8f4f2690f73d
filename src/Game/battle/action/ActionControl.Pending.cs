public static partial class ProtoC
{
    public partial class ActionControl
    {
        [Pending]
        public BattleAction? getAction(UNIT_ACTION_CHANNEL_TYPE channel) => null;
    }
}
