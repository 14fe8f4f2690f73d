public static partial class ProtoC
{
    public partial class BattleUnit
    {
        /// <summary>The table row of a shadow whose hero is gone.</summary>
        [RowOf<UnitInfo>] private const uint FALLBACK_ID = 1;

        private UnitInfo? m_info;
        private MonsterInfo? m_monsterInfo;

        private BattleAction? wholeAction => action?.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL);

        /// <summary>Returns the unit's table row. A shadow takes that of its hero when it is opened.</summary>
        public UnitInfo? getInfo()
        {
            if (m_info != null)
                return m_info;

            // A loaded shadow keeps its kind, even if a skill has changed the hero's since.
            if ((UNIT_TYPE)type == UNIT_TYPE.HT_SHADOW && !m_opened)
            {
                if (getLinkUnit() is not { } hero)
                    return UnitReader.getInstance().getItem(FALLBACK_ID);
                id = hero.id;
            }
            return m_info = UnitReader.getInstance().getItem(id);
        }

        public MonsterInfo? getMonsterInfo() => (UNIT_TYPE)type == UNIT_TYPE.HT_WILDLING
            ? m_monsterInfo ??= MonsterInfoReader.getInstance().getItem(id)
            : null;

        /// <summary>Looks the table row up again after the id has changed.</summary>
        public void resetInfo()
        {
            m_info = UnitReader.getInstance().getItem(id);
            m_monsterInfo = MonsterInfoReader.getInstance().getItem(id);
        }

        /// <summary>The name of the unit's kind, unless a template has renamed that kind.</summary>
        public LangText? getKindName() => m_battle.unitPool.findName(id) ?? getInfo()?.name;

        public bool isHero() => (UNIT_TYPE)type == UNIT_TYPE.HT_HERO;

        public bool isMonster() => (UNIT_TYPE)type == UNIT_TYPE.HT_WILDLING;

        public bool isItem() => (UNIT_TYPE)type == UNIT_TYPE.HT_ITEM;

        public bool isBullet() => (UNIT_TYPE)type == UNIT_TYPE.HT_BULLET;

        public bool isShadow() => (UNIT_TYPE)type == UNIT_TYPE.HT_SHADOW;

        public bool isBoss() => (MONSTER_RARE_TYPE?)getMonsterInfo()?.type == MONSTER_RARE_TYPE.MRT_BOSS;

        public bool petCanPick() => isItem() && asItem().item.getInfo().petCanPick == 1;

        /// <summary>Whether the unit is dead or, as a hero, has left the battle.</summary>
        public bool isDead()
        {
            if ((UNIT_TYPE)type == UNIT_TYPE.HT_CONSTRUCT)
                return false;
            return hasNoLife() || hasDeadAction();
        }

        /// <summary>Whether the unit has its death action. Running out of hit points alone isn't enough.</summary>
        public bool hasDeadAction() => (UNIT_ACTION_TYPE?)wholeAction?.type is UNIT_ACTION_TYPE.UAT_DEAD or UNIT_ACTION_TYPE.UAT_REPEL_DEAD;

        /// <summary>Whether the unit is dead; a hero who has left the battle isn't.</summary>
        public bool isRealDead()
        {
            if ((UNIT_TYPE)type == UNIT_TYPE.HT_CONSTRUCT)
                return false;
            if (hasNoLife())
                return true;
            return wholeAction is { } current && (UNIT_ACTION_TYPE)current.type switch
            {
                UNIT_ACTION_TYPE.UAT_REPEL_DEAD => true,
                UNIT_ACTION_TYPE.UAT_DEAD => current.body.dead.leave == 0,
                _ => false,
            };
        }

        /// <summary>Whether the hero has gone on to the result screen.</summary>
        public bool isEnterSummation() => wholeAction is { } current && (UNIT_ACTION_TYPE)current.type switch
        {
            UNIT_ACTION_TYPE.UAT_REPEL_DEAD => current.body.repelDead.dead.leave != 0,
            UNIT_ACTION_TYPE.UAT_DEAD => current.body.dead.leave != 0,
            _ => false,
        };

        /// <summary>Whether the hero has left the battle alive, and not by way of the result screen.</summary>
        public bool hasWalkedOut() => wholeAction is { type: (byte)UNIT_ACTION_TYPE.UAT_DEAD } current
            && current.body.dead.leave == (byte)DEAD_LEAVE.DL_LEAVE;

        public bool isReviving(BattleUnit friend) =>
            wholeAction is { type: (byte)UNIT_ACTION_TYPE.UAT_REVIVE } current && current.body.revive.target == friend.handle;

        public bool isSleep() => (UNIT_ACTION_TYPE?)wholeAction?.type == UNIT_ACTION_TYPE.UAT_SLEEP;

        public bool isExit() => (UNIT_TYPE)type == UNIT_TYPE.HT_EVENT
            && (RANDOM_EVENT_TYPE)asEvent().eventType == RANDOM_EVENT_TYPE.RET_EXIT;

        public bool isTreasure() =>
            (UNIT_TYPE)type == UNIT_TYPE.HT_EVENT && (RANDOM_EVENT_TYPE)asEvent().eventType == RANDOM_EVENT_TYPE.RET_TREATURE;

        public bool isLeaving() => (UNIT_TYPE)type == UNIT_TYPE.HT_HERO && asHero().leaveReason != "";

        /// <summary>Whether the unit's corpse can be explored.</summary>
        public bool willChangeToZongZi() =>
            (CAMP_TYPE)camp.type != CAMP_TYPE.CT_PLAYER && getInfo()?.bopiRewards is { Count: > 0 };

        private bool hasNoLife() => attribute is not { hp: not 0 } || action == null;
    }
}
