public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class FloorControl : BattleControlBase
    {
        /// <summary>
        /// Selects the floor's configuration together with currentFloor and optionIndex. All three
        /// must be set before the configuration is first asked for, because the result is kept.
        /// </summary>
        public byte difficulty; // DIFFICULTY_TYPE
        public int currentFloor;
        public uint raidID;
        /// <summary>
        /// At least 1; follows the size of the largest team.
        /// </summary>
        public byte monsterPower;
        public byte optionIndex;
        public bool isMultiConfig;
        public WeaponBuffInfo weaponBuff = new();
        /// <summary>
        /// May be null; setHunt creates the list when it is needed.
        /// </summary>
        public List<uint> bossBuff;
        public bool isPassed;
        public bool isFailed;
        public byte subItem;
        public uint passedFrame;
    }
}
