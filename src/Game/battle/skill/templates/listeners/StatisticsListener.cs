namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of listeners that react once to each new record of one type in a unit's statistics.</summary>
public abstract class StatisticsListener : ListenerTemplate
{
    protected abstract STATISTICS_TYPE recordType { get; }

    /// <summary>Consumes the existing records, so that earlier events cause no reaction.</summary>
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (getRecords(unit) is not { } records)
            return;
        for (var i = 0; i < records.Count; i++)
            if (isWanted(skill, data, unit, records[i]!))
                tryConsume(skill, data, records[i]!);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (getRecords(unit) is not { } records)
            return;

        // A reaction can add records, which wait for the next run, or clear the list.
        for (int i = 0, count = records.Count; i < count && i < records.Count; i++)
        {
            StatisticsInfo record = records[i]!;
            if (!isWanted(skill, data, unit, record) || !tryConsume(skill, data, record))
                continue;
            if (!handle(skill, data, deltaTime, unit, record))
                return;
        }
    }

    /// <summary>Returns null if the records are too old.</summary>
    protected virtual Pool<StatisticsInfo>? getRecords(BattleUnit unit) => hasRecentRecords(unit) ? unit.statistics.infos : null;

    /// <summary>A record that fails this test stays unconsumed.</summary>
    protected virtual bool isWanted(Skill skill, SkillTemplate data, BattleUnit unit, StatisticsInfo record) =>
        record.type == (byte)recordType;

    /// <returns>Whether to go on with the next record in this run.</returns>
    protected abstract bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record);
}
