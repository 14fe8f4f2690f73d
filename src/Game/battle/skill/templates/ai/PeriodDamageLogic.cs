namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// Makes a monster target the hero that hurt it most recently. <see cref="SetMonsterDPSCount"/> switches the counting on.
/// </summary>
[Record]
public partial class PeriodDamageLogic : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.ai is not { countDPS: true } ai)
            return;
        if (getHighestDPSUnit(unit) is var attacker && attacker != Handle.INVALID)
            ai.target = attacker;
        skill.addLog(data, $"PeriodDamageLogic set skill unit ai.targe handle: = {ai.target.handle}");
        unit.addLog("set ai target to unit: {0} by PeriodDamageLogic", ai.target.handle);
    }

    /// <summary>Returns the attacker still in the battle with the highest damage sum; the earliest wins a tie.</summary>
    public static Handle getHighestDPSUnit(BattleUnit unit)
    {
        using var _ = Pooled.takeList(out List<RecordData> sums);
        sumRecentDamage(unit, sums);

        var best = new RecordData(Handle.INVALID, damage: -1);
        foreach (RecordData sum in sums)
            if (Math.Max(0, sum.damage) > best.damage && unit.getBattle().unitPool.findActiveObject(sum.handle) != null)
                best = sum with { damage = Math.Max(0, sum.damage) };
        return best.handle;
    }

    /// <summary>Sums the hits by attacker, and drops the hits that are too old from the unit's list.</summary>
    private static void sumRecentDamage(BattleUnit unit, List<RecordData> sums)
    {
        if (unit.ai is not { hurtList: { } hits } ai)
            return;
        long oldest = (long)unit.getBattle().frame.currentFrame - ai.frameCount;
        hits.RemoveRange(0, countBefore(hits, oldest));

        foreach (UnitDamage hit in hits)
        {
            var index = 0;
            while (index < sums.Count && sums[index].handle != hit.handle)
                index++;
            if (index == sums.Count)
                sums.Add(new RecordData(hit.handle, hit.damage));
            else
                sums[index] = new RecordData(hit.handle, sums[index].damage + hit.damage);
        }
    }

    private static int countBefore(List<UnitDamage> hits, long frame)
    {
        var count = 0;
        while (count < hits.Count && hits[count].frame < frame)
            count++;
        return count;
    }

    private readonly record struct RecordData(Handle handle, int damage);
}
