using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.attribute.e;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // What a death leads to: scripts, drops, credit for the killer, and the unit's last action.
    public partial class AttributeControl
    {
        private const int CORPSE_TIME = 6000; // milliseconds
        private const int REPEL_FACTOR = 3; // speed factor for a unit that is killed by a push

        public void dead(BattleUnit? attacker, Skill? skill) => onDead(attacker, skill);

        public void onDead(BattleUnit? attacker, Skill? skill)
        {
            BattleUnit victim = getOwner();
            if (attacker != null)
                runKillHooks(attacker, skill);
            DeadProcessControl.Process(victim);
            notifyKill(attacker);
            if (attacker != null && (CAMP_TYPE)victim.camp.type != CAMP_TYPE.CT_PLAYER)
                drop(attacker);
            if (attacker != null)
            {
                creditKill(attacker, skill);
                if (runBeforeDeath(attacker, skill))
                    return;
            }

            startDeadAction(attacker);
            victim.killerID = (int?)attacker?.id ?? 0;
            victim.killerType = (UNIT_TYPE?)attacker?.type == UNIT_TYPE.HT_HERO ? 0 : 1;
            if (isHero())
                endOuting(attacker);
        }

        private void runKillHooks(BattleUnit attacker, Skill? skill)
        {
            BattleUnit victim = getOwner();
            if (victim.getBattle().writeLogFlag)
                victim.addLog("killed by unit: {0} skill handle: {1}", attacker.ToString()!, skill?.handle.ToString() ?? "");
            if (isMonster() && !isFriendOf(attacker))
            {
                AbilityContext context = takeContext(attacker, skill);
                run(attacker, skill, AT_KILL_RATE_USECOMBINE, context);
                ClassObjectPool<AbilityContext>.getInstance().release(context);
            }

            FloorControl floor = victim.getBattle().floor;
            if (!floor.isArena())
                return;
            foreach (uint reward in GlobalConfigReader.getInstance().arena_reward)
                RewardVel.doReward(reward, floor.currentFloor, attacker, victim);
        }

        /// <summary>Reports the kill to quests if the local player's team made it, or if the victim is a boss.</summary>
        private void notifyKill(BattleUnit? attacker)
        {
            BattleUnit victim = getOwner();
            if (victim.getBattle().playerControl.getLocalPlayerBattleUnit() is not { } local)
                return;
            BattleUnit? killer = findHero(attacker) ?? attacker?.camp.getCreater(recursively: true);
            bool isOwnKill = killer != null && (killer == local || local.asHero().team.isTeamMate(killer));
            if (!isOwnKill && !MonsterInfoReader.getInstance().isBoss(victim.id))
                return;

            FloorControl floor = victim.getBattle().floor;
            KillMonsterEvent kill = ClassObjectPool<KillMonsterEvent>.getInstance().get();
            kill.battleFieldType = (byte)floor.getBattleFieldType();
            kill.difficulty = floor.difficulty;
            kill.team = local.asHero().team.id == 0 ? (byte)1 : (byte)0;
            kill.monsterID = victim.id;
            kill.tags = victim.getInfo()!.tags;
            kill.handle = victim.handle;
            dispatch(kill);
        }

        private void drop(BattleUnit attacker)
        {
            BattleUnit victim = getOwner();
            Battle battle = victim.getBattle();
            if (isMonster())
            {
                if (victim.isBoss())
                    battle.validate.isKilledBoss = true;
                battle.replaceRandomGenerator((int)victim.handle.serial); // drops don't advance the battle's own generator
            }

            GlobalConfigReader config = GlobalConfigReader.getInstance();
            List<uint> rewards = victim.getInfo()!.rewards;
            foreach (uint reward in rewards)
                RewardVel.doReward(reward, battle.floor.currentFloor, attacker, victim);
            dropByLuck(AT_HP_ITEM_DROP, config.hp_item_drop);
            dropByLuck(AT_MP_ITEM_DROP, config.mp_item_drop);
            if (isMonster())
                battle.restoreRandomGenerator();

            void dropByLuck(ABILITY_TYPE chance, uint reward)
            {
                int rate = getValue(attacker, chance, context: null, autoReduce: true);
                if (DamageHelper.isHit(battle.randomGenerator, rate, 99, DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT) && rewards.Count > 0)
                    RewardVel.doReward(reward, battle.floor.currentFloor, attacker, victim);
            }
        }

        private void creditKill(BattleUnit attacker, Skill? skill)
        {
            if (!isMonster())
                return;

            AbilityContext context = takeContext(attacker, skill);
            int mana = getValue(attacker, AT_KILL_RECOVER_MP, context, autoReduce: true);
            ClassObjectPool<AbilityContext>.getInstance().release(context);
            if (mana != 0)
            {
                AttributeControl killer = attacker.attribute;
                killer.mp = (uint)Math.Clamp(killer.mp + (long)mana, 0, killer.getRunAttribute(MAX_MP));
            }

            bool isAgainstMonsters = (CAMP_TYPE)getOwner().camp.type == CAMP_TYPE.CT_MONSTER
                && (CAMP_TYPE)attacker.camp.type == CAMP_TYPE.CT_PLAYER;
            if (getOwner().isBoss() && isAgainstMonsters)
                creditBoss(attacker);
            if (attacker.isHero())
            {
                attacker.statistics.killCount++;
                attacker.asHero().finalSkill.addEnergy(GlobalConfigReader.getInstance().finalSkill_skillMonster_energyIncrement);
            }
        }

        private void creditBoss(BattleUnit attacker)
        {
            BattleUnit victim = getOwner();
            UnitPool units = victim.getBattle().unitPool;
            BattleUnit? hero = findHero(attacker) ?? findHero(attacker.camp.getCreater(recursively: true));
            if (hero?.asHero().team.getTeam() is { } team)
            {
                foreach (Handle member in team.members)
                    countDevil(units.findActiveObject(member));
            }
            else
            {
                countDevil(hero);
            }

            if (units.getHeroCount() != 1)
                return;
            foreach (BattleUnit unit in units)
            {
                if (!unit.isHero())
                    continue;
                unit.asHero().passControl.setKillBoss(attacker, victim);
                if (!unit.shouldSaveDB())
                    continue;
                List<int> killed = GameDataCenter.getInstance().currentCharacter!.getCharDetailData().killBossList;
                if (!killed.Contains((int)victim.id))
                    killed.Add((int)victim.id);
            }

            static void countDevil(BattleUnit? hero) =>
                hero?.asHero().battleDataControl.updateData(SUMMATION_DETAIL_TYPE.SDT_DEVILS, 1, isAdd: true);
        }

        /// <summary>The attacker's scripts may bring the victim back.</summary>
        /// <returns>Whether the victim was revived.</returns>
        private bool runBeforeDeath(BattleUnit attacker, Skill? skill)
        {
            if (!isMonster() && !isHero())
                return false;

            AbilityContext context = takeContext(attacker, skill);
            int chance = getValue(attacker, AT_BEFORE_DEATH_RATE_USECOMBINE, context);
            bool runs = chance != 0 && attacker.getBattle().randomGenerator.getNextRandomNumber(1, 100) <= chance;
            if (runs)
                run(attacker, skill, AT_BEFORE_DEATH_RATE_USECOMBINE, context);
            ClassObjectPool<AbilityContext>.getInstance().release(context);
            return runs && !getOwner().isDead();
        }

        private void startDeadAction(BattleUnit? attacker)
        {
            BattleUnit victim = getOwner();
            int time = isHero() ? -1 : CORPSE_TIME;
            using var _ = Pooled.take(out ActionUseContext context);
            context.setDead(time, attacker?.handle ?? Handle.INVALID);
            BattleAction? current = victim.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL);
            if ((UNIT_ACTION_TYPE?)current?.type == UNIT_ACTION_TYPE.UAT_REPEL)
            {
                BattleAction.BODY.Repel push = current!.body.repel;
                context.setRepelDead(push.time, push.speed * REPEL_FACTOR, push.synchroForward, push.dir, time);
            }
            victim.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
        }

        private static BattleUnit? findHero(BattleUnit? unit) => (UNIT_TYPE?)unit?.type == UNIT_TYPE.HT_HERO ? unit : null;
    }
}
