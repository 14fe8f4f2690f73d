using brav.vrk.battle.logic.attribute;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    public partial class AttributeControl
    {
        private const int SECOND = 1000;

        /// <summary>Caches each attribute's value from its last query.</summary>
        public readonly BattleAttribute runAttribute = new();

        /// <summary>The values of the unit's table row plus what the updaters add.</summary>
        public readonly BattleAttribute baseAttribute = new();

        /// <summary>A hero's four main attributes without what updaters add.</summary>
        public readonly BattleAttribute mainAttribute = new();

        public VInt speed; // in thousandths per second
        public VInt rotateSpeed;
        public byte monsterRareType; // MONSTER_RARE_TYPE

        private readonly AttributeControlUpdater m_updater;

        /// <summary>The base values are dirty.</summary>
        private bool m_duty;

        /// <summary>The last recalculation found the unit dead. Only the living take buffs, so it lacks those that its equipment gives.</summary>
        private bool m_lacksBuffs;

        /// <summary>The unit was read from a save and isn't complete yet.</summary>
        private bool m_restored;

        public AttributeControl(BattleUnit owner) : base(owner)
        {
            m_updater = new AttributeControlUpdater(owner);
            initRecord();
        }

        public AttributeControl()
        {
            m_updater = new AttributeControlUpdater(getOwner());
            initRecord();
        }

        public override void open()
        {
            BattleUnit unit = getOwner();
            if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_LIMB)
                unit.asLimb().limb.owner = Handle.INVALID;
            if ((UNIT_TYPE)unit.type is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP)
            {
                int floorLevel = unit.getBattle().floor.getFloorInfo()!.monsterLevel;
                debuger.assert(floorLevel <= ushort.MaxValue);
                level = (ushort)floorLevel;
            }

            clearChanges();
            m_updater.open();
            initRareType();
        }

        public override void onLaterOpen()
        {
            if ((UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_SHADOW)
                return;

            m_updater.setDuty();
            reCalcBaseAttr(isFromBuff: false, useCombine: false);
            life = (ushort)getLifeCount();
            hp = getMaxHp();
            mp = (uint)getRunAttribute(MAX_MP);
            maxLiftSteal = 0;
            abnormalTimes = 0;
            lastAbnormalFrame = 0;
            remainMp = 0;
            canFindByAI = getOwner().getInfo()!.canFindByAI == 1;
            m_duty = false;
        }

        public override void openFromBuff()
        {
            restoreTags();
            m_updater.open();
            initRareType();
            m_restored = true;
        }

        /// <summary>Rebuilds what a save doesn't hold. All controls have added their updaters by now.</summary>
        public override void onOwnerDataPrepared()
        {
            if (!m_restored)
                return;
            m_restored = false;
            if (AttributeControlUpdater.wasClosed(m_savedInvalidUpdaters))
            {
                removeChilds();
                m_savedInvalidUpdaters = null;
            }
            if (!getOwner().isShadow())
                restoreBaseValues();
            m_savedInvalidUpdaters = null;
        }

        public override void routine(int deltaTime)
        {
            if (getOwner().isShadow())
                return; // it uses its hero's attributes; its own are never set up
            recoverMana();
            hp = Math.Min(hp, getMaxHp());
            mp = Math.Min(mp, (uint)getRunAttribute(MAX_MP));
        }

        public override void lateRoutine(int deltaTime)
        {
            settle();
            if (!getOwner().isDead())
                removeEndedFixedValues();
        }

        /// <summary>Recalculates the base values if they are dirty, or if the unit was revived and lacks buffs.</summary>
        public void settle()
        {
            if (!m_duty && (!m_lacksBuffs || getOwner().isDead()))
                return;
            m_duty = false;
            m_lacksBuffs = getOwner().isDead();
            reCalcBaseAttr(isFromBuff: false, useCombine: false);
        }

        public override void close()
        {
            maxLiftSteal = 0;
            hp = 0;
            mp = 0;
            clearChanges();
            m_updater.close();
            m_duty = false;
            m_lacksBuffs = false;
            m_imitation = null;
            clearTags();
        }

        public override string ToString() => xstring.get().format(
            "hp={0}/{1} mp={2}/{3} atk={4}-{5}/{6}-{7} def={8}/{9}",
            hp, getTotalHp(), mp, getRunAttribute(MAX_MP),
            getRunAttribute(PHYSICAL_MIN_DMG), getRunAttribute(PHYSICAL_MAX_DMG),
            getBaseAttribute(PHYSICAL_MIN_DMG), getBaseAttribute(PHYSICAL_MAX_DMG),
            getRunAttribute(ARMOR), getBaseAttribute(ARMOR));

        /// <summary>For a unit that is used again. The level of a new unit is set before it opens.</summary>
        public void resetLevel() => (level, exp) = (1, 0);

        /// <summary>Marks the base values dirty, so that they are recalculated in this frame.</summary>
        public void setDuty() => m_duty = true;

        public void copyFrom(AttributeControl o)
        {
            hp = o.hp;
            mp = o.mp;
            exp = o.exp;
            level = o.level;
            speed = o.speed;
            rotateSpeed = o.rotateSpeed;
            ProtoTypeCopy(o.mainAttribute, mainAttribute);
        }

        /// <summary>Revives the unit at full health as an ally of a hero.</summary>
        public void changeToGhost(BattleUnit master)
        {
            BattleUnit unit = getOwner();
            unit.camp.join(CAMP_TYPE.CT_PLAYER, master.camp.body.player.characterID, notChangeMaterial: false);
            unit.camp.setCreater(master);
            hp = getMaxHp();
            life = (ushort)getLifeCount();
        }

        private void restoreBaseValues()
        {
            (long savedHp, uint savedMp) = (hp, mp);
            reCalcBaseAttr(isFromBuff: true, useCombine: false);
            (hp, mp) = (savedHp, savedMp);
            refreshAttr(MOVE_SPEED, 0);
            refreshAttr(ROTATE_SPEED, 0);
        }

        private void removeEndedFixedValues()
        {
            for (var type = 0; type < attributeChangeLst.Count; type++)
                attributeChangeLst[type]?.removeEndedFixedValues(getOwner().getBattle());
        }

        private void initRareType() =>
            monsterRareType = MonsterInfoReader.getInstance().getItem(getOwner().id)?.type ?? (byte)MONSTER_RARE_TYPE.MRT_NONE;

        private void initRecord()
        {
            resetLevel();
            attributeChangeLst = new();
            clearChanges();
            tagList = new();
        }

        private void clearChanges()
        {
            for (var type = 0; type < attributeChangeLst.Count; type++)
                attributeChangeLst[type]?.release();
            attributeChangeLst.Clear();
            attributeChangeLst[(int)COUNT - 1] = null; // the slots are there, but empty
        }

        /// <summary>Regenerates mana once a second in whole points, and carries the remainder over.</summary>
        private void recoverMana()
        {
            FrameSynchr frame = getOwner().getBattle().frame;
            long thousandths = getRunAttribute(EXTRA_MP);
            if (thousandths <= 0 || frame.currentFrame * frame.m_frameDelta % SECOND >= frame.m_frameDelta)
                return;
            thousandths += remainMp;
            mp += (uint)(thousandths / 1000);
            remainMp = (short)(thousandths % 1000);
        }
    }
}
