/*
 * Holds the shop state of a battle: which merchant units offer which shops, and what each unit has
 * bought. The classes carry data only. A ShopObject is either a regular or a random shop, and only
 * the random one lists its goods here. Purchases are kept apart from the goods, under the buyer's
 * handle, so a purchase doesn't change the merchant's own list.
 */
using brav.vrk.shop;

public static partial class ProtoC
{
    /// <summary>The shops of the floor's merchants, and what each hero has bought from them.</summary>
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class BattleShopControl : BattleControlBase
    {
        public List<UnitPurchaseRecord> unitPurchaseRecords = [];
        public List<UnitShopComplex> unitShopObjects = [];
    }

    /// <summary>What one unit bought on this floor.</summary>
    [Record]
    public partial class UnitPurchaseRecord
    {
        public Handle unitHandle;
        public List<ShopGoodDetail> goodsPurchaseRecords;
    }

    /// <summary>A merchant and its shops.</summary>
    [Record]
    public partial class UnitShopComplex
    {
        public uint unitID;
        public LangText name;
        public PyxoArray<ShopObject> shopObjects;
    }

    [Record]
    public partial class ShopObject
    {
        public uint id;
        public byte type;
        /// <summary>
        /// The type byte selects the case, 0 for regular and 1 for random, so the two have to be
        /// set together.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(0)] public Regular regular;
            [Case(1)] public Random random;

            [Record]
            public partial class Regular;

            [Record]
            public partial class Random
            {
                public PyxoArray<RandomShopCommodity> comodities;

                /// <summary>Built on first use.</summary>
                [NotOnWire] public ShopDetail? shopDetail;
            }
        }
    }

    [Record]
    public partial class RandomShopCommodity
    {
        public uint shopID;
        public uint index;
        public RandomShopItemList randomShopItem;
    }
}
