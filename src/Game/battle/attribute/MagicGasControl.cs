public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MagicGasControl : UnitControlBase
    {
        public int gas;
        public List<byte> gasTypeList;

        public override bool isEnabled() => getOwner().isHero();

        /// <summary>The buff that a kind of gas gives, or 0.</summary>
        public static int getMagicGasBuff(byte kind)
        {
            var config = GlobalConfigReader.getInstance();
            // Kinds 0 to 3 each have their own setting; any other byte, such as 4, falls to the
            // last arm and gives 0, so test for 0 before using the result as a buff.
            return kind switch
            {
                0 => config.magic_gas_hand,
                1 => config.magic_gas_foot,
                2 => config.magic_gas_body,
                3 => config.magic_gas_change,
                _ => 0,
            };
        }
    }
}
