public static partial class ProtoC
{
    public partial class RewardBagItem
    {
        /// <summary>Puts an item on the ground near a position.</summary>
        [Pending]
        public static void rewardItem(BattleUnit unit, Item item, VInt3 centerPos) { }
    }

    public partial class CurseControl
    {
        [Pending]
        public bool tryAddCurse(Item item) => false;
    }

    public partial class MagicGasControl
    {
        [Pending]
        public void useMagicBottle() { }
    }
}
