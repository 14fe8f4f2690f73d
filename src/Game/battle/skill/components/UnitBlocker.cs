using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    /// <summary>Discards the units that a template has found unless their number lies in an interval.</summary>
    [Record]
    public partial class UnitBlocker : UnitSkillComponent
    {
        public Interval interval = new();
        public int remainCount = -1; // -1 for all
        public bool createUnitIfEmpty; // adds a null entry to an empty list

        public override void doUnitList<T>(
            Skill skill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
        {
            skill.addLog(data, "do unit block component");
            if (!interval.check(list.Count))
            {
                list.Clear();
                return;
            }

            int removed = ListSorting.cut(list, remainCount, releaseFunc);
            if (removed > 0 && skill.isLogged)
                skill.addLog(data, xstring.get().format(StringTable.getText("{0} 个单位被移除").getText() ?? "", removed));
            if (list.Count > 0 || !createUnitIfEmpty)
                return;
            if (skill.isLogged)
                skill.addLog(data, StringTable.getText("满足条件个数为0个时 将当前单位填充进去充数").getText() ?? "");
            list.Add(default!);
        }
    }
}
