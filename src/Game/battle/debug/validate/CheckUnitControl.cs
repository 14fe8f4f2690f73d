/*
 * Adds a hero's luck, HP, speed, haste and damage attributes to running totals in the late
 * routine, and divides them by the frames since opening when an average is asked for. Damage dealt
 * and hurt come in through the update methods instead. Both kinds live in one Figures object,
 * which open stamps with the current frame, close replaces for a hero, and a save carries along. A
 * hero's results therefore have to be stored before the control closes.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    /// <summary>Samples a hero's attributes every frame, so that the server can detect impossible values.</summary>
    [RegisterControl(typeof(BattleUnit), LateRoutine = true)]
    public partial class CheckUnitControl : UnitControlBase, ISaveTail
    {
        private Figures m_figures = new();

        /// <summary>
        /// Counts the frame numbers passed since opening, not the samples taken; it is 0 during the
        /// opening frame itself.
        /// </summary>
        private int framesOpen => (int)(getOwner().getBattle().frame.currentFrame - m_figures.openFrame);

        public override void open() => m_figures.openFrame = getOwner().getBattle().frame.currentFrame;

        public override void close()
        {
            // Only heroes are sampled; the other units open and close too often to allocate here.
            if (getOwner().isHero())
                m_figures = new Figures();
        }

        public override void lateRoutine(int deltaTime)
        {
            if (!getOwner().isHero())
                return;

            // Figures is a class, so this local and m_figures are one object, and countHpChange
            // writes to the same totals.
            var (attribute, figures) = (getOwner().attribute, m_figures);
            var lucky = (int)attribute.getRunAttribute(LUCKY);
            figures.totalHeroLucky += lucky;
            // The last value starts at 0, so a first non-zero sample counts as a change: luck of
            // 5, 5, 7 gives 2.
            if (lucky != figures.lastHeroLucky)
                figures.luckyChangedTimes++;
            figures.lastHeroLucky = lucky;

            figures.totalHeroHp += attribute.hp;
            // Has to come before the last value is overwritten below; a heal counts as much as a
            // loss.
            if (attribute.hp != figures.lastHeroHp)
                countHpChange();
            figures.lastHeroHp = attribute.hp;

            figures.totalHeroMoveSpeed += (int)attribute.getRunAttribute(MOVE_SPEED);
            figures.totalHeroPhyMaxDamage += (int)attribute.getRunAttribute(PHYSICAL_MAX_DMG);
            figures.totalHeroMagicDamage += (int)attribute.getRunAttribute(MAGIC_DMG);
            figures.totalHeroHaste += (int)attribute.getRunAttribute(HASTE_VALUE);
        }

        public void updateMaxDamage(int damage) => m_figures.maxDamage = Math.Max(m_figures.maxDamage, damage);

        public void updateHurt(int damage)
        {
            // The average is taken per hit, not per frame, so the count has to grow with the sum.
            m_figures.totalHurt += damage;
            m_figures.hurtTimes++;
        }

        public ushort getAverageHeroLucky() => perFrame(m_figures.totalHeroLucky);

        public ushort getAverageMoveSpeed() => perFrame(m_figures.totalHeroMoveSpeed);

        public ushort getAveragePhyMaxDamage() => perFrame(m_figures.totalHeroPhyMaxDamage);

        public ushort getAverageMagicDamage() => perFrame(m_figures.totalHeroMagicDamage);

        public ushort getAverageHaste() => perFrame(m_figures.totalHeroHaste);

        /// <summary>
        /// Without a frame to divide by, the current HP stands in for the average.
        /// </summary>
        public long getAverageHeroHp() => framesOpen == 0 ? getOwner().attribute.hp : m_figures.totalHeroHp / framesOpen;

        public ushort getMaxDamage() => (ushort)m_figures.maxDamage;

        public ushort getAverageHurt() => (ushort)(m_figures.hurtTimes == 0 ? 0 : m_figures.totalHurt / m_figures.hurtTimes);

        public ushort getHpChangedTimes() => m_figures.hpChangedTimes;

        public byte getLuckyChangedTimes() => m_figures.luckyChangedTimes;

        public void dumpTail(Message message)
        {
            // Has to match the condition in loadTail: a reader that expected figures from a unit
            // that wrote none would misread what follows.
            if (getOwner().isHero())
                m_figures.dump(message);
        }

        public void loadTail(Message message)
        {
            if (getOwner().isHero())
                m_figures.load(message);
        }

        internal void store(UnitBattleData data)
        {
            data.hpChangedTimes = getHpChangedTimes();
            data.luckyChangedTimes = getLuckyChangedTimes();
            data.averageHp = (int)getAverageHeroHp();
            data.averageLucky = getAverageHeroLucky();
            data.averageMoveSpeed = getAverageMoveSpeed();
            data.averagePhyMaxDamage = getAveragePhyMaxDamage();
            data.averageMagicDamage = getAverageMagicDamage();
            data.averageHaste = getAverageHaste();
            data.maxDamage = getMaxDamage();
            data.averageHurt = getAverageHurt();
        }

        /// <summary>
        /// Whole-number division drops the fraction: a total of 1000 over 300 frames gives 3. The
        /// lower limit of 1 avoids a division by zero in the opening frame.
        /// </summary>
        private ushort perFrame(int total) => (ushort)(total / Math.Max(framesOpen, 1));

        private void countHpChange()
        {
            m_figures.hpChangedTimes++;
            if (getOwner().getBattle().writeLogFlag)
                getOwner().addLog("change hp at frame");
        }

        [Record]
        internal sealed partial class Figures
        {
            public uint openFrame;
            public int totalHeroLucky;
            public long totalHeroHp;
            public int lastHeroLucky;
            public long lastHeroHp;
            public ushort hpChangedTimes;
            public byte luckyChangedTimes;
            public int totalHeroMoveSpeed;
            public int totalHeroPhyMaxDamage;
            public int totalHeroMagicDamage;
            public int totalHeroHaste;
            public int maxDamage;
            public int totalHurt;
            public int hurtTimes;
        }
    }
}
