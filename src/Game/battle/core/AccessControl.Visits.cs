public static partial class ProtoC
{
    public partial class AccessControl
    {
        public override bool isEnabled() => (UNIT_TYPE)getOwner().type
            is UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS or UNIT_TYPE.HT_ALTAR_SOUL or UNIT_TYPE.HT_ALTAR_CURSE;

        public override void close() => visitList.Clear();

        /// <summary>
        /// A unit can use the altar once, until close empties the list.
        /// </summary>
        public bool canUse(Handle unit) => !visitList.Contains(unit);

        /// <summary>
        /// Ask before setAccessed, which ends the first access.
        /// </summary>
        public bool checkFirstAccess() => visitList.Count == 0;

        public void setAccessed(Handle unit)
        {
            debuger.assert(canUse(unit));
            visitList.Add(unit);
        }

        /// <summary>
        /// Visits don't use the altar up; other units can still come.
        /// </summary>
        public bool isFinished() => false;
    }
}
