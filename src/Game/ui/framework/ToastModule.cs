using brav.vrk.battle.logic.validate;
using game.ui.uidata;

namespace brav.ui;

public enum ToastLocation
{
    Low,
    Mid,
    High,
    Count,
}

/// <summary>In milliseconds.</summary>
public static class ToastLength
{
    public const int Short = 1000;
    public const int Long = 2000;
}

/// <summary>Shows short texts that fade away by themselves.</summary>
[RegisterModule(Load = true)]
public sealed class ToastModule : Module<ToastModule>
{
    private ToastUIData? m_toastUI;

    public override int start()
    {
        if (!ValidateModule.getInstance().enable)
        {
            CommonUIModule.getInstance().open(UIPaths.TOAST);
            m_toastUI = CommonUIModule.getInstance().getUIData<ToastUIData>();
        }
        return base.start();
    }

    /// <summary>
    /// Shows a text for a number of milliseconds, replacing the current one. Nothing shows before the
    /// modules have started, or while a battle catches up.
    /// </summary>
    public void show(string? content, ToastLocation location, int length)
    {
        if (LocalPlayer.battle?.frame?.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD)
            return;
        m_toastUI?.show(content ?? "", location, length);
    }
}
