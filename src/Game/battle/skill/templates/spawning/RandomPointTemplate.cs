namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that start a combine script at random points, which keep a distance from each other.</summary>
public abstract class RandomPointTemplate : SkillTemplateLogic
{
    private const int MAX_ATTEMPTS = 100;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_RANDOM_POION_IN_RANGE;
        data.body.randomPointInRange ??= new() { points = [] };
        data.body.randomPointInRange.points.Clear();
        data.body.randomPointInRange.handle = Handle.INVALID;
    }

    /// <summary>Draws one candidate point.</summary>
    protected abstract VInt3 drawPoint(Battle battle, in Region region);

    protected virtual bool accepts(Cell cell) => true;

    /// <param name="spacing">The least distance from the kept points, in thousandths.</param>
    protected void scatter(Skill skill, SkillTemplate data, BattleUnit unit, in Region region, int count, int spacing, string combine)
    {
        for (var i = 0; i < count; i++)
        {
            if (getRandomPoint(skill.getBattle(), region, keptPoints(data), spacing) is not { } point)
            {
                skill.addLog(data, "find random pos failed");
                return;
            }

            keptPoints(data).Add(point);
            skill.addLog(data, $"find random pos:{point} center:{region.center}");
            using var _ = Pooled.take(out SkillUseContext context);
            context.setPoint(unit, point);
            context.trigger = unit.handle;
            unit.skill.useSkillCombine(combine, context, skill, level: 1);
        }
    }

    protected static List<VInt3> keptPoints(SkillTemplate data) => data.body.randomPointInRange.points;

    /// <param name="anchor"><see cref="SKILL_TARGET.ST_INVALIDE"/> stands for the entered unit.</param>
    protected static void storeAnchor(Skill skill, SkillTemplate data, SKILL_TARGET anchor, BattleUnit unit)
    {
        if ((anchor == SKILL_TARGET.ST_INVALIDE ? unit : skill.getUnit(anchor)) is { } found)
            data.body.randomPointInRange.handle = found.handle;
    }

    /// <summary>Returns the stored anchor's location while it is on the map.</summary>
    protected static LocationControl? findAnchor(Skill skill, SkillTemplate data) =>
        skill.getBattle().unitPool.findActiveObject(data.body.randomPointInRange.handle)?.location is { isInMap: true } anchor
            ? anchor
            : null;

    private VInt3? getRandomPoint(Battle battle, in Region region, List<VInt3> kept, int spacing)
    {
        Map map = battle.mapControl.getMap();
        for (var attempt = 0; attempt < MAX_ATTEMPTS; attempt++)
        {
            VInt3 point = drawPoint(battle, region);
            if (map.getCell(point) is { } cell && accepts(cell) && !isCrowded(point, kept, spacing))
                return point;
        }
        return null;
    }

    private static bool isCrowded(VInt3 point, List<VInt3> kept, int spacing)
    {
        foreach (VInt3 other in kept)
            if ((VInt3.Distance(point, other) * 1000).AsInt() < spacing)
                return true;
        return false;
    }

    /// <summary>Where points are drawn. The half extents are in thousandths.</summary>
    protected readonly record struct Region(VInt3 center, VInt3 direction = default, int halfWidth = 0, int halfHeight = 0);
}
