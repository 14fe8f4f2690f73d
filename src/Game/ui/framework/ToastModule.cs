using brav.vrk.battle.logic.validate;
using Engine;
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
    private long m_lastFrame = -1;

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
        m_lastFrame = World.Frame;
        m_toastUI?.show(content ?? "", location, length);
    }

    /// <summary>Says that a request was refused, unless something more precise is said in the same frame.</summary>
    public void reportRefusal() => World.RunAtFrameEnd(() =>
    {
        if (m_lastFrame != World.Frame)
            show(CommonStringTable.RequestRefused, ToastLocation.Mid, ToastLength.Short);
    });
}
