using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

public static partial class ProtoC
{
    public partial class AIControl
    {
        /// <summary>The frame from which monsters act, which gives the players time to look around.</summary>
        public const int BATTLESTARTDELAY = 70;

        public const int LOBBYSTARTDELAY = 36;

        private int m_delay;

        private Battle battle => getOwner().getBattle();

        private uint currentFrame => battle.frame.currentFrame;

        public override void open()
        {
            target = friend = Handle.INVALID;
            pathFrameLock = 0;
            stopCountingHits();
            initDelay();
        }

        public override void openFromBuff()
        {
            bindPathToMap();
            initDelay();
        }

        public override void close()
        {
            stopAI();
            stopCountingHits();
            pathList.Clear();
        }

        public override void routine(int deltaTime)
        {
            if (beforeRoutine(deltaTime))
                return;
            if (skills.Count == 0 && routineSkills.Count == 0)
                active();
            if (routineSkills.Count > 0 && shouldWork() && !getOwner().action.isAction(UACT_FOOT, UNIT_ACTION_TYPE.UAT_DEAD))
                runRoutineSkills(deltaTime);
        }

        /// <summary>Whether the start delay is over.</summary>
        public bool shouldWork() => currentFrame >= m_delay;

        /// <summary>Halts the unit if the battle's AI is switched off.</summary>
        /// <returns>Whether it is switched off.</returns>
        public bool beforeRoutine(int deltaTime)
        {
            if (battle.aiWorkingFlag)
                return false;
            stopAll(skills);
            if (getOwner().action.getAction(UACT_FOOT) is { } action
                && (UNIT_ACTION_TYPE)action.type is UNIT_ACTION_TYPE.UAT_AI_MOVE or UNIT_ACTION_TYPE.UAT_MOVE)
                action.forceStop();
            return true;
        }

        /// <summary>Returns the first hero on the unit's block of the map, whatever its camp, distance or health.</summary>
        public BattleUnit? selectTarget()
        {
            if (!shouldWork() || getOwner().location.getCell() is not { } own)
                return null;
            foreach (BattleUnit unit in battle.unitPool)
                if (unit.isHero() && unit.location.getCell() is { } cell && Utils.isSameMap(own, cell))
                    return unit;
            return null;
        }

        private void initDelay() => m_delay = battle.floor.isLobby() ? LOBBYSTARTDELAY : BATTLESTARTDELAY;

        private void stopCountingHits()
        {
            countDPS = false;
            frameCount = 0;
            hurtList.Clear();
        }
    }
}
