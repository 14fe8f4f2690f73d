/*
 * Keeps its own list of hits in data.body.listenHurt2.infos and goes through the whole list on
 * each counted run, instead of reacting once per record. doEnter and routine fill it through
 * collect, narrow thins it out, and react is called for what is left. The list owns its entries:
 * they are pooled copies, which must go back through release when they are dropped. doLeave
 * empties it, and so does buildData, as the data can be used again.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// Collects the hits that the skill's own unit takes, including those just before it started, and reacts to all of them on
/// every run. Components can narrow the list.
/// </summary>
[Record]
public partial class ListenHur2tLogic : ListenerTemplate
{
    public LISTEN_CRTICAL_TYPE crtical;
    public UnitFilter filter = new();

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_LISTEN_HURT2;
        data.body.listenHurt2 ??= new() { infos = [] };
        clearHits(data);
    }

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is not { } unit || !hasRecentRecords(unit))
            return false;
        // On entry crtical isn't applied; it narrows only what routine collects later.
        collect(skill, data, unit, LISTEN_CRTICAL_TYPE.LDT_ALL);
        return true;
    }

    public override void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is not { } unit || unit.isDead())
            return;
        // Collecting comes before the count test, so that hits are still gathered in runs without
        // a reaction.
        if (hasRecentRecords(unit))
            collect(skill, data, unit, crtical);
        if (getRoutineCount(skill, data, unit) == 0)
            return;

        narrow(skill, data, unit);
        // Read after narrow, because a component can replace the list through the ref.
        List<StatisticsInfo> hits = data.body.listenHurt2.infos;
        // The attacker is looked up again, as an earlier reaction may have removed it.
        for (var i = 0; i < hits.Count; i++)
            if (findAttacker(skill, hits[i]) is { } attacker)
                react(skill, data, deltaTime, filter, new Occurrence(unit, attacker) { damage = hits[i].body.hurt.damage });
    }

    public override void doLeave(Skill skill, SkillTemplate data) => clearHits(data);

    protected override void logCall(Skill skill, SkillTemplate data, int index, BattleUnit unit, bool isEnd)
    {
        if (isEnd)
            skill.addLog(data, $"\t listenhurt2 call template:{index} cuurent unit:{unit.handle}  end");
        else
            base.logCall(skill, data, index, unit, isEnd);
    }

    private static void collect(Skill skill, SkillTemplate data, BattleUnit unit, LISTEN_CRTICAL_TYPE wanted)
    {
        for (var i = 0; i < unit.statistics.infos.Count; i++)
        {
            StatisticsInfo record = unit.statistics.infos[i]!;
            // The type is tested before tryConsume, so only hurt records are marked. The critical
            // test comes after it, so hits of the unwanted kind are marked too.
            if ((STATISTICS_TYPE)record.type != STATISTICS_TYPE.ST_HURT || !tryConsume(skill, data, record))
                continue;
            if (matches(wanted, record.body.hurt.isCrtical))
                data.body.listenHurt2.infos.Add(copy(record.body.hurt));
        }
    }

    private void narrow(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        ref List<StatisticsInfo> hits = ref data.body.listenHurt2.infos;
        // Goes backwards, so that RemoveAt doesn't shift entries still to be checked.
        for (int i = hits.Count - 1; i >= 0; i--)
        {
            if (findAttacker(skill, hits[i]) != null)
                continue;
            release(hits[i]);
            hits.RemoveAt(i);
        }
        for (var i = 0; i < m_components?.Count; i++)
            m_components[i].doList(skill, data, unit, ref hits, release);
    }

    private static BattleUnit? findAttacker(Skill skill, StatisticsInfo hit) =>
        skill.getBattle().unitPool.findActiveObject(hit.body.hurt.attacker);

    private static StatisticsInfo copy(StatisticsInfo.BODY.Hurt hit)
    {
        StatisticsInfo record = ClassObjectPool<StatisticsInfo>.getInstance().get();
        record.type = (byte)STATISTICS_TYPE.ST_HURT;
        record.body.hurt ??= new();
        record.body.hurt.attacker = hit.attacker;
        record.body.hurt.damage = hit.damage;
        record.body.hurt.isCrtical = hit.isCrtical;
        // A pooled record may still hold an old id, and the attacking skill isn't passed on to the
        // reaction.
        record.body.hurt.skillID = 0;
        return record;
    }

    private static void clearHits(SkillTemplate data)
    {
        foreach (StatisticsInfo hit in data.body.listenHurt2.infos)
            release(hit);
        data.body.listenHurt2.infos.Clear();
    }

    private static void release(object hit) => ClassObjectPool<StatisticsInfo>.getInstance().release((StatisticsInfo)hit);
}
