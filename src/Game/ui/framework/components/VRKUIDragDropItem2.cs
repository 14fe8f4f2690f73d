using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>
/// Lets a slot be dragged: a press makes a hidden copy of its item, which shows when it was held long enough or when the
/// drag begins, and then follows the finger.
/// </summary>
public sealed partial class VRKUIDragDropItem2 : Component, ITouchHandler
{
    /// <summary>What is copied; it stays hidden itself.</summary>
    [Stored(Main = true)] public VRKUIDragDropItem dragDropItem = null!;

    public Action? onBeforeClone;

    private Node? cloneGo;
    private VRKUIDragDropItem? cloneComp;
    private int m_delayTime;
    private TaskRun? m_pressedCo;

    /// <summary>The copy is following the finger.</summary>
    public bool isDragStart => cloneGo.IsAlive() && cloneComp is { Enabled: true };

    /// <param name="seconds">How long a press must be held to show the copy; with 0 only a drag does.</param>
    public void setDelayTime(int seconds) => m_delayTime = seconds;

    void ITouchHandler.OnPress(bool isDown)
    {
        if (isDown)
            press();
        else
            release();
    }

    void ITouchHandler.OnDragStart()
    {
        m_pressedCo?.Stop();
        if (!cloneGo.IsAlive() || Touches.Current is not { } touch || (!cloneGo.Active && isRefused(touch)))
            return;
        // It lies where the finger came down, and the movement that began the drag is still to come.
        cloneGo.Active = true;
        cloneComp!.Enabled = true;
        cloneComp.readyForDragging();
    }

    /// <summary>A disabled slot won't get the release. A drag goes on, unless its screen is gone.</summary>
    protected override void OnDisabled()
    {
        if (!isDragStart || !Node.ActiveInTree)
            release();
    }

    private void press()
    {
        if (cloneGo.IsAlive() || Touches.Current is not { } touch)
            return;
        onBeforeClone?.Invoke();
        cloneGo = dragDropItem.Node.Clone(dragDropItem.Node.Parent);
        cloneGo.Active = false;
        cloneGo.WorldPosition = touch.WorldPoint;
        if (cloneGo.Get<TouchArea>() is { } area)
            area.Enabled = true;
        cloneComp = cloneGo.Get<VRKUIDragDropItem>()!;
        cloneComp.Enabled = false;
        cloneComp.takeOver(dragDropItem);
        m_pressedCo = Run(showLater());
    }

    private void release()
    {
        m_pressedCo?.Stop();
        cloneGo?.Destroy();
    }

    private IEnumerator<Wait> showLater()
    {
        if (m_delayTime == 0)
            yield break;
        yield return Wait.Seconds(m_delayTime);
        if (cloneGo.IsAlive())
            cloneGo.Active = true;
    }

    /// <summary>A drag across the item's allowed direction is meant for the list around it.</summary>
    private bool isRefused(Touch touch)
    {
        var way = Vector2.Abs(touch.Travel);
        return dragDropItem.Restriction switch
        {
            DragRestriction.Vertical => way.X > way.Y,
            DragRestriction.Horizontal => way.Y > way.X,
            _ => false,
        };
    }
}
