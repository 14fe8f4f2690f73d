namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts a script at random points of a ring sector that points from an anchor unit at another unit.</summary>
[Record]
public partial class RandomPointInSectorLogic : RandomPointTemplate
{
    public bool validate = true; // refuses points in walls
    public byte count = 1;
    public Interval randomRange = new(); // in degrees
    public int minDistance; // the radii, in thousandths
    public int maxDistance;
    public int minInterval; // the least distance between points
    public SKILL_TARGET referTarget;
    public string combine = "";
    public SKILL_TARGET anchor = SKILL_TARGET.ST_INVALIDE;
    public bool resetHistory;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => storeAnchor(skill, data, anchor, unit);

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findAnchor(skill, data) is not { } around)
            return;
        if (resetHistory)
            keptPoints(data).Clear();
        if (skill.getUnit(referTarget) is not { location.isInMap: true } reference)
        {
            debuger.log("invalid target"); // Not an error: the target may have left the floor.
            skill.addLog(data, "invalid target");
            return;
        }

        VInt3 aim = reference.location.position - around.position;
        if (aim.sqrMagnitude < VInt.Epsilon)
            aim = VInt3.one;
        scatter(skill, data, unit, new Region(around.position, aim.normalized), count, minInterval, combine);
    }

    protected override VInt3 drawPoint(Battle battle, in Region region)
    {
        VInt3 direction = region.direction.turnedBy(randomRange.random(battle));
        return region.center + direction * (battle.randomGenerator.getNextRandomNumber(minDistance, maxDistance) * VInt.EN3);
    }

    protected override bool accepts(Cell cell) => !validate || cell.getCellUnit() is not (Wall or LowWall);
}
