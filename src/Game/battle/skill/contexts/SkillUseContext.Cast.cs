public static partial class ProtoC
{
    public partial class SkillUseContext : IClassObject
    {
        /// <summary>
        /// Matches the paramUnit1 to paramUnit8 fields and the cases of paramUnit(). clear() loops
        /// up to this count and runs in the constructor, so raising it without adding a case makes
        /// creating a context throw.
        /// </summary>
        public const int PARAM_COUNT = 8;

        private const int FULL_DAMAGE_RATE = 100;
        private const int NO_ITEM = -1;

        /// <summary>The hit being calculated. Owned by the damage template.</summary>
        public SkillDamageContext? damageContext;

        /// <summary>The damage being applied. Owned by the code that applies it.</summary>
        public DamageInfo? damageInfo;

        /// <summary>
        /// Handles and the two -1 indexes need explicit empty values, so a new context gets the
        /// same reset as a released one.
        /// </summary>
        public SkillUseContext() => clear();

        public enum CRITICALSTATE_TYPE
        {
            CST_NOTSET,
            CST_ISCIRTICAL,
            CST_NOTCRITICAL,
        }

        public enum DAMAGE_LOGIC_TYPE
        {
            DLT_WEAPON,
            DLT_MAGIC,
            DLT_REAL,
            DLT_DODAMAGE,
        }

        void IClassObject.onClassObjectRelease() => clear();

        /// <summary>
        /// Returns the context to its empty state: handles invalid, no item, and a damage rate of
        /// 100 percent rather than 0.
        /// </summary>
        public void clear()
        {
            originator = Handle.INVALID;
            trigger = Handle.INVALID;
            damage = 0;
            breakSheild = 0;
            damageRate = FULL_DAMAGE_RATE;
            isResist = false;
            bagIndex = NO_ITEM;
            pos = NO_ITEM;
            for (var i = 0; i < PARAM_COUNT; i++)
                paramUnit(i) = Handle.INVALID;
            speedIncrease = 0;
            triggerSkill = Handle.INVALID;
            forgetHit();
            // The body setters return the cast type that goes with the value they store. Assigning
            // it to type at once keeps type and body in step, which ToString() and other readers
            // of body depend on.
            type = body.setSelf(Handle.INVALID);
        }

        /// <summary>
        /// Drops the references to a hit. They are pooled objects, so a context that outlives the hit must not keep them.
        /// </summary>
        public void forgetHit()
        {
            damageContext = null;
            damageInfo = null;
        }

        /// <summary>Returns one of the eight parameter units by its zero-based index.</summary>
        public ref Handle paramUnit(int number)
        {
            // Returning a reference lets callers assign through the call, as clear() does. The
            // index is zero-based but the fields count from 1, so 0 gives paramUnit1 and 7 gives
            // paramUnit8; 8 throws.
            switch (number)
            {
                case 0: return ref paramUnit1;
                case 1: return ref paramUnit2;
                case 2: return ref paramUnit3;
                case 3: return ref paramUnit4;
                case 4: return ref paramUnit5;
                case 5: return ref paramUnit6;
                case 6: return ref paramUnit7;
                case 7: return ref paramUnit8;
                default: throw new ArgumentOutOfRangeException(nameof(number));
            }
        }

        public void setSelf(BattleUnit self, BattleUnit? trigger)
        {
            setUser(self, trigger);
            type = body.setSelf(self.handle);
        }

        /// <summary>
        /// Replaces only the user, the trigger and the cast. Damage values, parameter units and hit
        /// references keep what they held, so call clear() first when reusing a context for an
        /// unrelated use.
        /// </summary>
        public void setTarget(BattleUnit self, BattleUnit target, BattleUnit? trigger)
        {
            setUser(self, trigger);
            type = body.setTarget(target.handle);
        }

        public void setPoint(BattleUnit self, VInt3 pos)
        {
            // A cast at a point has no triggering unit, so null overwrites a trigger left from an
            // earlier use.
            setUser(self, null);
            type = body.setPosition(pos);
        }

        public void setDirection(BattleUnit self, VInt3 dir)
        {
            setUser(self, null);
            type = body.setDirection(dir);
        }

        public override string ToString()
        {
            var kind = (SKILL_CAST_TYPE)type;
            // Only the body member that belongs to the type is read; other types print the cast
            // type alone.
            return $"skillCastType:{kind}" + kind switch
            {
                SKILL_CAST_TYPE.SCT_DIRECTION => $"\tdirection:{body.SKillCastDirection.direction}",
                SKILL_CAST_TYPE.SCT_POSITION => $"\tposition:{body.SKillCastPosition.position}",
                SKILL_CAST_TYPE.SCT_TARGET => $"\ttarget:{body.SKillCastTarget.handle}",
                _ => "",
            };
        }

        private void setUser(BattleUnit self, BattleUnit? trigger)
        {
            originator = self.handle;
            // A missing trigger is stored as the invalid handle. The parameter hides the field,
            // hence "this".
            this.trigger = trigger?.handle ?? Handle.INVALID;
        }
    }
}
