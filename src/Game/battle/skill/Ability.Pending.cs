public static partial class ProtoC
{
    public partial class Ability
    {
        /// <summary>
        /// The ! checks nothing at run time, so the id must have a row.
        /// </summary>
        [Pending]
        public AbilityInfo getInfo() => AbilityReader.getInstance().getItem(id)!;
    }
}
