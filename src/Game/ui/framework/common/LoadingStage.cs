namespace game.ui.common;

/// <summary>What the player is waiting for.</summary>
public enum LoadingStage
{
    None,
    SaveGain,
    LeaveBattle,
    CreateBattle,
    EnterBattle,
    LoadScene,
    LoadStages,
    BuildBattle,
}
