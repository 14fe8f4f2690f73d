public static partial class ProtoC
{
    /// <summary>What a placed unit can turn into.</summary>
    [Record]
    public partial class RandomEventGroup
    {
        public uint id;
        public string groupName;
        /// <summary>
        /// A unit should be listed once, as getRandomEventFromID returns the first entry with its
        /// id.
        /// </summary>
        public List<RandomEventGroupItem> eventList;
    }

    [Record]
    public partial class RandomEventGroupItem
    {
        /// <summary>
        /// Code casts this to a byte enum, so only values below 256 keep their meaning.
        /// </summary>
        [NamedBy<RANDOM_EVENT_TYPE>] public ushort eventType;
        [RowOf<UnitInfo>] public uint eventID;
        public uint eventWeight;
        public uint triggerRadius; // in thousandths of a cell
    }

    [Record]
    public partial class WeightChangeInfo
    {
        [RowOf<UnitInfo>] public uint id;
        /// <summary>
        /// May be negative; the sum stops at 0.
        /// </summary>
        public int value; // added to the weight
    }

    [Record]
    public partial class NewbieWeightChangeInfo
    {
        /// <summary>
        /// Steps must run without gaps, because the end is found by counting rows: with 3 rows,
        /// step 4 means finished.
        /// </summary>
        public uint id; // step, from 1
        public List<WeightChangeInfo> changeInfos;
    }

    [Record]
    public partial class OpeningWeightChangeInfo
    {
        public uint id; // step, from 1
        public List<WeightChangeInfo> changeInfos;
    }

    [Record]
    public partial class GlobalWeightChangeInfo
    {
        /// <summary>
        /// After the last step comes 1 again: with 5 rows, step 5 leads to (6 - 1) % 5 + 1 = 1.
        /// </summary>
        public uint id; // step, from 1
        public List<WeightChangeInfo> changeInfos;
    }

    [Record]
    public partial class BaseWeightInfo
    {
        public uint id;
        public uint strength;
        public uint agile;
        public uint intellect;
        public uint physique;
    }

    /// <summary>
    /// Zero is RET_TREATURE, not RET_NONE, which is 6, so an unset type doesn't mean nothing.
    /// </summary>
    public enum RANDOM_EVENT_TYPE : byte
    {
        RET_TREATURE,
        RET_ENTRANCE,
        RET_EXIT,
        RET_COMPASS,
        RET_SOUL,
        RET_DS_MECHANISM,
        RET_NONE,
        RET_NPC,
        RET_STOREHOUSE,
        RET_COUNT,
    }
}
