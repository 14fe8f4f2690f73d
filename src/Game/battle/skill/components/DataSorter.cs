/*
 * Orders a template's collected records at random or by damage, then cuts the list in place and
 * logs what is left. The sort must come first, since the cut removes from the end.
 */
using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    /// <summary>Sorts the damage records that a template has collected and keeps the first ones.</summary>
    [Record]
    public partial class DataSorter : SkillComponent
    {
        public byte type; // DATA_SORT_TYPE
        public bool ascOrder; // true sorts in descending order, despite the name
        /// <summary>
        /// 0 empties the list.
        /// </summary>
        public int remainCount = -1; // -1 for all

        public override void doList<T>(
            Skill skill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
        {
            skill.addLog(data, "do unit sort");
            // DST_NONE matches no case: the order stays, but the list is still cut.
            switch ((DATA_SORT_TYPE)type)
            {
                case DATA_SORT_TYPE.DST_RANDOM:
                    ListSorting.shuffle(list, skill.getBattle().randomGenerator);
                    break;
                case DATA_SORT_TYPE.DST_DAMAGE:
                    ListSorting.sort(list, this, static (sorter, a, b) => sorter.compareDamage(a, b));
                    break;
            }
            ListSorting.cut(list, remainCount, releaseFunc);
            ListSorting.writeResult(skill, data, list);
        }

        /// <summary>
        /// Each element must implement ConvertDamageable. Damages 5, 9, 7 with ascOrder true and
        /// remainCount 2 leave 9, 7.
        /// </summary>
        private int compareDamage<T>(T a, T b) =>
            ListSorting.compare(((ConvertDamageable)a!).convertDamage(), ((ConvertDamageable)b!).convertDamage(), ascOrder);
    }

    public enum DATA_SORT_TYPE : byte
    {
        DST_NONE,
        DST_RANDOM,
        DST_DAMAGE,
    }
}
