public static partial class ProtoC
{
    /// <summary>The player who opens a battle.</summary>
    [Record]
    public partial class UnitInitParam
    {
        public int playerID;
        public byte characterIndex;
        public ushort level;
        public int globalWeightChangeIndex;
        public int newbieWeightChangeIndex;
        public int openingWeightChangeIndex; // how far the random events have shifted
        public List<ShopPurchaseRecordItem> shopPurchaseRecord;
    }

    [Record]
    public partial class InitParam
    {
        public UnitInitParam playerData;
        public long randomNum;
        public byte battleType;
        public uint corpseSize;
        public int index;
        public bool teamFlag;
        public byte difficulty;
        public uint currentLevel;
        public WeaponBuffInfo playerWeaponBuff;
        public List<uint> bossBuff;
        public int time;
        public List<UnitHpInfo> unitHpInfo;
        public uint raidID;
    }
}
