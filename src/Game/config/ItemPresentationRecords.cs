public static partial class ProtoC
{
    [Record]
    public partial class EffectGroupInfo
    {
        public uint id;
        public List<string> effectList; // by item quality, from quality 1 on
    }

    [Record]
    public partial class MiniMapSpriteInfo
    {
        public byte id;
        [SpriteName] public string spritename;
        public byte priority;
    }

    /// <summary>The only play mode in which items of a type can be used.</summary>
    [Record]
    public partial class ItemUsePlayModeLimitInfo
    {
        [NamedBy<ITEM_TYPE>] public uint id;
        [NamedBy<PlayMode>] public uint playMode;
    }

    [Record]
    public partial class InputKeyInfo
    {
        public uint id;
        public uint inputKey;
    }

    [Record]
    public partial class TreasureMapExchangeInfo
    {
        public uint id;
        [RowOf<RewardGroupInfo>, Within(1)] public uint displayRewardID;
        [RowOf<ShopInfo>] public uint oneDrawShopID;
        [RowOf<ShopInfo>] public uint tenDrawShopID;
        [RowOf<ShopInfo>] public uint exchangeShopID;
    }

    [Record]
    public partial class LoadingTipInfo
    {
        public uint id;
        public LangText author;
        public LangText content;
    }
}
