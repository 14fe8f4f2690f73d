using brav.vrk.account;

namespace brav.ui;

/// <summary>The player at this machine. Screens look these up each time, because all of them change between battles.</summary>
public static class LocalPlayer
{
    public static Battle? battle => BattleModule.getInstance().getBattle();

    public static BattleUnit? hero => battle?.playerControl.getLocalPlayerBattleUnit();

    public static Account? account => GameDataCenter.getInstance().currentAccount;

    public static Character? character => GameDataCenter.getInstance().currentCharacter;

    public static bool isInLobby => battle?.floor.isLobby() == true;

    /// <summary>Whether the character has never been in a dungeon of any kind. The novice floor is floor 0, so it doesn't count.</summary>
    public static bool nerverEnterHole =>
        character?.charData.maxFloorData?.TrueForAll(static best => best.floor == 0) == true;

    public static bool isWatchingReplay => battle?.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_REPLAY;

    public static bool isHero(Handle handle) => hero?.handle == handle;

    public static bool hasFlag(TUTORIAL_FLAG flag) => hero?.asHero().tutorialControl.hasFlag(flag) == true;
}
