/*
 * Applies a skill's collision shape to the battle and hands the units it hits to a filter.
 * doCollide makes one test into pooled lists, lets the skill's components change the result and
 * passes it to routine. routine can also be called with null, and then takes the hits that the
 * unit's own CollideControl has recorded. It copies the hits to a list of handles and gives that
 * to excute, which checks the condition and runs the filter for one target after another until the
 * hit count is used up. Hits that doCollide collected go back to their pool only after routine has
 * returned.
 */
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.skill.components;

public static partial class ProtoC
{
    public partial class Collider
    {
        /// <summary>
        /// Handed to each component together with the list, as the way to give a hit back to its
        /// pool.
        /// </summary>
        private static readonly SkillComponent.ReleaseFunc g_release = releaseCollideInfo;

        /// <summary>
        /// Does nothing for null or another type, so a list that a component has padded with nulls
        /// can be released entry by entry.
        /// </summary>
        public static void releaseCollideInfo(object? hit)
        {
            if (hit is CollideInfo info)
                ClassObjectPool<CollideInfo>.getInstance().release(info);
        }

        /// <summary>Tests the shape once at the unit's position.</summary>
        public void doCollide(Skill currentSkill, SkillTemplate data, BattleUnit originUnit, UnitFilter filter,
            CollideParam param, CollideVel.CheckFunc? checkFunc)
        {
            List<CollideInfo> hits = ClassObjectPool<List<CollideInfo>>.getInstance().get();
            // A list of its own, so this single test doesn't work on the collideds that the unit
            // gathers while moving.
            List<Handle> history = ClassObjectPool<List<Handle>>.getInstance().get();
            originUnit.collider.doCollide(originUnit.location.position, param, out _, hits, history, checkFunc);
            if (currentSkill.isLogged)
                writeHits(currentSkill, data, originUnit, hits);

            // Starts as the same list as hits, but a component may put another in its place
            // through the ref. From here on the two can differ, and the later steps must use
            // chosen.
            List<CollideInfo> chosen = hits;
            if (data.getTemplate().m_components is { } components)
                foreach (SkillComponent component in components)
                    component.doUnitList(currentSkill, data, originUnit, ref chosen, g_release);
            routine(currentSkill, data, originUnit, filter, chosen);

            foreach (CollideInfo hit in chosen)
                releaseCollideInfo(hit);
            chosen.Clear();
            // Does nothing if chosen is still this list. If a component has swapped it, hits may
            // have entries left, which must not go back to the pool with it.
            hits.Clear();
            history.Clear();
            ClassObjectPool<List<CollideInfo>>.getInstance().release(hits);
            ClassObjectPool<List<Handle>>.getInstance().release(history);
        }

        /// <summary>Applies the filter to each unit that was hit.</summary>
        /// <param name="saveList">Null for the hits of the unit's last move.</param>
        /// <returns>Whether the unit has any move distance left.</returns>
        public bool routine(Skill currentSkill, SkillTemplate data, BattleUnit originUnit, UnitFilter filter, List<CollideInfo>? saveList)
        {
            List<CollideInfo> hits = saveList ?? originUnit.collider.collides;
            if (hits.Count > 0)
            {
                // Without a caster no filter runs, and the result is false whatever distance is
                // left.
                if (currentSkill.getUnit(SKILL_TARGET.ST_SELF) is not { } caster)
                    return false;
                // If the unit is the target of another unit's skill, it counts as the caster
                // itself.
                if (caster != originUnit && currentSkill.getUnit(SKILL_TARGET.ST_TARGET) == originUnit)
                    caster = originUnit;

                // A script that the filter starts may move the unit, which clears its hits.
                List<Handle?> targets = ClassObjectPool<List<Handle?>>.getInstance().get();
                foreach (CollideInfo? hit in hits)
                    targets.Add(hit?.target);
                // The battle's random generator is used only for two or more targets, so the
                // number of hits affects its later results.
                if (randomSelect && targets.Count > 1)
                    shuffle(targets, originUnit.getBattle().randomGenerator);
                excute(currentSkill, data, originUnit, filter, caster, targets);
                targets.Clear();
                ClassObjectPool<List<Handle?>>.getInstance().release(targets);
            }
            // Reads the unit's own parameters, not those given to doCollide. A distance of -1,
            // which has no end, counts as left.
            return originUnit.collider.param.maxDistance != VInt.Zero;
        }

        /// <summary>
        /// Swaps each entry with one at the same or a later index. For three targets it asks for
        /// numbers within 0 to 2, 1 to 2 and 2 to 2, so the last entry uses up a number too.
        /// </summary>
        private static void shuffle(List<Handle?> targets, RandomGenerator random)
        {
            for (int i = 0; i < targets.Count; i++)
            {
                int other = random.getNextRandomNumber(i, targets.Count - 1);
                (targets[i], targets[other]) = (targets[other], targets[i]);
            }
        }

        /// <param name="targets">Null entries, with which a component pads the list, are passed on to the filter.</param>
        private void excute(Skill currentSkill, SkillTemplate data, BattleUnit originUnit, UnitFilter filter, BattleUnit caster, List<Handle?> targets)
        {
            Battle battle = originUnit.getBattle();
            // Counts successes, not attempts. With a count of 2 and four targets of which the
            // first fails the condition, the second and third can use it up, and the fourth is
            // then not looked at.
            int remaining = getButtleHitCount(originUnit, currentSkill);
            for (int i = 0; i < targets.Count && remaining != 0; i++)
            {
                // Looked up just before use, because the filter's work on an earlier target may
                // have removed this unit.
                BattleUnit? unit = targets[i] is { } target ? battle.unitPool.findActiveUnit(target) : null;
                if (unit == null && targets[i] != null)
                    continue;

                bool isMeant = condition.checkCondition(currentSkill, data, unit);
                if (battle.writeLogFlag)
                    battle.addLog(isMeant ? "set context.target = {0}" : "skip collide :{0} because check condition failed", unit?.ToString());
                if (isMeant && filter.excute(originUnit, caster, unit, currentSkill, data))
                    remaining--;
            }
        }

        /// <summary>
        /// Runs before the components, so it shows the unchanged hits. A target that isn't an
        /// active unit, such as a wall, is written with its bare handle.
        /// </summary>
        private static void writeHits(Skill skill, SkillTemplate data, BattleUnit unit, List<CollideInfo> hits)
        {
            skill.addLog(data, $"do collide with {unit} result:{hits.Count}");
            foreach (CollideInfo hit in hits)
            {
                if (hit.toUnit(unit.getBattle()) is { } target)
                    skill.addLog(data, $"\t{target} at {hit.collidePosition}");
                else
                    skill.addLog(data, $"\terror target:{hit.target} at {hit.collidePosition}");
            }
        }
    }
}
