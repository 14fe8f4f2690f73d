using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    /// <summary>Keeps an exit, a chest or an altar asleep until its conditions are met.</summary>
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class WarningControl : UnitControlBase
    {
        private const int CHECK_INTERVAL = 8; // frames
        private const uint NEVER = uint.MaxValue;

        // These are for the screens only, whose queries differ from client to client. The logic never reads them.
        private int m_count;
        private string m_bossName = "";
        private uint m_lastCheckFrame;
        private WarningCondition? m_firstFailedCondition;

        private Battle battle => getOwner().getBattle();

        /// <summary>Every event unit gets the control, because units are reused and their kind of event changes.</summary>
        public override bool isEnabled() => (UNIT_TYPE)getOwner().type
            is UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS or UNIT_TYPE.HT_ALTAR_SOUL or UNIT_TYPE.HT_ALTAR_CURSE;

        /// <summary>Of the event units, only chests and exits can be kept asleep.</summary>
        public bool appliesToOwner() => (UNIT_TYPE)getOwner().type != UNIT_TYPE.HT_EVENT || getOwner().isExit() || getOwner().isTreasure();

        public override void open() => init();

        public override void openFromBuff() => init();

        public override void close() => setupAction(isSleep: false);

        public override void routine(int deltaTime)
        {
            if (battle.frame.currentFrame % CHECK_INTERVAL == 0 && appliesToOwner() && needCheck())
                setupAction(isSleep: findFailedCondition() != null);
        }

        /// <summary>Looked up every time, because a skill can turn the owner into another unit.</summary>
        public WarningConditionInfo? getConditionInfo() => WarningConditionInfoReader.getInstance().getItem(getOwner().id);

        /// <summary>The monsters that the last kill-all test has counted.</summary>
        public int getLeftCount() => m_count;

        /// <summary>The name of the last boss that a kill-boss test has found alive.</summary>
        public string getBossName() => m_bossName;

        /// <summary>False for an altar that every hero has used.</summary>
        public bool needCheck()
        {
            if (getOwner().access is not { } access)
                return true;
            foreach (BattleUnit unit in battle.unitPool)
                if (unit.isHero() && access.canUse(unit.handle))
                    return true;
            return false;
        }

        /// <summary>For screens: <see cref="findFailedCondition"/>, evaluated at most once per logic frame.</summary>
        public WarningCondition? getCondition()
        {
            if (m_lastCheckFrame == battle.frame.currentFrame)
                return m_firstFailedCondition;
            m_lastCheckFrame = battle.frame.currentFrame;
            return m_firstFailedCondition = findFailedCondition();
        }

        /// <summary>Returns the first condition that doesn't hold now, or null if all do.</summary>
        public WarningCondition? findFailedCondition() =>
            getConditionInfo()?.conditions.findFirst(this, static (condition, control) => !control.checkCondition(condition));

        public bool checkCondition(WarningCondition condition) => (WARNING_COND_TYPE)condition.type switch
        {
            WARNING_COND_TYPE.KILLALL => !handleKillAll(condition.conditionRange),
            WARNING_COND_TYPE.KILLBOSS => !handleKillBoss(condition.body.killBoss.bossID),
            WARNING_COND_TYPE.LASTFLOOR => false,
            WARNING_COND_TYPE.FINISHTUTORIAL => haveAllFinished((TUTORIAL_FLAG)condition.body.finishTutorial.flag),
            _ => true,
        };

        /// <summary>Counts the monsters within a range in cells, or in the whole battle for 0. Returns whether there are any.</summary>
        public bool handleKillAll(int conditionRange)
        {
            m_count = 0;
            foreach (BattleUnit unit in battle.unitPool)
                if (shouldTreatAsMonster(unit) && (conditionRange <= 0 || isWithin(conditionRange, unit)))
                    m_count++;
            return m_count > 0;
        }

        /// <summary>Returns whether the boss is alive.</summary>
        public bool handleKillBoss(uint bossID)
        {
            foreach (BattleUnit unit in battle.unitPool)
            {
                if (unit.id != bossID || (CAMP_TYPE)unit.camp.type != CAMP_TYPE.CT_MONSTER || !unit.isBoss() || unit.isDead())
                    continue;
                m_bossName = unit.getInfo()!.name.getText() ?? "";
                return true;
            }
            return false;
        }

        public static bool shouldTreatAsMonster(BattleUnit? unit) =>
            unit is { type: (byte)UNIT_TYPE.HT_WILDLING, camp.type: (byte)CAMP_TYPE.CT_MONSTER }
            && !unit.isDead() && !unit.ability.hasAbility(ABILITY_TYPE.AT_VOID);

        public void setupAction(bool isSleep)
        {
            ActionControl action = getOwner().action;
            if (action.isAction(UACT_FOOT, isSleep ? UNIT_ACTION_TYPE.UAT_SLEEP : UNIT_ACTION_TYPE.UAT_IDLE))
                return;
            using var _ = Pooled.take(out ActionUseContext context);
            if (isSleep)
                context.setSleep();
            else
                context.setIdle();
            action.setAction(UACT_FOOT, context, byTemplate: false, originator: null);
        }

        private void init()
        {
            m_count = 0;
            m_bossName = "";
            m_lastCheckFrame = NEVER;
            m_firstFailedCondition = null;
        }

        private bool isWithin(int range, BattleUnit unit) =>
            Utils.getCell(getOwner()) is { } own && Utils.getCell(unit) is { } other && Utils.getCellDistance(own, other) <= range;

        private bool haveAllFinished(TUTORIAL_FLAG flag)
        {
            foreach (BattleUnit unit in battle.unitPool)
                if (unit.isHero() && !unit.asHero().tutorialControl.hasFlag(flag))
                    return false;
            return true;
        }
    }
}
