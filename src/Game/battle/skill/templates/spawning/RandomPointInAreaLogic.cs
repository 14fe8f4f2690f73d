/*
 * Finds a trigger area by ID, turns its center and size into a Region and hands that to the
 * inherited scatter, which calls drawPoint for each candidate. A missing area is logged as an
 * error, while an area without a center cell ends the routine silently.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts a script at random points of a trigger area.</summary>
[Record]
public partial class RandomPointInAreaLogic : RandomPointTemplate
{
    public int areaID;
    public int count = 1;
    public int minDistance;
    public string combine = "";
    public bool resetHistory;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getBattle().trrigerAreaControl.findTriggerArea((byte)areaID) is not { } area)
        {
            debuger.error("can't find area:{0}", areaID);
            return;
        }
        if (resetHistory)
            keptPoints(data).Clear();
        if (area.getCenterCell() is not { } center)
            return;

        // The integer division comes first, so an odd size loses its remainder: a width of 5 gives
        // 2 and then 2000.
        var region = new Region(center.getCenterPos3(), halfWidth: area.configInfo.width / 2 * 1000,
            halfHeight: area.configInfo.height / 2 * 1000);
        scatter(skill, data, unit, region, count, minDistance, combine);
    }

    protected override VInt3 drawPoint(Battle battle, in Region region)
    {
        // Drawn in thousandths and divided as VInt, so 1500 moves the point by 1.5.
        VInt x = battle.randomGenerator.getNextRandomNumber(-region.halfWidth, region.halfWidth);
        VInt z = battle.randomGenerator.getNextRandomNumber(-region.halfHeight, region.halfHeight);
        return region.center + new VInt3(x / 1000, 0, z / 1000);
    }
}
