using Engine;

// Shares the data folder with other clients.
public sealed partial class Update
{
    private FolderLock m_lock;

    /// <summary>Changes the installed files once nobody else uses them, unless another launcher has done it by then.</summary>
    private IEnumerator<Wait> whileLocked(Func<bool> isNeeded, IEnumerator<Wait> work)
    {
        while (isNeeded() && !m_lock.tryTakeAlone())
        {
            // Games share it. Another launcher doesn't, and will soon be done.
            if (m_lock.tryShare())
            {
                m_lock.release();
                ask(getLangText("游戏已经在运行，关闭后将继续更新。"), getLangText("退出"), leaveGame);
            }
            yield return Wait.NextFrame;
        }
        m_updateUI.alterComponent.setActive(false);
        if (isNeeded())
            yield return Wait.For(Run(work));
        m_lock.release();
    }
}
