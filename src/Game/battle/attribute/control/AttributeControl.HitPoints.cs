using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.attribute.e;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // hp holds the hit points of the current life. The unit's remaining lives are full.
    public partial class AttributeControl
    {
        public void setHp(int damage, BattleUnit? attacker, Skill? skill)
        {
            if (hp <= 0 && life == 1)
                return;

            long maxHp = getRunAttribute(MAX_HP);
            long before = hp;
            if (life == 1)
                hp = Math.Min(hp, getMaxHp());

            // Some units have a minimum of hit points.
            long floor = Math.Max(getRunAttribute(LOWESTHP), maxHp * getLifeCount() * getRunAttribute(MIN_HP_PER) / 100);
            if (floor == 0 && damage >= getRealHp() && tryEscapeDeath(attacker, skill))
                return;

            setRealHp(Math.Max(getRealHp() - damage, floor), maxHp);
            if (hp == 0)
            {
                if (attacker == null && getOwner().isBoss())
                    hp = 1; // nobody would get the credit
                else
                    onDead(attacker, skill);
            }

            if (isHero() && before > floor && attacker != getOwner())
                maxLiftSteal += (int)getRunAttribute(LIFE_STEAL_TRANS_RATE) * (int)(before - hp) / 100;
        }

        /// <param name="sharePhyBonus">Applies the unit's healing bonus.</param>
        /// <param name="hidePerform">Shows no floating number.</param>
        public void onCure(long cureValue, bool sharePhyBonus, BattleUnit? healer, bool hidePerform)
        {
            if (cureValue < 0)
                return;
            if (sharePhyBonus && getRunAttribute(EXTRA_HP) is > 0 and var bonus)
                cureValue += cureValue * bonus / 100;
            if (!hidePerform)
                BattleInfoEvent.dispatch(getOwner(), BattleInfoType.Recover_HP, (int)cureValue);

            if (getLifeCount() != 1)
            {
                setRealHp(Math.Min(getRealHp() + cureValue, getTotalHp()), getRunAttribute(MAX_HP));
                return;
            }

            var gain = (int)Math.Clamp(getMaxHp() - hp, 0, cureValue);
            hp += gain;
            getOwner().statistics.healed += gain;
            if (healer != null)
                healer.statistics.heal += gain;
        }

        public void onCureMP(int cureValue)
        {
            if (mp + (long)cureValue < 0)
                return;
            BattleInfoEvent.dispatch(getOwner(), BattleInfoType.Recover_MP, cureValue);
            mp = (uint)Math.Min(mp + (long)cureValue, getRunAttribute(MAX_MP));
        }

        public bool shouldStealLife(BattleUnit? attacker, BattleUnit victim)
        {
            if (attacker == null || !attacker.isHero())
                return false;
            bool isAlive = (UNIT_TYPE)victim.type is not (UNIT_TYPE.HT_CONSTRUCT or UNIT_TYPE.HT_BULLET or UNIT_TYPE.HT_SUPPLY
                or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ITEM or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_DOOR
                or UNIT_TYPE.HT_TWO_SIDE_MECHANISM or UNIT_TYPE.HT_TRAP);
            return isAlive && attacker.attribute.maxLiftSteal != 0 && attacker.attribute.getRunAttribute(LIFE_STEAL) != 0;
        }

        /// <summary>Spreads hit points over lives. A life is full before the next one begins.</summary>
        private void setRealHp(long total, long maxHp)
        {
            long further = total == 0 ? 0 : (total - 1).over(maxHp);
            life = (ushort)(further + 1);
            hp = total - further * maxHp;
        }

        /// <summary>Some abilities cancel a lethal hit.</summary>
        private bool tryEscapeDeath(BattleUnit? attacker, Skill? skill)
        {
            BattleUnit victim = getOwner();
            AbilityControl ability = victim.ability;
            if (attacker != null && ability.dyingCount == 0
                && ability.findAbilityByType(AT_DYING, autoReduce: true, skill: null) is { } dying)
            {
                useCombineOnSelf(dying.getInfo().useSkillCombine, (byte)(attacker.attribute.level / 5 + 1));
                ability.dyingCount++;
                return true;
            }

            if (isHero() && ability.findAbilityByType(AT_DYING2, autoReduce: true, skill: null) is { } reviving
                && victim.asHero().reviveCount < getValue(victim, AT_DYING2, context: null))
            {
                victim.asHero().reviveCount++;
                useCombineOnSelf(reviving.getInfo().useSkillCombine, 1);
                return true;
            }

            AbilityContext context = takeContext(attacker, skill);
            if (getValue(victim, AT_DEAD_RATE_USE_COMBINE, context) != 0)
                run(victim, skill, AT_DEAD_RATE_USE_COMBINE, context: null);
            ClassObjectPool<AbilityContext>.getInstance().release(context);
            return false;
        }
    }
}
