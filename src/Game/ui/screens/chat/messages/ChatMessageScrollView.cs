using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>A scroll view that reports a pull far past one of its ends, once the content has sprung back.</summary>
public sealed partial class ChatMessageScrollView : ScrollView
{
    /// <summary>The square of the distance from which a pull counts.</summary>
    [Stored] public float constraintSqrMagnitude = 10_000;

    /// <summary>Gets true for a pull past the top and false for one past the bottom.</summary>
    public Action<bool>? onRefreshMessageScrollView;

    private bool? m_isPulledPastTop;

    public override void OnPress(bool isDown)
    {
        var wayBack = isDown ? 0 : Panel!.MoveInside(Content).Y;
        m_isPulledPastTop = wayBack * wayBack >= constraintSqrMagnitude ? wayBack > 0 : null;
        base.OnPress(isDown);
    }

    /// <summary>Stops all movement and forgets a pull that hasn't been reported yet.</summary>
    public void HideSpringPanel()
    {
        m_isPulledPastTop = null;
        Halt();
    }

    protected override void OnCreated() => Stopped += _ => reportPull();

    private void reportPull()
    {
        if (m_isPulledPastTop is not { } isTop)
            return;
        m_isPulledPastTop = null;
        onRefreshMessageScrollView?.Invoke(isTop);
    }
}
