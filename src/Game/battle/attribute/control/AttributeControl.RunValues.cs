using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // A run value is the base value plus conversions from other attributes, then changed by a percentage and a fixed
    // amount, unless a skill has pinned it. It is computed on every query.
    public partial class AttributeControl
    {
        /// <summary>Returns the attribute's current value with all modifiers.</summary>
        public long getRunAttribute(BATTLE_ATTRIBUTE_TYPE type) => getRunAttribute(type, byte.MaxValue);

        /// <param name="priority">Only conversions below this priority count.</param>
        public long getRunAttribute(BATTLE_ATTRIBUTE_TYPE type, byte priority)
        {
            if (tryGetSpecialRunAttribute(type, out long value))
                return value;
            refreshAttr(type, calTurnValue(type, priority));
            return runAttribute.getValue(type);
        }

        public long getBaseAttribute(BATTLE_ATTRIBUTE_TYPE type) => baseAttribute.getValue(type);

        public ushort getLevel() => level;

        public long getExp() => exp;

        /// <summary>Returns the number of lives that the unit starts with.</summary>
        public int getLifeCount()
        {
            BattleUnit unit = getOwner();
            int lives = m_imitation?.lives ?? unit.getInfo()!.life;
            return unit.isMonster()
                ? unit.getBattle().floor.getFloorInfo()!.lifeRate * lives / 1000
                : lives;
        }

        /// <summary>Hit points of all lives together.</summary>
        public long getTotalHp() => getRunAttribute(MAX_HP) * getLifeCount();

        /// <summary>Hit points that are left, further lives included.</summary>
        public long getRealHp() => hp + getRunAttribute(MAX_HP) * (life - 1);

        public long getHpPercent() => (getRealHp() * 100).over(getTotalHp());

        public VInt getMoveSpeed()
        {
            refreshAttr(MOVE_SPEED, 0);
            return speed * VInt.EN3;
        }

        public VInt getRotateSpeed()
        {
            refreshAttr(ROTATE_SPEED, 0);
            return rotateSpeed * VInt.EN3;
        }

        /// <summary>Returns the unit's move speed relative to its base speed.</summary>
        public VInt getMoveSpeedMultiply() =>
            getMoveSpeed() / (getOwner().getInfo()!.baseAttribute.moveSpeed * VInt.EN3);

        public bool isMonsterRare(MONSTER_RARE_TYPE rare) =>
            getOwner().isMonster() && monsterRareType == (byte)rare;

        /// <summary>Computes the attributes that are derived from the unit's state.</summary>
        public bool tryGetSpecialRunAttribute(BATTLE_ATTRIBUTE_TYPE type, out long value)
        {
            value = 0;
            if (type <= COUNT)
                return false;

            switch (type)
            {
                case HERO_LEVEL:
                    value = level;
                    break;
                case CURRENT_HP:
                    value = (int)hp;
                    break;
                case CURRENT_HP_PER:
                    value = (hp * 100).over(getRunAttribute(MAX_HP));
                    break;
                case LGD_COUNT:
                    value = isHero() ? getOwner().equip.getEquipCount(ITEM_QUALITY_TYPE.LGD) : 0;
                    break;
                case TOTAL_HP:
                    value = getTotalHp();
                    break;
                case HURT_HP_PER:
                    long maxHp = getRunAttribute(MAX_HP);
                    value = ((maxHp - hp) * 100).over(maxHp);
                    break;
                case HURT_HP_ONE_PERCENT:
                    value = (getTotalHp() - getRealHp()) / 100;
                    break;
                case CURSE_COUNT:
                    value = isHero() ? getOwner().equip.getCurseCount() : 0;
                    break;
                default:
                    debuger.error("to be deal {0}", type.ToString());
                    break;
            }
            return true;
        }

        /// <summary>Returns the sum of the conversions into this attribute.</summary>
        public long calTurnValue(BATTLE_ATTRIBUTE_TYPE type, byte priority)
        {
            if (attributeChangeLst[(int)type] is not { } change)
                return 0;

            // The source only includes conversions of a lower priority. Derived sources start again with all of them, so a
            // conversion that leads back to this attribute has to be limited here, or it would never end.
            byte outerLimit = change.priorityLimit;
            priority = Math.Min(priority, outerLimit);
            long thousandths = 0;
            foreach (BattleAttributeTurnInfo info in change.turnInfoList)
            {
                if (info.priority >= priority)
                    continue;
                change.priorityLimit = info.priority;
                thousandths += info.calResult(getRunAttribute((BATTLE_ATTRIBUTE_TYPE)info.type, info.priority));
            }
            change.priorityLimit = outerLimit;
            return thousandths / 1000;
        }

        /// <summary>Returns what the percentage and fixed modifiers add to a value.</summary>
        public long calChangeValue(BATTLE_ATTRIBUTE_TYPE type, long value) =>
            attributeChangeLst[(int)type] is { } change ? value * change.percent / 100 + change.value : 0;

        /// <summary>The value at which a skill has pinned the attribute.</summary>
        public bool getForceFixedValue(BATTLE_ATTRIBUTE_TYPE type, out long value)
        {
            var fixedValue = 0;
            bool found = attributeChangeLst[(int)type]?.tryGetFixedValue(getOwner(), out fixedValue) ?? false;
            value = fixedValue;
            return found;
        }

        /// <summary>Caches the attribute's run value.</summary>
        public void refreshAttr(BATTLE_ATTRIBUTE_TYPE type, long turnValue)
        {
            if (getForceFixedValue(type, out long value))
            {
                runAttribute.forceSetValue(type, (int)value);
            }
            else
            {
                value = baseAttribute.refresh(this, type) + turnValue;
                value += calChangeValue(type, value);
                if (value < 0 && !BattleAttributeAllowNegative[(int)type])
                    value = 0;
                store(type, value);
            }

            if (type == ROTATE_SPEED)
                rotateSpeed = value;
            else if (type == MOVE_SPEED)
                speed = value;
        }

        private void store(BATTLE_ATTRIBUTE_TYPE type, long value)
        {
            if (isHero())
            {
                var heroValue = (int)value;
                calcValueByAbility(ref heroValue, type);
                runAttribute.forceSetValue(type, heroValue);
            }
            else if (type == MAX_HP)
            {
                runAttribute.forceSetValue(type, value);
            }
            else
            {
                runAttribute.forceSetValue(type, (int)value);
            }
        }

        /// <summary>The hit points of one life.</summary>
        private long getMaxHp() => getRunAttribute(MAX_HP);

        private bool isHero() => getOwner().isHero();
    }
}
