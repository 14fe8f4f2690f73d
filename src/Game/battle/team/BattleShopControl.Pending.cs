public static partial class ProtoC
{
    public partial class BattleShopControl
    {
        /// <summary>The shops of a merchant, none if it has no entry.</summary>
        [Pending]
        public List<uint>? getShopList(uint unitID) => null;

        /// <summary>Sets a merchant's shops up for a floor that is being built.</summary>
        [Pending]
        public void setupShopList(uint unitID, byte difficulty, uint floor, SubtractiveRandom random) { }
    }
}
