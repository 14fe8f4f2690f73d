/*
 * Loads the pass and fail conditions of the current floor once the owner's data is ready, then
 * tests them in each routine call until the floor is passed. Hunts, challenges and activities take
 * a condition list from their own tables, while team raids take condition groups, which can also
 * describe a failure. A pass stamps the floor with the current frame and lists the players whose
 * heroes are present. UnitPassControl later compares its own frame with that stamp.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.room.etc;
using brav.vrk.mpraid.etc;

public static partial class ProtoC
{
    /// <summary>Decides when a hunt, challenge, team raid or activity floor is passed or failed.</summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class FloorPassControl : BattleControlBase
    {
        // A condition that is missing from the tables stays null, so it is never met.
        private ComplexCondition? m_passCondition;
        private ComplexCondition? m_failCondition;

        public override void onOwnerDataPrepared()
        {
            FloorControl floor = getOwner().floor;
            BattleBuildParam.BODY param = getOwner().battleBuildParam.body;
            // The first matching kind wins. A team raid or activity without its build parameters
            // matches no branch, so both conditions stay null.
            if (floor.isHuntingLevel())
                setPassCondition(HuntingInfoReader.getInstance().getItem(floor.raidID)?.finishConditions, "hunting info", floor.raidID);
            else if (floor.isChallengeLevel())
                setPassCondition(ChallengeReader.getInstance().getItem(floor.raidID)?.finishConditions, "challengeInfo info", floor.raidID);
            else if (floor.isTeamRaid() && param.raid != null)
                setRaidConditions(param.raid);
            else if (floor.isActivityLevel() && param.activity != null)
            {
                var id = (uint)param.activity.activityID;
                setPassCondition(ActivityInfoReader.getInstance().getItem(id)?.body.battle?.finishConditions, "activity info", id);
            }
        }

        /// <summary>A failed floor can still be passed; a passed one can't fail any more.</summary>
        public override void routine(int deltaTime)
        {
            FloorControl floor = getOwner().floor;
            if (floor.isPassed)
                return;
            // The pass is tested first, so a floor that meets both conditions in the same call
            // counts as passed.
            if (isMet(m_passCondition))
                onPass();
            else if (!floor.isFailed && isMet(m_failCondition))
                floor.isFailed = true;
        }

        /// <summary>
        /// The cast comes before the division, which drops the remainder: 61999 gives 61. The time
        /// is read at the call, not at the pass.
        /// </summary>
        public uint getPassedSeconds() => (uint)getOwner().getTime() / 1000;

        private bool isMet(ComplexCondition? condition) => condition?.check(getOwner().conditionCheckControl) == true;

        private void onPass()
        {
            Battle battle = getOwner();
            // UnitPassControl.isPassed looks for this exact frame in the hero's passFrame, and
            // treats a value below 1 as not passed.
            battle.floor.passedFrame = battle.frame.currentFrame;
            battle.floor.isPassed = true;
            m_passPlayerIDList.Clear();
            // The heroes of players who have left stay in the pool.
            foreach (BattleUnit unit in battle.unitPool)
                if (unit.isHero() && battle.playerControl.getPlayerDataByHandle(unit.handle) != null)
                    m_passPlayerIDList.Add(unit.getPlayerID());
        }

        private void setPassCondition(List<ConditionDetail>? conditions, string table, uint id)
        {
            if (conditions == null)
                debuger.error("{0} is null id {1}", table, id);
            else
                m_passCondition = new ComplexCondition(conditions, m_groupInfo: null);
        }

        private void setRaidConditions(BattleBuildParam.BODY.Raid raid)
        {
            // The level is a zero-based index: with three levels, 2 is the last and 3 ends in the
            // error below, as an unknown raid does.
            if (MPRaidInfoReader.getInstance().getItem((uint)raid.raidID)?.levels.ElementAtOrDefault(raid.level) is not { } level)
            {
                debuger.error("challengeInfo info is null id {0} level {1}", raid.raidID, raid.level);
                return;
            }
            m_passCondition = findGroup(level.passCondGrpID);
            m_failCondition = findGroup(level.failCondGrpID);
        }

        /// <summary>
        /// An id of 0 means that there is no such condition. An unknown id also gives null, without
        /// an error being logged.
        /// </summary>
        private static ComplexCondition? findGroup(uint id) =>
            id != 0 && ConditionGroupInfoReader.getInstance().getItem(id) is { } group ? new(m_conditions: null, group) : null;

        /// <summary>Either a list of which all must hold, or a group with its own logic.</summary>
        private sealed record ComplexCondition(List<ConditionDetail>? m_conditions, ConditionGroupInfo? m_groupInfo)
        {
            /// <summary>
            /// One of the two fields must be set. The list takes precedence, and the group is used
            /// unchecked when the list is null.
            /// </summary>
            public bool check(BattleConditionCheckControl checker) =>
                m_conditions != null ? checker.checkCondition(m_conditions) : checker.checkConditionGroup(m_groupInfo!);
        }
    }
}
