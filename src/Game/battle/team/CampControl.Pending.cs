public static partial class ProtoC
{
    public partial class CampControl
    {
        [Pending]
        public CAMP_RELATION_TYPE getCampRelation(BattleUnit target) => CAMP_RELATION_TYPE.CRT_NEUTRAL;

        /// <param name="recursively">Goes on to the first unit that nobody made.</param>
        [Pending]
        public BattleUnit? getCreater(bool recursively) => null;

        [Pending]
        public void join(CAMP_TYPE camp, uint characterID, bool notChangeMaterial) { }

        [Pending]
        public void setCreater(BattleUnit? unit) { }
    }

    /// <summary>How a unit stands to another.</summary>
    public enum CAMP_RELATION_TYPE : byte
    {
        CRT_SELF,
        CRT_ALLY,
        CRT_NEUTRAL,
        CRT_ENEMY,
    }
}
