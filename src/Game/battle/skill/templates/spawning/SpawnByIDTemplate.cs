namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that spawn units of a given kind instead of bullets.</summary>
[Record]
public abstract partial class SpawnByIDTemplate : SpawnBulletLogic
{
    [RowOf<UnitInfo>] public int unitID;
    public bool autoRelease; // the units die when the template ends

    protected override uint getBulletID() => (uint)unitID;

    protected override void removeSummon(Skill skill, BattleUnit unit)
    {
        if (autoRelease)
            unit.action.forceDead(unit.isShadow() ? 0 : CORPSE_TIME, unit.handle);
    }
}
