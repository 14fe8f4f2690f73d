public static partial class ProtoC
{
    public partial class StatisticsControl
    {
        /// <summary>Details are kept for this many frames, or longer if a listener has read one of them.</summary>
        private const uint WINDOW = 2;

        private uint currentFrame => getOwner().getBattle().frame.currentFrame;

        /// <summary>
        /// Records one hit twice, for the attacker and for the victim. Each needs an entry of its
        /// own, because each list releases its entries to the pool by itself; a shared one would be
        /// released twice. The damage and hurt counters are not touched here.
        /// </summary>
        public static void addDamageInfo(Skill skill, BattleUnit attacker, BattleUnit victim, int damage, bool isCrtical)
        {
            StatisticsInfo dealt = take(STATISTICS_TYPE.ST_DAMAGE);
            dealt.body.damage.victim = victim.handle;
            dealt.body.damage.isCrtical = isCrtical;
            dealt.body.damage.damage = damage;
            dealt.body.damage.skillID = skill.originID;
            attacker.statistics.addInfo(dealt);

            StatisticsInfo taken = take(STATISTICS_TYPE.ST_HURT);
            taken.body.hurt.attacker = attacker.handle;
            taken.body.hurt.isCrtical = isCrtical;
            taken.body.hurt.damage = damage;
            taken.body.hurt.skillID = skill.originID;
            victim.statistics.addInfo(taken);
        }

        public static void addDodgeInfo(BattleUnit attacker, BattleUnit victim)
        {
            StatisticsInfo info = take(STATISTICS_TYPE.ST_DODGE);
            info.body.dodge.attacker = attacker.handle;
            victim.statistics.addInfo(info);
        }

        public void addUseSkillInfo(ushort skillID, Handle handle)
        {
            StatisticsInfo info = take(STATISTICS_TYPE.ST_USESKILL);
            info.body.useSkill.skillID = skillID;
            info.body.useSkill.handle = handle;
            addInfo(info);
        }

        /// <summary>Adds a step to the distance. Its details are only kept while a template listens.</summary>
        public void addMoveInfo(VInt3 from, VInt3 to)
        {
            // The distance is summed in thousandths, so a step of length 1.5 adds 1500. It comes
            // before the listener check because the total has to grow even when no details are
            // wanted.
            if (getOwner().isHero())
                distance += ((to - from).magnitude * 1000).AsInt();
            if (moveListenCount == 0)
                return;

            StatisticsInfo info = take(STATISTICS_TYPE.ST_MOVE);
            info.body.move.fromPos = from;
            info.body.move.toPos = to;
            // This window is fixed, unlike that of infos: reading a step does not prolong it,
            // since updateLastFrame looks at infos only.
            if (currentFrame - lastMoveFrame >= WINDOW)
            {
                clearMoveInfo();
                lastMoveFrame = currentFrame;
            }
            moveInfos.Add(info);
        }

        /// <summary>
        /// Counts listeners instead of setting a flag, so that details continue until the last one
        /// ends. Each call needs one matching endListenMove.
        /// </summary>
        public void beginListenMove() => moveListenCount++;

        public void endListenMove()
        {
            debuger.assert(moveListenCount > 0);
            moveListenCount--;
        }

        /// <summary>
        /// Takes over the entry, which goes back to the pool when the list is next cleared, so a
        /// caller must not hold on to it.
        /// </summary>
        public void addInfo(StatisticsInfo info)
        {
            // Old entries go only when a new one arrives. With lastFrame at 10, events of frames
            // 10 and 11 stay together, and one in frame 12 first empties the list, as 12 - 10
            // reaches the window.
            if (currentFrame - lastFrame >= WINDOW)
            {
                clearInfo();
                lastFrame = currentFrame;
            }
            // Has to follow the expiry check, or a read entry would renew the window before its
            // age is tested. If an entry was read and another is added in frame 11, lastFrame
            // becomes 11 and the list lasts until frame 13.
            updateLastFrame();
            infos.Add(info);
        }

        public void clearInfo() => clear(infos);

        public void clearMoveInfo() => clear(moveInfos);

        /// <summary>Keeps the details for longer when one of them has been read.</summary>
        public void updateLastFrame()
        {
            for (int i = infos.Count - 1; i >= 0; i--)
            {
                // An empty list counts as unread just like null, because clearReadSkill empties
                // the list without dropping it.
                if (infos[i]!.readSkills is not { Count: > 0 })
                    continue;
                lastFrame = currentFrame;
                return;
            }
        }

        public override void open()
        {
            lastFrame = 0;
            clearCounters();
        }

        /// <summary>
        /// Also gives the entries of both lists back to the pool, which open does not do.
        /// </summary>
        public override void close()
        {
            lastFrame = 0;
            lastMoveFrame = 0;
            clearCounters();
            clearInfo();
            clearMoveInfo();
        }

        private void clearCounters()
        {
            damage = 0;
            hurt = 0;
            heal = 0;
            healed = 0;
            deadCount = 0;
            killCount = 0;
            reviveCount = 0;
            distance = 0;
            score = 0;
            moveListenCount = 0;
        }

        /// <summary>
        /// The caller must fill every field of the body that matches the type, since a reused entry
        /// may still carry the values of an earlier event.
        /// </summary>
        private static StatisticsInfo take(STATISTICS_TYPE type)
        {
            StatisticsInfo info = ClassObjectPool<StatisticsInfo>.getInstance().get();
            info.type = (byte)type;

            // Any type may reuse the entry, so it gets all bodies at once.
            StatisticsInfo.BODY body = info.body;
            body.damage ??= new();
            body.hurt ??= new();
            body.dodge ??= new();
            body.move ??= new();
            body.useSkill ??= new();
            return info;
        }

        private static void clear(Pool<StatisticsInfo> list)
        {
            for (var i = 0; i < list.Count; i++)
            {
                // The marks are pooled too and must be returned before their entry, or its next
                // user would find the new event already read.
                list[i]!.clearReadSkill();
                ClassObjectPool<StatisticsInfo>.getInstance().release(list[i]!);
            }
            list.Clear();
        }
    }
}
