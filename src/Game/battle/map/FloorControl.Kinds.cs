/*
 * Classifies the floor by its difficulty, and for a few special places also by its number. Basic
 * tests ask FloorInfoReader about the difficulty; the broader ones, such as isRaid and
 * isCheckPassCondition, are built from them, so a change to a basic test reaches those too.
 * Nothing is cached: each call works from the current difficulty and currentFloor.
 */
using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    // The difficulty tells what kind of floor this is.
    public partial class FloorControl
    {
        private const int FIRST_FLOOR = 1;
        private const int ECHO_HARBOR = 2;

        /// <summary>
        /// Difficulties without a case of their own, DT_NORMAL among them, count as adventure.
        /// </summary>
        public BATTLEFIELD_TYPE getBattleFieldType() => (DIFFICULTY_TYPE)difficulty switch
        {
            DIFFICULTY_TYPE.DT_HUNT => BATTLEFIELD_TYPE.BFT_HUNT,
            DIFFICULTY_TYPE.DT_CHALLENGE => BATTLEFIELD_TYPE.BFT_CHALLENGE,
            DIFFICULTY_TYPE.DT_LOBBY => BATTLEFIELD_TYPE.BFT_LOBBY,
            DIFFICULTY_TYPE.DT_TEAMROOM => BATTLEFIELD_TYPE.BFT_TEAMROOM,
            DIFFICULTY_TYPE.DT_TEAMRAID => BATTLEFIELD_TYPE.BFT_TEAMRAID,
            DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE => BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE,
            DIFFICULTY_TYPE.DT_GUILDBATTLE => BATTLEFIELD_TYPE.BFT_GUILDBATTLE,
            _ => BATTLEFIELD_TYPE.BFT_ADVENTURE,
        };

        /// <summary>The camp.</summary>
        public bool isLobby() => FloorInfoReader.getInstance().isLobby(difficulty);

        public bool isGuildBattle() => FloorInfoReader.getInstance().isGuildBattle(difficulty);

        public bool isTeamRoom() => FloorInfoReader.getInstance().isTeamRoom(difficulty);

        public bool isTeamRaid() => FloorInfoReader.getInstance().isTeamRaid(difficulty);

        public bool isHuntingLevel() => FloorInfoReader.getInstance().isHunting(difficulty);

        public bool isChallengeLevel() => FloorInfoReader.getInstance().isChallenge(difficulty);

        public bool isActivityLevel() => FloorInfoReader.getInstance().isActivity(difficulty);

        public bool isAdventure() => FloorInfoReader.getInstance().isAdventure(difficulty);

        /// <summary>
        /// Both tests are needed, since other difficulties can have a floor 2 as well.
        /// </summary>
        public bool isEchoHarbor() => isLobby() && currentFloor == ECHO_HARBOR;

        /// <summary>
        /// Goes by the floor number alone, whatever the difficulty: the configured number and all
        /// above it are arenas. Comparing as long keeps the signed floor number from being
        /// converted to unsigned.
        /// </summary>
        public bool isArena() => currentFloor >= (long)GlobalConfigReader.getInstance().arena_floor;

        /// <summary>
        /// The number of the novice floor comes from the global configuration, and it counts only
        /// at normal difficulty.
        /// </summary>
        public bool isNoviceLevel() => isNormalDifficult() && currentFloor == GlobalConfigReader.getInstance().novice_guide_floor;

        /// <summary>
        /// Covers the adventure floors of every difficulty except the novice floor;
        /// isNormalDifficult is the narrower test for DT_NORMAL.
        /// </summary>
        public bool isNormalLevel() => isAdventure() && !isNoviceLevel();

        public bool isNormalDifficult() => (DIFFICULTY_TYPE)difficulty == DIFFICULTY_TYPE.DT_NORMAL;

        public bool isNormalFirstLevel() => isNormalDifficult() && currentFloor == FIRST_FLOOR;

        /// <summary>
        /// Team rooms are not raids here, although findRaid gives them a raid ID.
        /// </summary>
        public bool isRaid() => isHuntingLevel() || isChallengeLevel() || isTeamRaid();

        /// <summary>
        /// Adds activities to the raids; showBattleEndSummation likewise makes an activity wait for
        /// isPassed.
        /// </summary>
        public bool isCheckPassCondition() => isRaid() || isActivityLevel();

        public bool shouldGetReward() => isLobby() || isTeamRoom();
    }
}
