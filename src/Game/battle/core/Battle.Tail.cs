public static partial class ProtoC
{
    public partial class Battle : ISaveTail
    {
        /// <summary>The players whose heroes have left.</summary>
        public List<uint> leaveBattleUnitList = [];

        /// <summary>
        /// loadTail has to unpack the same values in the same order in which they are packed here.
        /// </summary>
        void ISaveTail.dumpTail(Message message) => message.pack(leaveBattleUnitList);

        void ISaveTail.loadTail(Message message) => message.unpack(ref leaveBattleUnitList!);
    }
}
