using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.map.pathfinder;
using brav.vrk.battle.logic.skill.etc;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>A step of a test script that drives a hero with the same actions as a player.</summary>
public abstract class HeroTestCommand : Command
{
    private const short SKILL_SLOT = 1;
    private const int SECONDS_PER_CAST = 5;
    private const int NEAR_PATH = 2;

    /// <summary>The cells still to walk, starting with the one that the hero has to reach next.</summary>
    private readonly List<Cell> m_pathList = [];

    private int m_startTime;

    protected BattleUnit m_hero;
    protected BattleUnit m_target;

    protected enum Walk
    {
        UnderWay,
        Arrived,
        Failed,
    }

    public override bool needRoutine => true;

    protected Battle battle => m_hero.getBattle();

    /// <summary>The last cast has had time to do all its damage, and the next can follow.</summary>
    protected bool isCastOver => time.now() - m_startTime >= SECONDS_PER_CAST && m_hero.skill.canUseSkill(SKILL_SLOT) == 0;

    protected Perform_StatDamageControl damageMeter => m_target.getControl<Perform_StatDamageControl>()!;

    public override bool shouldCheckTimeOut() => false;

    protected static List<BattleUnit> findHeroes() =>
        BattleModule.getInstance().getBattle()?.unitPool.findUnits(static unit => unit.isHero()) ?? [];

    /// <summary>Finds the last hero and the dummy, and clears the dummy's statistics. Returns false without either.</summary>
    protected bool tryFindHeroAndDummy()
    {
        if (findHeroes() is not [.., var hero] || hero.isDead() || hero.getBattle().unitPool.findUnitByID(UnitSearch.DUMMY_ID) is not { } dummy)
        {
            debuger.error($"{GetType().Name} needs a battle with a living hero and a dummy");
            return false;
        }
        (m_hero, m_target) = (hero, dummy);
        damageMeter.clear();
        return true;
    }

    /// <summary>Puts a skill into the test slot and casts it at the dummy. Returns false if there is no such skill.</summary>
    protected bool tryCast(int skillID)
    {
        if (SkillReader.getInstance().getItem((uint)skillID) is not { } skill)
            return false;

        var action = ProtoC.Action.take(ActionType.AT_USE_SKILL);
        action.body.useSkill = new() { skillId = SKILL_SLOT, context = aimAtDummy(skillID, (SKILL_CAST_TYPE)skill.getInfo().skillCastType) };
        battle.sendDebugCommand($"cs {SKILL_SLOT} {skillID}");
        FrameCommandUtils.sendAction(action);
        m_startTime = time.now();
        return true;
    }

    /// <summary>Steers the hero along a path to a cell; call it in every pass.</summary>
    protected Walk walkTo(int x, int y)
    {
        if (m_hero.isDead() || m_hero.location.getCell() is not { } here || battle.mapControl.getMap().getCell(x, y) is not { } goal)
            return Walk.Failed;
        if (here == goal)
        {
            stopWalking();
            return Walk.Arrived;
        }

        if (m_pathList is [var next, _, ..] && next == here)
        {
            m_pathList.RemoveAt(0);
            move(here.getDirection(m_pathList[0]));
            return Walk.UnderWay;
        }

        var isWalking = !m_hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_IDLE);
        var isOnCourse = isWalking && m_pathList.Count > 0 && Utils.getCellDistance(here, m_pathList[0]) <= NEAR_PATH;
        return isOnCourse || tryPlan(here, goal) ? Walk.UnderWay : Walk.Failed;
    }

    protected void stopWalking()
    {
        m_pathList.Clear();
        var action = ProtoC.Action.take(ActionType.AT_STOP_MOVE);
        action.body.stopMove = new() { degree = 90 };
        FrameCommandUtils.sendAction(action);
    }

    private static void move(DIRECTION direction)
    {
        var action = ProtoC.Action.take(ActionType.AT_MOVE);
        action.body.move = new() { degree = (short)(450 - 45 * (int)direction) };
        FrameCommandUtils.sendAction(action);
    }

    private bool tryPlan(Cell here, Cell goal)
    {
        var finder = AStarFinderEx.getInstance();
        finder.setParameter(m_hero, goal, minDistance: 0, maxDistance: 0);
        if (!finder.doFindPath())
            return false;
        m_pathList.Clear();
        m_pathList.AddRange([here, .. finder.pathReturn.Where(cell => cell != here)]);
        return true;
    }

    private SkillCastContext aimAtDummy(int skillID, SKILL_CAST_TYPE type)
    {
        var context = new SkillCastContext();
        switch (type)
        {
            case SKILL_CAST_TYPE.SCT_DIRECTION:
                context.setDirection(m_hero, (m_target.location.position - m_hero.location.position).normalized);
                break;
            case SKILL_CAST_TYPE.SCT_POSITION:
                context.setPoint(m_hero, m_target.location.position);
                break;
            case SKILL_CAST_TYPE.SCT_TARGET:
                context.setTarget(m_hero, m_target, trigger: null);
                break;
            default:
                debuger.assert(type == SKILL_CAST_TYPE.SCT_SELF, $"unexpect skill:{skillID} cast type:{(int)type}");
                context.setSelf(m_hero, m_target);
                break;
        }
        return context;
    }
}
