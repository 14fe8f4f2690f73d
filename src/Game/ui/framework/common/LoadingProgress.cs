using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.perform.common;

namespace game.ui.common;

/// <summary>Computes the progress of a change of battle.</summary>
public static class LoadingProgress
{
    /// <summary>The progress goes from 0 to 1 within the stage.</summary>
    public static (LoadingStage stage, float progress) read()
    {
        switch (CommandModule.getInstance().getCurrentCommand())
        {
            case SaveBattleGainsCommand:
                return (LoadingStage.SaveGain, 0);
            case LeaveBattleCommand:
                return (LoadingStage.LeaveBattle, 0);
            case CreateBattleCommand:
                return (LoadingStage.CreateBattle, 0);
            case EnterBattleCommand:
                return (LoadingStage.EnterBattle, 0);
        }

        var scene = LoadSceneProgress.GetProgress();
        if (scene < 1)
            return (LoadingStage.LoadScene, scene);
        if (LocalPlayer.battle is not { frame: { } frame } battle)
            return (LoadingStage.LoadScene, 1);
        if (frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD)
            return (LoadingStage.BuildBattle, Math.Min(frame.getCurrentFrame() / Math.Max(frame.getReadyFrame(), 1f), 1));
        if (battle.getControl<Perform_RandomMapControl>() is { } map)
            return (LoadingStage.LoadStages, Math.Min(map.getLoadingProgress(), 1));
        return (LoadingStage.LoadScene, 1);
    }
}
