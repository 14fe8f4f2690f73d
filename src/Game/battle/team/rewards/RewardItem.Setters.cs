public static partial class ProtoC
{
    public partial class RewardItem
    {
        /// <summary>
        /// Sets the type together with the body member it selects. An Exp that is already there is
        /// reused, and its count is replaced, not added to.
        /// </summary>
        public void setExp(int count)
        {
            type = (byte)REWARD_ITEM_TYPE.RIT_EXP;
            (body.exp ??= new()).count = count;
        }

        public void setMagicGas(int count)
        {
            type = (byte)REWARD_ITEM_TYPE.RIT_MAGICGAS;
            (body.magicGas ??= new()).count = count;
        }

        /// <summary>Amulets and chips get types of their own, whose item isn't written to the wire.</summary>
        public void setItemData(Item item)
        {
            // itemData is filled below for all three types, so an amulet's item stays readable in
            // memory.
            type = (byte)((ITEM_TYPE)item.type switch
            {
                ITEM_TYPE.IT_AMULET => REWARD_ITEM_TYPE.RIT_AMULET,
                ITEM_TYPE.IT_CHIP => REWARD_ITEM_TYPE.RIT_CHIP,
                _ => REWARD_ITEM_TYPE.RIT_ITEM,
            });
            (body.itemData ??= new()).item = item;
        }
    }
}
