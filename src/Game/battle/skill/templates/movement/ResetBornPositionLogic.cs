/*
 * Computes the mirrored home on the x/z plane and stores it only if the map has a cell there;
 * otherwise the old home stays.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Mirrors a unit's home across the line through two points, or through the point if both are the same.</summary>
[Record]
public partial class ResetBornPositionLogic : SkillTemplateLogic
{
    public VInt x1;
    public VInt z1;
    public VInt x2;
    public VInt z2;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        VInt3 home = unit.location.bornPosition;
        VInt2 mirrored = mirror(home.ToVInt2_xz());
        (home.x, home.z) = (mirrored.x, mirrored.y);
        if (unit.getBattle().mapControl.getMap().getCell(home) == null)
        {
            debuger.warning("set unit {0} new position failed", unit.handle.ToString());
            return;
        }
        unit.location.bornPosition = home;
        skill.addLog(data, $"set new born pos: x:{home.x} z:{home.z}");
    }

    private VInt2 mirror(VInt2 point)
    {
        // Two equal points define no line. With the point (5, 0), home (2, 3) becomes (8, -3).
        if (x1 == x2 && z1 == z2)
            return new VInt2(2 * x1 - point.x, 2 * z1 - point.y);
        // Across the line x = 5, home (2, 3) becomes (8, 3).
        new Line2(new VInt2(x1, z1), new VInt2(x2, z2)).getSymmetryPoint(point, out VInt2 mirrored);
        return mirrored;
    }
}
