/*
 * Wraps every kind of look change in one pooled object, so that callers can treat them alike. A
 * setter picks the kind, and use fetches the matching body and ties it to this task and the unit.
 * After that, start runs the body, which reports through finish, either during start or later.
 * Releasing the task drops the listener and stops the body.
 */
using brav.vrk.battle.perform.common.task;

namespace brav.vrk.battle.perform.common;

/// <summary>
/// The values are indexes into a task's array of bodies, so they must run from 0 without gaps, with
/// COUNT last.
/// </summary>
public enum PERFORM_TASK_TYPE
{
    CHANGE_MODEL_VISIBLE,
    CHANGE_PART_VISIBLE,
    LOAD_AVATAR_PART,
    UNLOAD_AVATAR_PART,
    LOAD_MODEL,
    UPDATE_CONFIG_COLOR,
    CHANGE_SLOT_VISIBLE,
    CHANGE_PART_SCALE,
    COUNT,
}

/// <summary>
/// One change to a unit's look. Take one with <see cref="get"/>, call one setter and hand the result to
/// <see cref="Perform_BattleUnitControl.addTask"/>.
/// </summary>
public sealed class PerformTask : IClassObject
{
    /// <summary>
    /// Filled on first use and kept when the task returns to the pool, so a reused task doesn't
    /// create the same body again.
    /// </summary>
    private readonly PerformTaskBody?[] m_bodies = new PerformTaskBody?[(int)PERFORM_TASK_TYPE.COUNT];

    public PERFORM_TASK_TYPE type;
    public Action<bool>? onTaskFinished;

    public static PerformTask get() => ClassObjectPool<PerformTask>.getInstance().get();

    public PerformTask setChangeModelVisible(BattleUnit unit, bool visible) =>
        use<task.ChangeModelVisible>(PERFORM_TASK_TYPE.CHANGE_MODEL_VISIBLE, unit).init(visible);

    public PerformTask setChangePartVisible(BattleUnit unit, string partName, bool visible) =>
        use<ChangePartVisible>(PERFORM_TASK_TYPE.CHANGE_PART_VISIBLE, unit).init(partName, visible);

    public PerformTask setLoadAvatarPart(BattleUnit unit, byte slot, string path, byte layer) =>
        use<LoadAvatarPart>(PERFORM_TASK_TYPE.LOAD_AVATAR_PART, unit).init(slot, path, layer);

    public PerformTask setUnloadAvatarPart(BattleUnit unit, byte slot, byte layer) =>
        use<UnloadAvatarPart>(PERFORM_TASK_TYPE.UNLOAD_AVATAR_PART, unit).init(slot, layer);

    public PerformTask setLoadModel(BattleUnit unit, string path, uint defaultSoundFxInfoID) =>
        use<LoadModel>(PERFORM_TASK_TYPE.LOAD_MODEL, unit).init(path, defaultSoundFxInfoID);

    public PerformTask setUpdateConfigColor(BattleUnit unit) =>
        use<UpdateConfigColor>(PERFORM_TASK_TYPE.UPDATE_CONFIG_COLOR, unit).m_task;

    public PerformTask setChangeSlotVisible(BattleUnit unit, byte slot, bool visible) =>
        use<ChangeSlotVisible>(PERFORM_TASK_TYPE.CHANGE_SLOT_VISIBLE, unit).init(slot, visible);

    /// <param name="scale">In ten-thousandths.</param>
    public PerformTask setChangePartScale(BattleUnit unit, string partName, int scale) =>
        use<ChangePartScale>(PERFORM_TASK_TYPE.CHANGE_PART_SCALE, unit).init(partName, scale);

    /// <summary>
    /// Needs a setter call first, since that creates the body and sets the type.
    /// </summary>
    public void start() => m_bodies[(int)type]!.start();

    /// <summary>
    /// Only tells the listener the result; it doesn't return the task to the pool.
    /// </summary>
    public void finish(bool result) => onTaskFinished?.Invoke(result);

    public void onClassObjectRelease()
    {
        // Cleared before the body stops, so nothing done while stopping can reach the old
        // listener, nor can the task's next use.
        onTaskFinished = null;
        m_bodies[(int)type]?.stop();
    }

    private T use<T>(PERFORM_TASK_TYPE kind, BattleUnit unit) where T : PerformTaskBody, new()
    {
        type = kind;
        // The cast holds because each kind is paired with the same body type in its setter. A new
        // kind needs a body type of its own here. A reused body still has its old inputs, so its
        // init must set them all.
        var body = (T)(m_bodies[(int)kind] ??= new T());
        body.m_task = this;
        body.m_unit = unit;
        return body;
    }
}
