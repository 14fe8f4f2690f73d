using Assets.Scripts.game.ui.uidata.dialogue;
using Engine;
using Engine.Widgets;
using game.ui.uidata.activity;

/// <summary>The entrance to the activities of one kind, with a red dot when there is news.</summary>
public partial class OpenTargetActivity : Component, ITouchHandler
{
    /// <summary>0 for all kinds.</summary>
    [Stored] public int activityClassify;

    private Node? m_redPoint;

    private byte classify => (byte)activityClassify;

    /// <summary>Shows itself only while there are activities; returns whether it does.</summary>
    public bool updateVisible() => Node.Active = LocalPlayer.account?.activityControl.getCount(classify) > 0;

    public void updateActivityRedPoint()
    {
        if (LocalPlayer.account is not { } account)
            return;
        m_redPoint ??= Node.Need("Red");
        m_redPoint.Active = account.activityControl.hasNew(classify);
    }

    /// <summary>The last activity may have ended since the camp showed the entrance.</summary>
    void ITouchHandler.OnClick()
    {
        if (LocalPlayer.account?.activityControl.hasRunning(classify) == true)
            open();
        else
            Toast.middle(DialogueStringTable.CurrentNoActivity, ToastLength.Long);
    }

    protected virtual void open() =>
        UIModule.getInstance().openOverlay(UIPaths.ACTIVITY, new ActivityUIData.Param(classify, 0));
}
