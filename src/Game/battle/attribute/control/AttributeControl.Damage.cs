/*
 * Turns one hit into lost hit points and runs the scripts that react to it. onDamage checks and
 * scales the damage, lets the victim's scripts change it, and hands the rest to take, which
 * applies shield, cap and mana shield before it calls setHp. One pooled AbilityContext is passed
 * from hook to hook, so a step that sets its extra fields clears them again. Some steps draw from
 * the battle's random generator, so a change in their order or number changes the results of later
 * draws.
 */
using brav.debug.profile;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.attribute.e;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // Taking a hit. The abilities of attacker and victim are applied in a fixed order, which all clients rely on.
    public partial class AttributeControl
    {
        private const string RESIST_COMBINE = "skill/common/dun/Dundang";
        private const int HURT_LIST_LIMIT = 2000;
        /// <summary>
        /// Goes into lateRountineTime when the AT_DAMAGE_RATE_USECOMBINE_TWICE roll succeeds. It
        /// doesn't limit how often that roll is made, which is once per hit.
        /// </summary>
        private const int SECOND_RUN_TIME = 500; // cooldown of the luck script, in milliseconds

        /// <summary>Takes a hit.</summary>
        /// <param name="hidePerform">Shows no floating number.</param>
        /// <returns>The damage that the shields didn't absorb.</returns>
        public int onDamage(Skill skill, DamageInfo damageInfo, bool hidePerform)
        {
            BattleUnit victim = getOwner();
            BattleUnit? attacker = damageInfo.attacker;
            if (attacker is { location.isInMap: false })
                return 0;
            // A victim already at 0 hit points gets its damage handed back unchanged, without
            // statistics, quest events or scripts.
            if (hp == 0)
                return damageInfo.damage;

            // Raises zero and negative damage to 1, so a 0 after runBeforeHurt means that a script
            // cancelled the hit.
            int damage = Math.Max(1, damageInfo.damage);
            int level = DamageHelper.getAttackCorrectedLevel(attacker, victim);
            if (ProfileModule.getInstance().demageFlag)
                victim.getBattle().log.addLog(
                    BATTLE_LOG_TYPE.BLT_DAMAGE, "skill{0}, damage = {1}, victim type = {2}",
                    skill.handle.ToString(), damage, (UNIT_TYPE)victim.type);
            // Statistics get the damage before the reductions below, and quests hear of the hit
            // even if a script cancels it later.
            DamageHelper.updateDamageStat(attacker, victim, damage);
            notifyQuests(attacker);
            if (damageInfo.isResistByAbility)
            {
                // Leaves 1 rather than 0, so the hit still goes on to the scripts; the reduction
                // between players can't lower it further.
                damage = 1;
                useCombineOnSelf(RESIST_COMBINE, 1);
            }
            if (attacker != null)
                damage = reduceBetweenPlayers(attacker, damage);

            // The context is borrowed here and released at the end, so no hook may hold on to it.
            AbilityContext context = takeContext(attacker, skill);
            damage = runBeforeHurt(skill, context, damage);
            if (damage != 0)
                damage = take(skill, damageInfo, hidePerform, context, damage, level);
            ClassObjectPool<AbilityContext>.getInstance().release(context);
            return damage;
        }

        /// <summary>Records a hit that wasn't absorbed, and triggers its effects.</summary>
        private int take(Skill skill, DamageInfo damageInfo, bool hidePerform, AbilityContext context, int damage, int level)
        {
            BattleUnit victim = getOwner();
            BattleUnit? attacker = damageInfo.attacker;
            // The victim's total, the floating number, the attacker's totals and life steal use
            // the damage before the shield, so a fully absorbed hit still counts for them.
            victim.bearDamage += damage;
            DamageHelper.reduceSkillCD(victim);
            if (!hidePerform && !victim.isBullet())
                showDamage(damage, damageInfo);
            if (attacker != null)
            {
                attacker.damage += damage;
                StatisticsControl.addDamageInfo(skill, attacker, victim, damage, damageInfo.isCritical);
                stealLife(attacker, damage);
            }

            int beforeShield = damage;
            var isShielded = false;
            if (!damageInfo.ingnorShield)
            {
                // subShield lowers damage in place: if it takes 30 of 100, damage becomes 70 and
                // breakSheild 30. isShielded then tells whether any shield is left over.
                victim.shield.subShield(ref damage);
                skill.getUseContext().breakSheild = beforeShield - damage;
                isShielded = victim.shield.getTotalValue() > 0;
            }
            damage = limitToMaxHp(skill, context, damage);

            if (attacker != null)
            {
                // With the setting at 1, a shield that outlasts the hit stops area damage, but one
                // that is used up doesn't. The area damage starts from the amount before the
                // shield.
                bool mayReachOthers = !isShielded || GlobalConfigReader.getInstance().shield_cannot_trigger_ability != 1;
                if (mayReachOthers && damageInfo.canMakeAreaDamage && attacker.attribute.getRunAttribute(AREA_DMG) != 0)
                    DamageHelper.rangeDamage(beforeShield, attacker, skill, victim);
                runBeforeSetHp(skill, attacker, context, damage);
            }
            // takeOnMana also spends mana, so it must run once per hit. Its share is subtracted
            // only here: if mana takes 50 of 100, setHp gets 50, while the hurt scripts, the AI
            // record and the return value keep 100.
            setHp(damageInfo.ingnorShield ? damage : damage - takeOnMana(damage), attacker, skill);

            runAfterHit(level);
            if (attacker != null)
                runAttackerHooks(skill, attacker, context, damageInfo.isCritical);
            runHurtHooks(skill, context, damage);
            if (attacker != null)
            {
                runKillHooksByLuck(skill, attacker, context);
                recordForAI(attacker, damage);
            }
            return damage;
        }

        /// <summary>Quests count hits between the local player and monsters.</summary>
        private void notifyQuests(BattleUnit? attacker)
        {
            BattleUnit victim = getOwner();
            // The events depend on who plays on this client, so they differ between clients,
            // unlike the rest of the hit.
            BattleUnit? local = victim.getBattle().playerControl.getLocalPlayerBattleUnit();
            if (local == null || attacker == null)
                return;

            if (attacker == local && victim.isMonster())
            {
                QuestDamageEvent hurt = ClassObjectPool<QuestDamageEvent>.getInstance().get();
                hurt.active = true;
                hurt.handle = victim.handle;
                hurt.battleFieldType = (byte)victim.getBattle().floor.getBattleFieldType();
                hurt.difficulty = victim.getBattle().floor.difficulty;
                hurt.monsterID = victim.id;
                hurt.tags = victim.getInfo()!.tags;
                dispatch(hurt);
            }
            else if (victim == local && attacker.isMonster())
            {
                QuestDamageEvent hurt = ClassObjectPool<QuestDamageEvent>.getInstance().get();
                hurt.active = false;
                hurt.handle = attacker.handle;
                dispatch(hurt);
            }
        }

        /// <summary>Scales down the damage between players.</summary>
        private int reduceBetweenPlayers(BattleUnit attacker, int damage)
        {
            BattleUnit victim = getOwner();
            if (attacker == victim
                || (CAMP_TYPE)attacker.camp.type != CAMP_TYPE.CT_PLAYER || (CAMP_TYPE)victim.camp.type != CAMP_TYPE.CT_PLAYER)
                return damage;

            GlobalConfigReader config = GlobalConfigReader.getInstance();
            FloorControl floor = victim.getBattle().floor;
            // The percentage is what remains, not what is taken off, and an arena takes precedence
            // over the difficulty.
            uint percent = floor.isArena() ? config.reduce_damage_arena : (DIFFICULTY_TYPE)floor.difficulty switch
            {
                DIFFICULTY_TYPE.DT_GUILDBATTLE => config.reduce_damage_guildBattle,
                DIFFICULTY_TYPE.DT_HARD => config.reduce_damage_difficult,
                DIFFICULTY_TYPE.DT_NORMAL => config.reduce_damage_normal,
                _ => config.reduce_damage_default,
            };
            // The long keeps the product from overflowing, and the division rounds down: 50
            // percent of 101 gives 50, while 50 percent of 1 gives 0 and is raised to 1.
            return Math.Max(1, (int)(percent * (long)damage / 100));
        }

        /// <summary>Runs the victim's scripts that may change the damage, or cancel it.</summary>
        private int runBeforeHurt(Skill skill, AbilityContext context, int damage)
        {
            // The damage goes to the scripts and back through control.hurt. The outer value is
            // restored at the end, or a nested hit would overwrite the one still running.
            SkillControl control = getOwner().skill;
            int outer = control.hurt; // a script can lead to another hit
            control.hurt = damage;
            runWithDamage(skill, AT_BEFORE_HURT_RATE_USECOMBINE, context, damage);
            damage = control.hurt;
            control.hurt = outer;
            return damage;
        }

        private void showDamage(int damage, DamageInfo damageInfo)
        {
            BattleInfoEvent info = ClassObjectPool<BattleInfoEvent>.getInstance().get();
            info.init(getOwner(), damage, damageInfo);
            dispatch(info);
        }

        private void stealLife(BattleUnit attacker, int damage)
        {
            if (!shouldStealLife(attacker, getOwner()))
                return;
            AttributeControl thief = attacker.attribute;
            // LIFE_STEAL is in ten-thousandths: 500 damage at 1000 gives 50. maxLiftSteal is the
            // allowance still left, so with 20 left the cure is 20. It is lowered before onCure,
            // so whatever the cure sets off sees the new value.
            var cure = (int)Math.Min(damage * thief.getRunAttribute(LIFE_STEAL) / 10000, thief.maxLiftSteal);
            if (cure == 0)
                return;
            thief.maxLiftSteal -= cure;
            thief.onCure(cure, sharePhyBonus: false, attacker, hidePerform: false);
            if (attacker.getBattle().writeLogFlag)
                attacker.addLog("steal life {0} hp, left maxLiftSteal is {1}", cure, thief.maxLiftSteal);
        }

        /// <summary>Applies the ability that caps a single hit at a share of the maximum hit points.</summary>
        private int limitToMaxHp(Skill skill, AbilityContext context, int damage)
        {
            AbilityControl ability = getOwner().ability;
            // The first lookup passes autoReduce as false and only finds out whether the ability
            // applies. A damage of 0 returns before the second call, which passes true.
            if (damage == 0 || ability.findAbilityByType(AT_MAX_HP_DAMAGE2, autoReduce: false, skill) == null)
                return damage;
            int percent = ability.getAbilityValue(AT_MAX_HP_DAMAGE2, 100, skill, autoReduce: true, context);
            // 100 percent means no cap. With 2000 total hit points and 10 percent the cap is 200,
            // so 500 damage becomes 200 and 150 stays.
            return percent == 100 ? damage : (int)Math.Min(damage, getTotalHp() * percent / 100);
        }

        private void runBeforeSetHp(Skill skill, BattleUnit attacker, AbilityContext context, int damage)
        {
            using var _ = Pooled.take(out SkillUseContext useContext);
            useContext.setTarget(attacker, getOwner(), attacker);
            useContext.damage = damage;
            useContext.breakSheild = skill.getUseContext().breakSheild;
            run(attacker, skill, AT_BEFORE_SET_HP_RATE_USECOMBINE, context, useContext);
        }

        /// <summary>The mana shield absorbs up to half of the damage.</summary>
        /// <returns>The absorbed damage.</returns>
        private int takeOnMana(int damage)
        {
            if (getRunAttribute(MANASHIELD) == 0)
                return 0;

            long ratio = getRunAttribute(MANASHIELDRATIO); // hit points per point of mana, in thousandths
            // Rounds up, so 101 damage gives 51, and a hit of 1 can be absorbed whole.
            long half = (damage + 1L) / 2;
            // Also rounds up: 30 mana at a ratio of 1000 can absorb 30. If half is 51, mana drops
            // to 0 and only 30 is absorbed.
            long capacity = (mp * ratio + 999) / 1000;
            if (half > capacity)
            {
                mp = 0;
                return (int)capacity;
            }
            // Turns hit points back into mana: at a ratio of 2000, absorbing 50 costs 25. The
            // minimum keeps mp from dropping below zero.
            mp -= (uint)Math.Min(mp, half.over(ratio / 1000));
            return (int)half;
        }

        /// <summary>Triggers the victim's on-hit abilities.</summary>
        private void runAfterHit(int level)
        {
            // Only this script grows with the attack level, by one for every five levels: level 12
            // gives 12 / 5 + 1 = 3.
            useAbilityOnSelf(AT_NOTHINGNESS, (byte)(level / 5 + 1));
            useAbilityOnSelf(AT_ANGER, 1);
            useAbilityOnSelf(AT_HOLY, 1);
        }

        private void runAttackerHooks(Skill skill, BattleUnit attacker, AbilityContext context, bool isCritical)
        {
            if (isCritical)
            {
                if (getValue(attacker, AT_CRITICAL_HIT_TRIGGER_DAMAGE_USECOMBINE_TWICE, context) is not 0 and var time)
                    context.lateRountineTime = time;
                run(attacker, skill, AT_CRITICAL_USECOMBINE, context);
            }

            int chance = getValue(attacker, AT_DAMAGE_RATE_USECOMBINE_TWICE, context);
            if (DamageHelper.isHit(skill.getBattle().randomGenerator, chance, 99, DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT))
                context.lateRountineTime = SECOND_RUN_TIME;
            run(attacker, skill, AT_DAMAGE_RATE_USECOMBINE, context);
            // Cleared because the victim's hooks use the same context next.
            context.lateRountineTime = 0;
        }

        private void runHurtHooks(Skill skill, AbilityContext context, int damage)
        {
            // Both values are meant for this one run and are cleared after it, so that
            // runKillHooksByLuck doesn't inherit them.
            context.rateUpValue = getValue(getOwner(), AT_HURT_USE_COMBINE_RATE_UP, context);
            context.lateRountineTime = getValue(getOwner(), AT_HURT_USE_COMBINE_TWICE, context);
            runWithDamage(skill, AT_HURT_RATE_USECOMBINE, context, damage);
            context.lateRountineTime = 0;
            context.rateUpValue = 0;
            context.resultSkillInfo = null;
        }

        /// <summary>Some abilities trigger their on-kill effect on a mere hit.</summary>
        private void runKillHooksByLuck(Skill skill, BattleUnit attacker, AbilityContext context)
        {
            int chance = getValue(attacker, AT_DAMAGE_TRIGGER_ALL_DEATH_SKILL_COMBINE, context);
            if (chance == 0)
                return;
            bool isFriend = isFriendOf(attacker);
            // The number is drawn whenever chance isn't 0, even if the victim is a friend or no
            // monster. Testing those first would change how many numbers are drawn. A chance of 30
            // succeeds on 1 to 30.
            if (attacker.getBattle().randomGenerator.getNextRandomNumber(1, 100) <= chance && isMonster() && !isFriend)
                run(attacker, skill, AT_KILL_RATE_USECOMBINE, context);
        }

        /// <summary>Records the hit for monsters that track damage per second.</summary>
        private void recordForAI(BattleUnit attacker, int damage)
        {
            BattleUnit victim = getOwner();
            if (!attacker.isHero() || !isMonster() || victim.ai is not { countDPS: true } ai)
                return;
            uint frame = victim.getBattle().frame.currentFrame;
            ai.hurtList.Add(new UnitDamage { handle = attacker.handle, damage = damage, frame = frame });
            // Hits are added at the end, so index 0 is the oldest, and the 2001st entry pushes it
            // out.
            if (ai.hurtList.Count > HURT_LIST_LIMIT)
                ai.hurtList.RemoveAt(0);
        }

        /// <summary>Runs the victim's scripts of an ability type with the damage in their context.</summary>
        private void runWithDamage(Skill skill, ABILITY_TYPE type, AbilityContext context, int damage)
        {
            // useContext.damage is the damage at this stage of the hit, while info.damage comes
            // from the skill's own context, so the two can differ. Both objects are back in their
            // pools when this returns.
            SkillUseContext useContext = ClassObjectPool<SkillUseContext>.getInstance().get();
            using var _ = Pooled.take(out DamageInfo info);
            info.damageContext = skill.getUseContext().damageContext;
            info.damage = skill.getUseContext().damage;
            useContext.damage = damage;
            useContext.damageInfo = info;
            run(getOwner(), skill, type, context, useContext);
            ClassObjectPool<SkillUseContext>.getInstance().release(useContext);
        }

        private void useAbilityOnSelf(ABILITY_TYPE type, byte level)
        {
            if (getOwner().ability.findAbilityByType(type, autoReduce: true, skill: null) is { } ability)
                useCombineOnSelf(ability.getInfo().useSkillCombine, level);
        }

        private void useCombineOnSelf(string templatePath, byte level)
        {
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(getOwner(), getOwner());
            getOwner().skill.useSkillCombine(templatePath, context, null, level);
        }

        private AbilityContext takeContext(BattleUnit? attacker, Skill? skill)
        {
            AbilityContext context = ClassObjectPool<AbilityContext>.getInstance().get();
            context.attacker = attacker;
            context.defender = getOwner();
            context.skill = skill;
            return context;
        }

        private bool isMonster() => getOwner().isMonster();

        private bool isFriendOf(BattleUnit attacker) =>
            getOwner().camp.getCampRelation(attacker) is CAMP_RELATION_TYPE.CRT_ALLY or CAMP_RELATION_TYPE.CRT_SELF;

        private static int getValue(BattleUnit unit, ABILITY_TYPE type, AbilityContext? context, bool autoReduce = false) =>
            unit.ability.getAbilityValue(type, 0, skill: null, autoReduce, context);

        /// <summary>Runs the scripts of a unit's abilities of one type.</summary>
        private static void run(
            BattleUnit unit, Skill? skill, ABILITY_TYPE type, AbilityContext? context, SkillUseContext? useContext = null) =>
            unit.ability.tryUseSkillCombinByAbility(skill?.getOriginInfo()?.getInfo(), type, context, useContext);

        private static void dispatch<T>(T occurrence) where T : EventBase, new()
        {
            // The event returns to the pool right after the dispatch, so listeners must copy what
            // they want to keep. T picks the pool, so pass the event as its exact type, not as a
            // base class.
            EventModule.getInstance().dispatchEvent(occurrence);
            ClassObjectPool<T>.getInstance().release(occurrence);
        }
    }
}
