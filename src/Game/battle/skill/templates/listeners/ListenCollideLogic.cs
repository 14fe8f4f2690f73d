using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Hands what a moving unit touches to a filter. When a bullet's flight ends, it rebounds, turns back or dies.</summary>
[Record]
public partial class ListenCollideLogic : SkillTemplateLogic
{
    private const int CORPSE_TIME = 5000;

    public Collider collider = new();
    public UnitFilter fliter = new();
    public Metronome metronome = new(); // has no effect; use a Metronome component

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => collider.init(skill, data, unit, fliter);

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (collider.routine(skill, data, unit, fliter, saveList: null) || !unit.isBullet())
            return;
        skill.addLog(data, $"collider routine failed,close {unit}");
        if (!tryRebound(skill, data, unit) && !BulletFlight.tryTurnBack(skill, unit))
            unit.action.forceDead(CORPSE_TIME, Handle.INVALID);
    }

    private static bool tryRebound(Skill skill, SkillTemplate data, BattleUnit bullet)
    {
        BattleUnit.BODY.Bullet state = bullet.asBullet();
        BattleUnit? creator = bullet.camp.getCreater(recursively: false);
        if (state.reboundCount == BulletFlight.UNDECIDED)
            state.reboundCount = creator == null || bullet.collider.isCollideWall()
                ? (byte)0
                : (byte)creator.ability.getAbilityValue(AT_REBOUND, 0, skill, autoReduce: true, context: null);
        if (state.reboundCount == 0 || creator == null)
            return false;

        BulletFlight.renew(bullet);

        // The script's own collider reads the count back from this mask entry.
        skill.addLog(data, $"temp set self mask = {state.reboundCount} ,because rebound");
        bullet.collider.setMask(COLLIDE_MASK.CM_SELF, state.reboundCount);
        state.reboundCount = 0; // before the script starts: its first frame may end the new flight already
        BulletFlight.handOver(skill, bullet, creator, GlobalConfigReader.getInstance().tanshe_template);
        return true;
    }
}
