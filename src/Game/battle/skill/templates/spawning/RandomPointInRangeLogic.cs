namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts a script at random points of a rectangle that is turned with an anchor unit. Lengths are in thousandths.</summary>
[Record]
public partial class RandomPointInRangeLogic : RandomPointTemplate
{
    public int rangeW; // half the extent across the anchor's facing
    public int rangeH; // half the extent along it
    public int offsetX;
    public int offsetZ;
    public int count;
    public int minDistance;
    public string combine = "";
    public SKILL_TARGET anchor = SKILL_TARGET.ST_INVALIDE;
    public bool resetHistory;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => storeAnchor(skill, data, anchor, unit);

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (resetHistory)
            keptPoints(data).Clear();
        if (findAnchor(skill, data) is { } around)
            scatter(skill, data, unit, new Region(around.position, around.forward), count, minDistance, combine);
    }

    protected override VInt3 drawPoint(Battle battle, in Region region)
    {
        int x = battle.randomGenerator.getNextRandomNumber(-rangeW, rangeW) + offsetX;
        int z = battle.randomGenerator.getNextRandomNumber(-rangeH, rangeH) + offsetZ;
        var local = new VInt3(x * VInt.EN3, 0, z * VInt.EN3);
        return region.center + MathUtils.Mul(Rot.MakeRotFromWorld(region.direction.ToVInt2_xz()), local);
    }
}
