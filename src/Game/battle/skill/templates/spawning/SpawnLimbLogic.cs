/*
 * Lets the base class spawn and place the unit, then ties its limb body to the creator.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Spawns limbs that stay attached to their creator.</summary>
[Record]
public partial class SpawnLimbLogic : SpawnByIDTemplate
{
    public int offsetAngle;
    public int offsetLength;
    public bool bindPos;
    public bool shareAttr;
    public bool shareHp;

    protected override BattleUnit? doSpawnBullet(Skill skill, SkillTemplate data, BattleUnit creator, VInt3 direction)
    {
        BattleUnit? unit = base.doSpawnBullet(skill, data, creator, direction);
        // A failed spawn returns null here, and a unit without a limb body is returned unattached.
        if (unit?.body.limb?.limb is not { } limb)
            return unit;

        limb.owner = creator.handle;
        limb.bindPos = bindPos;
        limb.offsetAngle = offsetAngle;
        limb.offsetLength = offsetLength;
        limb.shareAttr = shareAttr;
        limb.shareHp = shareHp;
        // Attaching follows once the owner, offsets and binding are filled in.
        limb.attachPos();
        return unit;
    }
}
