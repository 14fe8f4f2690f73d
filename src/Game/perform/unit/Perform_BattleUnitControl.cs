namespace brav.vrk.battle.perform.common;

/// <summary>Runs a unit's visual tasks one after the other. A task that fails discards those queued behind it.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed class Perform_BattleUnitControl : UnitPerformControl
{
    private readonly Queue<PerformTask> m_performTasks = [];
    private readonly Action<bool> m_onFinished;
    private PerformTask? m_current;

    public Perform_BattleUnitControl(BattleUnit owner) : base(owner) => m_onFinished = onCurrentTaskFinished;

    /// <summary>Takes ownership of the task and starts it if no other is running.</summary>
    public void addTask(PerformTask task)
    {
        task.onTaskFinished = m_onFinished;
        m_performTasks.Enqueue(task);
        if (m_current == null)
            startNext();
    }

    public override void close() => discardTasks();

    private void onCurrentTaskFinished(bool result)
    {
        ClassObjectPool<PerformTask>.getInstance().release(m_performTasks.Dequeue());
        if (result)
            startNext();
        else
            discardTasks();
    }

    private void startNext()
    {
        if (m_performTasks.TryPeek(out m_current))
            m_current.start();
    }

    private void discardTasks()
    {
        m_current = null;
        while (m_performTasks.TryDequeue(out PerformTask? task))
            ClassObjectPool<PerformTask>.getInstance().release(task);
    }
}
