/*
 * Runs the skills of one battle. In a logic frame, routine advances the skills that are due and
 * then releases the finished ones; routinePerform runs the presentation of the active ones. close
 * stops the skills before it closes the pool. The pool also keeps the sum of the units'
 * bullet-time counts, which is taken from the units on first use and afterwards changed through
 * addBulletTimes.
 */
using brav.debug.profile;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill;

public static partial class ProtoC
{
    public partial class SkillPool
    {
        private const int OVER_TIME = 3;
        /// <summary>
        /// Can't be 0, because that is a valid sum.
        /// </summary>
        private const int NOT_COUNTED = -1;

        public SecondStatistic secondInfo;

        /// <summary>The sum of all units' bullet-time counts.</summary>
        private int bulletTimes = NOT_COUNTED;

        public override int start()
        {
            secondInfo.init("skill", OVER_TIME);
            return base.start();
        }

        public override void routine(int deltaTime)
        {
            RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE);
            secondInfo.startRoutine();
            foreach (Skill skill in this)
                if (isDue(skill))
                    skill.routineLogic(deltaTime);
            // Comes after the loop and tests each skill, so it can also release those that isDue
            // left out, such as force-stopped ones.
            routineCommon(isLogic: true);
            secondInfo.stopRoutine();
            monitor?.stop("cost:{0} {1} routine skillCount:{2}", nameof(SkillPool), Count.ToString());
        }

        public override void routinePerform(int deltaTime)
        {
            RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_PERFORM);
            // Asks only for an active skill, not for isDue: a skill started in this frame or an AI
            // script with a priority is run here too.
            foreach (Skill skill in this)
                if (skill.isActive())
                    routinePerform(skill, deltaTime);
            if (monitor?.stop("cost:{0} {1} routinePerform skillCount:{2}", nameof(SkillPool), Count.ToString()) == true)
                monitor.savePerform(getOwner().frame.getCurrentFrame());
        }

        /// <summary>Stops and releases the finished skills.</summary>
        public void routineCommon(bool isLogic)
        {
            foreach (Skill skill in this)
                if (skill.testStop())
                    breakSkill(skill);
        }

        public override void openFromBuff()
        {
            foreach (Skill skill in this)
                skill.onLoadedFromBuff(getOwner());
        }

        public override void close()
        {
            foreach (Skill skill in this)
                breakSkill(skill);
            // Unused template states refer to the skill of their last use, and would keep the whole battle in memory.
            takeUnusedObjects(static skill => skill.setBattle(null!));
            // Makes the next use recount from the units instead of going on with the old sum.
            bulletTimes = NOT_COUNTED;
            base.close();
        }

        public void addBulletTimes(int count)
        {
            // If the sum isn't counted yet, this reads the units' counters first, and a change
            // already made there would count twice: a unit raised from 0 to 1 beforehand and then
            // added with 1 gives 2. So call addBulletTimes before changing the unit's own counter.
            refreshBulletTimes();
            bulletTimes += count;
            debuger.assert(bulletTimes >= 0);
        }

        public int getBulletTimes()
        {
            refreshBulletTimes();
            return bulletTimes;
        }

        /// <summary>Recounts after a load, because the sum isn't saved.</summary>
        public void refreshBulletTimes()
        {
            if (bulletTimes != NOT_COUNTED)
                return;
            // Starting from -1 would leave the sum one short: counts of 1 and 2 have to give 3.
            bulletTimes = 0;
            foreach (BattleUnit unit in getOwner().unitPool)
                bulletTimes += unit.skill?.bulletTimes ?? 0;
        }

        protected override Skill createObjectByHandle(SkillInfoEx info, Handle handle)
        {
            var skill = new Skill(info.getSkillType()) { handle = handle };
            // The skill reaches time, units and log through its battle, so this is set before the
            // skill is opened or run.
            skill.setBattle(getOwner());
            return skill;
        }

        protected override void resetObjectHandle(Skill skill, Handle handle) => skill.handle = handle;

        protected override Handle getObjectHandle(Skill skill) => skill.handle;

        protected override byte getClassTypeByParam(SkillInfoEx info) => (byte)info.getSkillType();

        protected override byte getClassTypeByObject(Skill skill) => skill.type;

        /// <summary>
        /// A skill started in this frame has already run once. AI scripts with a priority are run by the unit's AI control.
        /// </summary>
        private bool isDue(Skill skill) =>
            !skill.isForceStop && skill.isActive() && skill.startTime < getOwner().getTime()
            && ((SKILL_TYPE)skill.type != SKILL_TYPE.ST_AI || skill.body.ai.priority == 0);

        private static void routinePerform(Skill skill, int deltaTime)
        {
            RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_PERFORM);
            skill.routinePerform(deltaTime);
            monitor?.stop("cost:{0} templatePath:[{1}] routinePerform skillCount:{2}", skill.getInfo()?.getFileName() ?? "", "1");
        }
    }
}
